/*
 * Marks the state of a chat job in a small space. A start time wins over `unread`, and with
 * neither it draws nothing. The timer is one accessible element, so its label is read as a whole.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { useElapsedLabel } from '@/ui/timing/elapsedLabel';
import { colors } from '@/ui/tokens/colors';

type Props = { startedAt?: string | null; unread?: boolean };

/** A running job's timer, or else the dot of an unread answer. */
export function ChatJobStatus({ startedAt, unread = false }: Props) {
  const t = useT();
  // Called even when there is no start time, since hooks must run in the same order on every
  // render.
  const elapsed = useElapsedLabel(startedAt);
  // An empty string counts as no start time.
  if (startedAt) {
    return (
      <View
        accessible
        role="timer"
        aria-label={`${t('chat.subtitleThinking')} ${elapsed}`}
        style={styles.timer}
      >
        <RainbowSpinner size={14} />
        <AppText variant="caption" tabular>
          {elapsed}
        </AppText>
      </View>
    );
  }
  return unread ? (
    <View accessible role="img" aria-label={t('chat.unreadAnswer')} style={styles.dot} />
  ) : null;
}

const styles = StyleSheet.create({
  timer: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.brand },
});
