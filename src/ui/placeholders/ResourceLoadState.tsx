/*
 * Shows the state of a list in one small card: a spinner with a text while loading, a message with
 * a retry button after a failure, and nothing once the data is ready. It holds no state itself;
 * the caller's status decides on each render.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { RainbowSpinner } from '../motion/RainbowSpinner';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';

type Props = {
  /** Anything but "ready" and "error" counts as loading. */
  status: string;
  loadingText: string;
  errorText: string;
  retryText: string;
  /**
   * Called without arguments: the press event is not passed on.
   */
  onRetry: () => void;
};

/** An inline card for a list that is loading or failed to load. */
export function ResourceLoadState({ status, loadingText, errorText, retryText, onRetry }: Props) {
  if (status === 'ready') return null;
  // Being the fallback, this branch also takes statuses such as "idle", so a new status name shows
  // the spinner until it is handled here.
  if (status !== 'error') {
    return (
      <View style={styles.card}>
        <RainbowSpinner size={16} />
        <AppText variant="caption">{loadingText}</AppText>
      </View>
    );
  }
  return (
    <View style={[styles.card, styles.failed]}>
      <AppText style={styles.error}>{errorText}</AppText>
      <Pressable role="button" aria-label={retryText} hitSlop={12} onPress={() => onRetry()}>
        <AppText style={styles.retry}>{retryText}</AppText>
      </Pressable>
    </View>
  );
}

/**
 * `failed` comes after `card` in the style array, so its background replaces the card's while size
 * and padding stay the same.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 58,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 16,
    backgroundColor: colors.card,
  },
  failed: { backgroundColor: colors.badSoft },
  error: { flex: 1, fontFamily: fonts.bodyMedium, fontSize: 14, color: colors.bad },
  retry: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.brand },
});
