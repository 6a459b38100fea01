/*
 * Draws the showcase's small marks: named icons, a round white button around one of them, and the
 * app's icon as an image. The names are the keys of one table, so an entry added there becomes a
 * valid name.
 */
import { Image, View } from 'react-native';
import {
  CheckIcon,
  ChevronLeftIcon,
  ChevronRightIcon,
  ClockIcon,
  CloseIcon,
  PlusIcon,
  SendIcon,
  ShareIcon,
} from '@/ui/icons/icons';
import { lineIcon } from '@/ui/icons/lineIcon';
import { colors } from '@/ui/tokens/colors';
import { disc } from '@/ui/tokens/shape';
import APP_ICON from '../../../../assets/app-icon.png';
import { centered, HAIRLINE_RING } from './canvas';

const LINE = { size: 22, color: colors.text, strokeWidth: 2 };

const GLYPHS = {
  back: ChevronLeftIcon,
  plus: PlusIcon,
  up: SendIcon,
  check: CheckIcon,
  close: CloseIcon,
  share: ShareIcon,
  clock: ClockIcon,
  chevron: ChevronRightIcon,
  menu: lineIcon('M4 8h16M4 16h10', LINE),
  clip: lineIcon(
    'M20 11.5l-7.8 7.8a5 5 0 0 1-7.1-7.1l8.2-8.2a3.4 3.4 0 0 1 4.8 4.8l-8.1 8.1a1.7 1.7 0 0 1-2.4-2.4l7.3-7.3',
    LINE,
  ),
};

export type GlyphName = keyof typeof GLYPHS;

type Props = { name: GlyphName; size?: number; color?: string };

export function Glyph({ name, size = 22, color = colors.text }: Props) {
  // JSX can't take an indexed expression as a tag, so the component first goes into a capitalised
  // variable.
  const Drawn = GLYPHS[name];
  return <Drawn size={size} color={color} />;
}

export function RoundBtn({ icon }: { icon: GlyphName }) {
  const boxShadow = `0 2px 8px rgba(18,23,43,0.06), ${HAIRLINE_RING}`;
  return (
    <View style={[disc(40), centered, { backgroundColor: '#fff', boxShadow }]}>
      <Glyph name={icon} size={20} />
    </View>
  );
}

export function AppIcon({ size }: { size: number }) {
  const shape = { width: size, height: size, borderRadius: Math.round(size * 0.26) };
  // Android fades images in by default. A duration of 0 shows the icon at full strength, so a
  // captured frame can't catch it half faded.
  return <Image source={APP_ICON} fadeDuration={0} style={shape} />;
}
