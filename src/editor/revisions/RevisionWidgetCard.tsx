/*
 * Shows one widget's change inside a revision: its title and action, a before/after switch, the
 * preview, the list of changes and, when allowed, a rollback button. The change itself comes ready
 * in the props, while the preview depends on the separately loaded comparison state, so the text
 * can be read before the preview arrives. The chosen side lives in the card and is passed down
 * with the retry and other preview actions. Rolling back is left to the parent, which also says
 * when a rollback is under way.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { RevisionChange } from '@/api/dashboards/dashboardRevisions';
import type { TextKey } from '@/i18n/dictionary';
import { useT } from '@/i18n/translate';
import { Segmented } from '@/ui/controls/Segmented';
import { Private } from '@/ui/feedback/Private';
import { CheckIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { cardBase } from '@/ui/tokens/shape';
import { groupLabelText } from '@/ui/tokens/textStyles';
import { ComparisonPreview, type PreviewActions, type SideName } from './ComparisonPreview';
import type { ComparisonState } from './comparisons';
import { PreviewError, PreviewLoading } from './previewStates';

type Props = PreviewActions & {
  change: RevisionChange;
  /**
   * Undefined means that loading of this widget has not begun yet; the card shows it the same way
   * as loading.
   */
  state: ComparisonState | undefined;
  /**
   * Leaving this out removes the button altogether, whereas rollingBack keeps it in place but
   * dimmed and disabled.
   */
  onRollback?: () => void;
  rollingBack: boolean;
};

/**
 * Any action other than created, archived or restored is labelled as an update, so an unfamiliar
 * value still gets a text.
 */
function actionText(action: string): TextKey {
  if (action === 'created') return 'editor.historyNewWidget';
  if (action === 'archived') return 'editor.historyActionArchived';
  return action === 'restored' ? 'editor.historyActionRestored' : 'editor.historyActionUpdated';
}

/** What a revision did to one widget. */
export function RevisionWidgetCard({ change, state, onRollback, rollingBack, ...actions }: Props) {
  const t = useT();
  // Kept outside the comparison, so the side picked while the preview is still loading is the one
  // shown once it arrives.
  const [side, setSide] = useState<SideName>('after');
  // Stays null for undefined, loading and error alike; the render below tells the error apart by
  // the status.
  const comparison = state?.status === 'ready' ? state.comparison : null;
  // Uses || rather than ??, so an empty title also falls through: first the change's own, then the
  // after side, then the before side. While none of them has one, a skeleton takes its place.
  const title = change.widget_title || comparison?.after.title || comparison?.before.title;
  // An empty or absent details list falls back to the summary as a single line, so the list of
  // changes has at least one row.
  const lines = change.details?.length ? change.details : [change.summary];

  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Private style={styles.titles}>
          {title ? (
            <AppText numberOfLines={2} style={styles.title}>
              {title}
            </AppText>
          ) : (
            <Skeleton width="70%" height={16} />
          )}
          <AppText variant="caption" style={change.action === 'created' && styles.created}>
            {t(actionText(change.action))}
          </AppText>
        </Private>
        <View style={styles.sides}>
          <Segmented
            compact
            value={side}
            onChange={setSide}
            options={[
              { value: 'before', label: t('editor.historyBefore') },
              { value: 'after', label: t('editor.historyAfter') },
            ]}
          />
        </View>
      </View>
      {comparison ? (
        <ComparisonPreview comparison={comparison} selected={side} {...actions} />
      ) : state?.status === 'error' ? (
        <PreviewError onRetry={actions.onRetry} />
      ) : (
        <PreviewLoading />
      )}
      <Private style={styles.changes}>
        <AppText style={groupLabelText}>{t('editor.historyChanges')}</AppText>
        {lines.map((line, index) => (
          <View key={index} style={styles.change}>
            <IconTile size={20} radius={10} tint={colors.okSoft}>
              <CheckIcon size={12} color={colors.ok} />
            </IconTile>
            <AppText style={styles.changeText}>{line}</AppText>
          </View>
        ))}
      </Private>
      {onRollback && (
        <Pressable
          role="button"
          disabled={rollingBack}
          onPress={() => {
            tap();
            onRollback();
          }}
          style={({ pressed }) => [styles.rollback, (pressed || rollingBack) && styles.dimmed]}
        >
          <AppText style={styles.rollbackText}>{t('editor.historyRollbackWidget')}</AppText>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardBase, overflow: 'hidden' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  titles: { flex: 1, gap: 2 },
  title: { fontFamily: fonts.bodySemi, fontSize: 16 },
  created: { color: colors.brand },
  sides: { width: 142 },
  changes: { padding: 14, gap: 8 },
  change: { flexDirection: 'row', gap: 8 },
  changeText: { flex: 1, fontSize: 14, lineHeight: 20 },
  rollback: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
  },
  rollbackText: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.brand },
  dimmed: { opacity: 0.5 },
});
