/*
 * Shows the result of a finished job as a card with one row per affected widget and a link to the
 * changes. Each row loads its widget's design variants and reports upwards whether a choice is
 * still open. The card collects these reports, and a single open choice switches its icon, tint
 * and texts from "ready" to "choose". Without the variants prop no row offers a choice and the
 * card keeps its "ready" look.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ChangeJobItem } from '@/api/dashboards/dashboardChanges';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { Private } from '@/ui/feedback/Private';
import { CheckIcon, TemplatesIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { radii } from '@/ui/tokens/shape';
import { useWidgetVariants } from '@/widgets/variants/useWidgetVariants';
import { isChanged } from './jobProgress';
import { itemKey } from './liveLine';
import { CardLink, TaskCard, type TaskCardGap } from './TaskCard';

/** Lets rows offer the choice among a widget's designs. */
type VariantChoice = {
  orgId: string;
  dashboardId: string;
  /**
   * Called from a row's button with the widget whose choice is still open.
   */
  onOpen: (widgetId: string, title: string) => void;
  /** A change reloads the rows' variants. */
  refreshKey?: number;
};

type Props = TaskCardGap & {
  /**
   * May hold kept and failed items too; the card filters them itself.
   */
  items: readonly ChangeJobItem[];
  onViewChanges: () => void;
  variants?: VariantChoice;
};

export function EditorCompletionCard({ gap, items, onViewChanges, variants }: Props) {
  const t = useT();
  // Keyed by widget id. A widget that has not reported yet counts as having no open choice.
  const [pending, setPending] = useState<Record<string, boolean>>({});
  // Rows list this callback among their effect's dependencies, and each call stores a new object.
  // A new identity on each render would therefore rerun the effects and loop. The updater form
  // merges reports, since several rows may report before the next render.
  const onPending = useStableCallback((widgetId: string, isPending: boolean) =>
    setPending((others) => ({ ...others, [widgetId]: isPending })),
  );
  const choosing = Object.values(pending).includes(true);
  // A kept item gets a row only if it asks for a variant choice; a failed item never does.
  const rows = items.filter(
    (item) => (isChanged(item) || item.choose_variant) && item.status !== 'failed',
  );
  return (
    <TaskCard
      testID="editor-completion-card"
      gap={gap}
      icon={
        choosing ? (
          <TemplatesIcon size={18} color={colors.brand} />
        ) : (
          <CheckIcon size={18} color={colors.ok} />
        )
      }
      tint={choosing ? colors.brandSoft : colors.okSoft}
      title={t(choosing ? 'editor.variantsChooseTitle' : 'editor.chatChangesReady')}
      subtitle={t(choosing ? 'editor.chatChooseSubtitle' : 'editor.chatOnDashboard')}
    >
      {rows.length > 0 && (
        <Private style={styles.rows}>
          {rows.map((item, index) => (
            <CompletionItem
              key={itemKey(item, index)}
              item={item}
              variants={variants}
              onPending={onPending}
            />
          ))}
        </Private>
      )}
      <CardLink label={t('editor.chatViewChanges')} onPress={onViewChanges} />
    </TaskCard>
  );
}

type ItemProps = {
  item: ChangeJobItem;
  variants?: VariantChoice;
  onPending: (widgetId: string, pending: boolean) => void;
};

function CompletionItem({ item, variants, onPending }: ItemProps) {
  const t = useT();
  const isNew = item.action === 'create';
  // An update can bring new designs only when it redraws the widget; other updates skip the
  // lookup.
  const mayHaveVariants = isNew || (item.action === 'update' && item.design_scope === 'redraw');
  // Null when the card has no variants prop, the item cannot have variants or it has no widget id.
  // The hook below still has to be called on each render, so it is given null instead of being
  // skipped.
  const widgetId = (variants && mayHaveVariants && item.widget_id) || null;
  const { data } = useWidgetVariants(
    variants?.orgId ?? '',
    variants?.dashboardId ?? '',
    widgetId,
    true,
    variants?.refreshKey,
  );
  // False while the data is loading, so the card starts with its "ready" look and changes once an
  // open choice is known.
  const pending = Boolean(data?.available && data.pending);
  // Reports false as well as true, so that settling the last choice turns the card back to
  // "ready".
  useEffect(() => {
    if (widgetId) onPending(widgetId, pending);
  }, [widgetId, pending, onPending]);

  // Read only when no choice is open. Available variants then mean that a design was settled, and
  // a kept item has no added or updated status to show. A created widget without variants reads as
  // added, an updated one as updated.
  const approved = data?.available || !isChanged(item);
  return (
    <View style={styles.row}>
      <IconTile size={28} radius={9} tint={colors.bg}>
        <TemplatesIcon size={15} color={colors.textSecondary} />
      </IconTile>
      <AppText numberOfLines={2} style={styles.title}>
        {item.title}
      </AppText>
      {pending && widgetId ? (
        <Pressable
          role="button"
          hitSlop={6}
          style={styles.choose}
          onPress={() => {
            // Haptic feedback comes first, before the choice opens.
            tap();
            variants?.onOpen(widgetId, item.title);
          }}
        >
          <AppText style={styles.chooseText}>{t('dash.choicePendingAction')}</AppText>
        </Pressable>
      ) : (
        <AppText style={[styles.status, isNew && styles.added]}>
          {t(
            approved
              ? 'editor.chatStatusApproved'
              : isNew
                ? 'editor.chatAdded'
                : 'editor.chatUpdated',
          )}
        </AppText>
      )}
    </View>
  );
}

/**
 * The title takes the free width and the status at most 30%, so a long translation cannot squeeze
 * the title out.
 */
const styles = StyleSheet.create({
  rows: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1, fontFamily: fonts.bodyMedium, fontSize: 14, lineHeight: 19 },
  status: { maxWidth: '30%', fontSize: 12, textAlign: 'right', color: colors.textSecondary },
  added: { color: colors.ok },
  choose: {
    height: 32,
    paddingHorizontal: 12,
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: colors.brand,
  },
  chooseText: { fontFamily: fonts.bodySemi, fontSize: 13, color: colors.card },
});
