/*
 * Lays out the schedules tab: a header with the count, an optional retry banner, then the cards or
 * an empty state. The role in the current organisation decides whether the create button appears,
 * whether cards can be opened and which hint the empty state gives. Creating goes through
 * `CreateMenu`, whose visibility is kept here, while editing passes straight from a card to
 * `onEdit`.
 */
import { useState } from 'react';
import { StyleSheet, View, type ScrollViewProps } from 'react-native';
import { useLocale } from '@/i18n/locale';
import { useT } from '@/i18n/translate';
import { canManageOperationalData } from '@/lib/roles';
import { useCurrentOrgObject } from '@/session/currentOrg';
import { PlusIcon } from '@/ui/icons/icons';
import { LazyRows } from '@/ui/lists/LazyRows';
import { LazyRowsScroll } from '@/ui/lists/LazyRowsScroll';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';
import { RetryBanner } from '@/ui/placeholders/RetryBanner';
import { useTabBarClearance } from '@/ui/screen/layoutOffsets';
import { AppText } from '@/ui/text/AppText';
import { listGroupTitle } from '@/ui/tokens/textStyles';
import type { Automation } from '../schedules/automation';
import { countKey } from '../schedules/labels';
import type { PulseRecipient } from '../schedules/recipients';
import { TextButton } from '../TextButton';
import { CreateMenu } from './CreateMenu';
import { ScheduleCard } from './ScheduleCard';

type Props = {
  automations: readonly Automation[];
  recipients: readonly PulseRecipient[];
  refreshControl: ScrollViewProps['refreshControl'];
  /** Set while the names on the cards may be out of date. */
  onRetry?: () => void;
  /**
   * Called once the create menu has been dismissed after a choice, not when the header's button is
   * pressed.
   */
  onCreate: () => void;
  onEdit: (automation: Automation) => void;
};

export function ScheduleList({
  automations,
  recipients,
  refreshControl,
  onRetry,
  onCreate,
  onEdit,
}: Props) {
  const t = useT();
  const locale = useLocale();
  // Added to the scroll's content, so that the last card can be scrolled clear of the tab bar.
  const paddingBottom = useTabBarClearance();
  // With no current organisation the role is undefined, and the helper decides on that.
  const canManage = canManageOperationalData(useCurrentOrgObject()?.role);
  const [menuVisible, setMenuVisible] = useState(false);
  // Used twice in the heading: together with the locale it picks the message key, and it is then
  // filled into that message. It also chooses between the cards and the empty state.
  const count = automations.length;

  // The menu is a sibling of the scroll view, not a part of its content, so it is there for an
  // empty list as well as a full one.
  return (
    <>
      <LazyRowsScroll
        showsVerticalScrollIndicator={false}
        refreshControl={refreshControl}
        contentContainerStyle={[styles.list, { paddingBottom }]}
      >
        <View style={styles.header}>
          <AppText role="heading" style={listGroupTitle}>
            {t(countKey('schedules', count, locale), { count })}
          </AppText>
          {canManage && (
            <TextButton
              label={t('pulse.create')}
              leading={<PlusIcon size={18} />}
              onPress={() => setMenuVisible(true)}
            />
          )}
        </View>
        {onRetry && (
          <RetryBanner
            message={t('common.refreshFailed')}
            actionLabel={t('dash.retry')}
            onPress={onRetry}
          />
        )}
        {count > 0 ? (
          <LazyRows gap={styles.list.gap}>
            {automations.map((automation) => (
              <ScheduleCard
                key={automation.id}
                automation={automation}
                recipients={recipients}
                canManage={canManage}
                onEdit={onEdit}
              />
            ))}
          </LazyRows>
        ) : (
          <EmptyState
            fill
            image={EMPTY_IMAGES.reports}
            title={t('pulse.emptySchedulesTitle')}
            sub={t(canManage ? 'pulse.emptySchedulesHint' : 'pulse.emptySchedulesReadOnlyHint')}
          />
        )}
      </LazyRowsScroll>
      <CreateMenu
        visible={menuVisible}
        onClose={() => setMenuVisible(false)}
        onCreateSchedule={onCreate}
      />
    </>
  );
}

/**
 * `flexGrow` stretches short content to the height of the viewport, which gives the empty state
 * room to fill. The rows read `list.gap` too, so changing it moves the cards and the blocks around
 * them together.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1, gap: 12, paddingHorizontal: 20, paddingTop: 8 },
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 12,
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 36,
  },
});
