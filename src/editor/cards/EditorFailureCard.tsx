/*
 * Shows that a job did not go through: a header, an optional introduction, the failed widgets with
 * their attempt counts, and either an action link or a footnote. It picks the failed items itself,
 * so callers can pass the job's whole list.
 */
import { StyleSheet } from 'react-native';
import type { ChangeJobItem } from '@/api/dashboards/dashboardChanges';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { ExclamationIcon } from './ExclamationIcon';
import { itemKey } from './liveLine';
import { CardLink, TaskCard, type TaskCardGap } from './TaskCard';

type Props = TaskCardGap & {
  title: string;
  subtitle?: string;
  intro?: string;
  /** Only the failed ones are listed. */
  items: readonly ChangeJobItem[];
  /**
   * Takes the place of the footnote, so the two never appear together.
   */
  action?: { label: string; onPress: () => void };
  /** Shown when there is no action. */
  footnote?: string;
};

/**
 * The rest, header, carries the title, subtitle and gap straight to TaskCard.
 */
export function EditorFailureCard({ intro, items, action, footnote, ...header }: Props) {
  const t = useT();
  // May be empty, for example when a job failed as a whole; the card then has no widget list.
  const failed = items.filter(({ status }) => status === 'failed');
  return (
    <TaskCard
      testID="editor-failure-card"
      icon={<ExclamationIcon />}
      tint={colors.warnSoft}
      {...header}
    >
      {intro ? <AppText style={styles.intro}>{intro}</AppText> : null}
      {failed.map((item, index) => (
        <Private key={itemKey(item, index)}>
          <AppText variant="bodyMedium">{item.title}</AppText>
          {item.attempt ? (
            <AppText variant="caption">{t('editor.chatAttempts', { n: item.attempt })}</AppText>
          ) : null}
        </Private>
      ))}
      {action ? <CardLink {...action} /> : <AppText style={styles.footnote}>{footnote}</AppText>}
    </TaskCard>
  );
}

const styles = StyleSheet.create({
  intro: { fontSize: 14, lineHeight: 20, color: colors.textSecondary },
  footnote: { fontSize: 13, lineHeight: 18, color: colors.textTertiary, marginBottom: 10 },
});
