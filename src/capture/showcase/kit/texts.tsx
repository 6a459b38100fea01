import { Text, View, type StyleProp, type TextProps, type ViewStyle } from 'react-native';
import { clamp01 } from '@/lib/easing';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { easeOutRange } from '../motion';

const FONT_ROLES = {
  disp: fonts.display,
  dispM: fonts.displayMedium,
  body: fonts.body,
  med: fonts.bodyMedium,
  semi: fonts.bodySemi,
  bold: fonts.bodyBold,
};

type Props = TextProps & {
  size: number;
  font?: keyof typeof FONT_ROLES;
  color?: string;
  lineHeight?: number;
  /** The space above it. */
  top?: number;
};

/** A text of a scene; it ignores the system's font size. */
export function T(props: Props) {
  const { size, font = 'body', color = colors.text, lineHeight, top, style, ...text } = props;
  const look = { fontFamily: FONT_ROLES[font], fontSize: size, color, lineHeight, marginTop: top };
  return <AppText allowFontScaling={false} {...text} style={[look, style]} />;
}

type PillProps = Pick<Props, 'size' | 'color' | 'children'> & {
  fill: string;
  radius: number;
  style?: StyleProp<ViewStyle>;
};

export function Pill({ fill, radius, style, ...text }: PillProps) {
  const shape = {
    borderRadius: radius,
    paddingHorizontal: radius - 3,
    paddingVertical: radius - 8,
  };
  return (
    <View style={[shape, { backgroundColor: fill }, style]}>
      <T font="semi" {...text} />
    </View>
  );
}

/** Text being typed, `p` from 0 to 1. The untyped rest is laid out but transparent, so lines never reflow. */
export function Typed({ text, p, ...look }: Props & { text: string; p: number }) {
  const typed = Math.round(clamp01(p) * text.length);
  return (
    <T {...look}>
      {text.slice(0, typed)}
      {p > 0 && p < 1 && (
        // Between word joiners, so that the caret never wraps onto a line of its own.
        <Text style={{ color: colors.brand, fontFamily: FONT_ROLES.med }}>{'\u2060|\u2060'}</Text>
      )}
      <Text style={{ color: withAlpha(colors.text, 0) }}>{text.slice(typed)}</Text>
    </T>
  );
}

type WordsProps = Props & {
  text: string;
  time: number;
  /** The words start one after another within `spreadMs` of `startMs`, and each fades in over `wordMs`. */
  reveal: { startMs: number; spreadMs: number; wordMs: number };
};

/** A paragraph that comes in word by word. By colour: Android ignores the opacity of nested text. */
export function RevealedWords({ text, time, reveal, ...look }: WordsProps) {
  const words = text.split(' ');
  return (
    <T {...look}>
      {words.map((word, index) => {
        const start = reveal.startMs + (reveal.spreadMs * index) / words.length;
        const opacity = easeOutRange(time, start, start + reveal.wordMs);
        return (
          <Text key={index} style={{ color: withAlpha(colors.text, Number(opacity.toFixed(3))) }}>
            {index < words.length - 1 ? `${word} ` : word}
          </Text>
        );
      })}
    </T>
  );
}
