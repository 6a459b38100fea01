/*
 * Shows a centred message with an optional mark above it and an optional primary pill below. The
 * second component is a ready-made failure message built on the first: it supplies the mark and
 * the translated texts and leaves the retry to its caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { disc } from '@/ui/tokens/shape';
import { AgentPill } from './AgentPill';

type Props = {
  title: string;
  text: string;
  mark?: ReactNode;
  /**
   * Spread into the pill, so `busy` shows the spinner there and blocks further presses.
   */
  action?: { label: string; onPress: () => void; busy?: boolean };
};

/** An empty or failed state, centred in the free space. */
export function Notice({ title, text, mark, action }: Props) {
  return (
    <View style={styles.column}>
      {mark}
      <AppText style={styles.title}>{title}</AppText>
      <AppText style={styles.text}>{text}</AppText>
      {action && <AgentPill {...action} kind="primary" style={styles.action} />}
    </View>
  );
}

/**
 * Holds no state of its own: the caller sets `busy` for as long as its retry runs, which prevents
 * a second press. The exclamation mark is hidden from screen readers, since the title already
 * tells of the failure.
 */
export function LoadFailed({ onRetry, busy }: { onRetry: () => void; busy?: boolean }) {
  const t = useT();
  return (
    <Notice
      title={t('agent.loadFailedTitle')}
      text={t('agent.loadFailedText')}
      action={{ label: t('chat.retry'), onPress: onRetry, busy }}
      mark={
        <View aria-hidden style={[disc(56), styles.mark]}>
          <AppText style={styles.markText}>!</AppText>
        </View>
      }
    />
  );
}

/**
 * `flex: 1` centres the column only where the parent has height to give.
 */
const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 6, padding: 32 },
  title: { textAlign: 'center', fontFamily: fonts.bodySemi, fontSize: 18, lineHeight: 24 },
  text: { textAlign: 'center', lineHeight: 21, color: colors.textSecondary },
  action: { marginTop: 12 },
  mark: {
    marginBottom: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.badSoft,
  },
  markText: { fontFamily: fonts.bodyBold, fontSize: 26, color: colors.bad },
});
