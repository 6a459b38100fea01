/*
 * Draws one item of the strip: a disc passed as children, a label under it and an optional note,
 * all in one touch target. The label may take two lines if it has several words; a single word
 * stays on one line and shrinks to fit. The note is also added to the accessible label, so a pause
 * is heard as well as seen.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { FittingText } from '@/platform/display/fittingText';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { HOLD_MS } from '@/ui/menu/HoldMenu';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

/**
 * Exported so that callers size their avatars to it. It leaves 5 points on each side of the 68
 * wide ring.
 */
export const RING_DISC = 58;
const WIDTH = 68;
const FONT_SIZE = 12;
const LETTERS_PER_LINE = 8.5;

type Props = {
  label: string;
  note?: string | null;
  a11y: string;
  /** The avatar. */
  children: ReactNode;
  onPress: () => void;
  onLongPress?: () => void;
  testID?: string;
};

/** A long word would be cut off rather than wrapped, so it shrinks as a one-word label does. */
function sizeFor(label: string): number {
  // Ten letters give 8.5 / 10 = 0.85, a size of 10.2. Thirteen would give 0.65 but stop at 0.8, or
  // 9.6; up to eight stay at 12.
  const longest = Math.max(...label.split(/\s+/).map(({ length }) => length));
  return FONT_SIZE * Math.max(0.8, Math.min(1, LETTERS_PER_LINE / longest));
}

export function Ring({ label, note, a11y, children, ...press }: Props) {
  // The ring widens with enlarged system text, 102 at a scale of 1.5, but never gets narrower than
  // 68, which the disc needs.
  const { fontScale } = useWindowDimensions();
  // Trimmed first, so a stray space at the end doesn't make one word count as several.
  const hasSeveralWords = /\s/.test(label.trim());
  return (
    <TapTarget
      {...press}
      aria-label={note ? `${a11y}, ${note}` : a11y}
      delayLongPress={HOLD_MS}
      style={[styles.ring, { width: WIDTH * Math.max(1, fontScale) }]}
    >
      {children}
      <Private style={styles.labels}>
        {hasSeveralWords ? (
          <AppText numberOfLines={2} style={[styles.label, { fontSize: sizeFor(label) }]}>
            {label}
          </AppText>
        ) : (
          <FittingText minimumFontScale={0.8} style={styles.label}>
            {label}
          </FittingText>
        )}
        {note ? (
          <FittingText minimumFontScale={0.8} style={styles.note}>
            {note}
          </FittingText>
        ) : null}
      </Private>
    </TapTarget>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', gap: 8 },
  labels: { alignSelf: 'stretch' },
  label: {
    textAlign: 'center',
    fontFamily: fonts.body,
    fontSize: FONT_SIZE,
    lineHeight: 15,
    // Room for descenders, which a one-line text clips.
    paddingBottom: 2,
    marginBottom: -2,
    color: colors.textSecondary,
  },
  note: {
    textAlign: 'center',
    fontFamily: fonts.body,
    fontSize: 11,
    lineHeight: 14,
    color: colors.textTertiary,
  },
});
