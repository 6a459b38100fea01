/*
 * Shows one line of status in a tinted box whose colours, icon and role follow from `kind`. The
 * text is passed in ready to show.
 */
import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { CheckIcon } from '../icons/icons';
import { RainbowSpinner } from '../motion/RainbowSpinner';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';

/**
 * The keys are also the type of `kind`. A new entry gets its colours from here, but no icon until
 * the JSX has a branch for it, as with 'bad'.
 */
const LOOKS = {
  busy: { fill: colors.bg, ink: colors.textSecondary },
  ok: { fill: colors.okSoft, ink: colors.ok },
  bad: { fill: colors.badSoft, ink: colors.bad },
};

/** How a connection attempt is going. */
export function StatusNote({ kind, text }: { kind: keyof typeof LOOKS; text: string }) {
  const { fill, ink } = LOOKS[kind];
  // The `key` remounts the note when `kind` changes, so the fade runs again; new text under the
  // same kind appears without one.
  return (
    <Animated.View
      key={kind}
      role={kind === 'bad' ? 'alert' : 'status'}
      aria-live="polite"
      entering={FadeIn.duration(200)}
      style={[styles.note, { backgroundColor: fill }]}
    >
      {kind === 'busy' && <RainbowSpinner size={18} />}
      {kind === 'ok' && <CheckIcon size={17} color={ink} />}
      <AppText style={[styles.text, { color: ink }]}>{text}</AppText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginTop: 16,
    padding: 12,
    borderRadius: 14,
  },
  text: { flex: 1, fontFamily: fonts.bodySemi, fontSize: 13.5, lineHeight: 19 },
});
