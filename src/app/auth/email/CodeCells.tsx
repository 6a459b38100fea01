/*
 * Draws the typed code as a row of cells and shows the state of its check by colour and motion. It
 * holds no state: code, state and refusals come from useEmailSignIn by way of CodeStep, and a
 * press only calls onPress. The row is hidden from accessibility and the tab order, which leaves
 * the text input as the one control to find.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CODE_LENGTH } from '@/api/account/mailedCode';
import { MovingView } from '@/platform/motion/movingView';
import { PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors, withAlpha } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { shake } from '../aurora/shake';
import type { CodeState } from './useEmailSignIn';

type Props = { code: string; state: CodeState; refusals: number; onPress: () => void };

/** The code's digit cells. The real input lies over them, invisible. */
export function CodeCells({ code, state, refusals, onPress }: Props) {
  // With "123" typed, places 0 to 2 show digits and place 3 is marked as next; a full code marks
  // none. The shake takes 205 ms and needs at least one refusal, as a count of 0 gives no motion.
  // A digit's MovingView exists only while its place is filled, so typing mounts one more and
  // leaves the earlier ones mounted.
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={onPress}>
      <MovingView
        motion={state === 'checking' ? PULSING : shake([-9, 8, -5, 0], [55, 55, 50, 45], refusals)}
        style={styles.row}
        aria-hidden
        {...PRIVATE_VIEW_PROPS}
      >
        {Array.from({ length: CODE_LENGTH }, (_, place) => (
          <View
            key={place}
            style={[
              styles.cell,
              state === 'idle' && place === code.length && styles.next,
              state === 'error' && styles.refused,
              state === 'success' && styles.accepted,
            ]}
          >
            {place < code.length && (
              <MovingView motion={ARRIVING}>
                <AppText tabular style={styles.digit}>
                  {code[place]}
                </AppText>
              </MovingView>
            )}
          </View>
        ))}
      </MovingView>
    </Pressable>
  );
}

/**
 * Begins and ends at full opacity, so the endless loop has no jump where it starts over.
 */
const PULSING = {
  frames: [
    { at: 0, opacity: 1 },
    { at: 0.5, opacity: 0.45 },
    { at: 1, opacity: 1 },
  ],
  ms: 1100,
  curve: 'in-out',
  endless: true,
} as const;

const ARRIVING = {
  frames: [
    { at: 0, opacity: 0, scale: 0.6 },
    { at: 1, opacity: 1, scale: 1 },
  ],
  ms: 140,
  curve: 'out',
} as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  cell: {
    flex: 1,
    height: 62,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    borderWidth: 1.5,
    borderColor: 'rgba(255, 255, 255, 0.2)',
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
  next: { borderColor: '#FFFFFF', backgroundColor: 'rgba(255, 255, 255, 0.18)' },
  refused: { borderColor: colors.bad, backgroundColor: withAlpha(colors.bad, 0.22) },
  accepted: { borderColor: colors.ok, backgroundColor: withAlpha(colors.ok, 0.28) },
  digit: { fontFamily: fonts.bodySemi, fontSize: 25, color: '#FFFFFF' },
});
