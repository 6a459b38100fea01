/*
 * Shows a failed request as a warning card for a technical failure, or as a plain card with the
 * failure's own text. Both offer the same retry, which hands the stored request back to onRetry.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { cardBase } from '@/ui/tokens/shape';
import { AgentPill } from '../../kit/AgentPill';
import type { AgentAskRequest, FailureItem } from '../engine/dialogItems';
import { WarnCard } from '../WarnCard';

type Props = {
  item: FailureItem;
  last: boolean;
  busy: boolean;
  onRetry: (request: AgentAskRequest) => void;
};

export function FailureRow({ item, last, busy, onRetry }: Props) {
  const t = useT();
  // An older failure loses its retry, because a later row already follows it. An item without a
  // stored request has none either, even when it is last.
  const request = last ? item.retry : undefined;
  // Stays undefined without a request, so neither branch below draws a button.
  const retry = request && { label: t('chat.retry'), onPress: () => onRetry(request) };
  if (item.tech) {
    return (
      <WarnCard
        title={t('agent.techTitle')}
        text={t('agent.techText')}
        action={retry && <AgentPill kind="primary" {...retry} />}
      />
    );
  }
  return (
    <View style={styles.card}>
      <AppText role="alert" style={styles.text}>
        {item.text}
      </AppText>
      {retry && <Button variant="ghost" disabled={busy} {...retry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardBase, gap: 12, padding: 16 },
  text: { lineHeight: 21, color: colors.textSecondary },
});
