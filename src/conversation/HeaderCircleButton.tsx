/*
 * Draws a round header button from a line path, and holds the paths for it. The icon has no text,
 * so `label` is the button's only name for a screen reader.
 */
import { GEAR_PATH } from '@/lib/pages/gearPath';
import { TapTarget } from '@/ui/controls/TapTarget';
import { LinePath } from '@/ui/icons/lineIcon';
import { colors } from '@/ui/tokens/colors';
import { iconCircleBtn } from '@/ui/tokens/shape';

/**
 * Drawn around the point 12,12: the plus runs from 5 to 19 both ways.
 */
export const HEADER_ICONS = {
  history: 'M4 6.5h16M4 12h10M4 17.5h13',
  plus: 'M12 5v14M5 12h14',
  back: 'M14.5 5.5 8 12l6.5 6.5',
  gear: GEAR_PATH,
  files:
    'M14 3.5H8a2 2 0 0 0-2 2v13a2 2 0 0 0 2 2h8a2 2 0 0 0 2-2V7.5l-4-4Zm0 0v4h4M9.5 12.5h5M9.5 16h5',
} as const;

type Props = { label: string; path: string; onPress: () => void };

export function HeaderCircleButton({ label, path, onPress }: Props) {
  return (
    <TapTarget aria-label={label} onPress={onPress} style={iconCircleBtn}>
      <LinePath path={path} size={20} color={colors.textSecondary} strokeWidth={1.8} />
    </TapTarget>
  );
}
