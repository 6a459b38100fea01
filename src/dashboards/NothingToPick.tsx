/*
 * Picks what fills the picker when no row is left. The order of the checks matters: an unfinished
 * or failed load comes first, since a search in a list that hasn't arrived would wrongly report no
 * match.
 */
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';
import { AppText } from '@/ui/text/AppText';
import { emptyStateStyles } from '@/ui/tokens/textStyles';
import { AwaitedDashboards } from './AwaitedDashboards';

type Props = { ready: boolean; searching: boolean; canManageContent: boolean };

/** Says why the picker has no rows, and what one could do about it. */
export function NothingToPick({ ready, searching, canManageContent }: Props) {
  const t = useT();
  if (!ready) return <AwaitedDashboards />;
  if (searching) return <AppText style={styles.noMatch}>{t('dlist.nothing')}</AppText>;
  // Reached with a loaded list and no search. The wording depends on `canManageContent`, so that
  // people who can't create dashboards get texts of their own.
  return (
    <EmptyState
      testID="empty-dashboard-picker"
      compact
      image={EMPTY_IMAGES.dashboards}
      title={t(canManageContent ? 'empty.dashTitle' : 'empty.availableDashTitle')}
      sub={t(canManageContent ? 'empty.firstDashSub' : 'empty.availableDashSub')}
    />
  );
}

const styles = StyleSheet.create({
  noMatch: { ...emptyStateStyles.subtitle, paddingVertical: 32 },
});
