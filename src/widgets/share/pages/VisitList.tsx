/*
 * Draws the visits a public link holds so far, then a way to fetch more or to repeat a load that
 * failed. It keeps no state of its own: the visits and the has-more flag come from the link, the
 * progress from the store's `visits` status. Requests go up through `onLoad`, whose argument tells
 * the next page (true) from the first one (false).
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { Button } from '@/ui/controls/Button';
import { Private } from '@/ui/feedback/Private';
import { RetryBanner } from '@/ui/placeholders/RetryBanner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { timeStamp, type PublicLink, type PublicLinkVisit } from '../publicLink';
import type { LinksState } from '../publicLinks';
import { pageStyles } from './pageStyles';
import { EmptyNote, RowSkeletons } from './pieces';

/** What the service puts in place of an address that it no longer keeps. */
const REMOVED_IP = '0.0.0.0';

type Props = { link: PublicLink; status: LinksState['visits']; onLoad: (more: boolean) => void };

export function VisitList({ link: { visits, visitsHasMore }, status, onLoad }: Props) {
  const t = useT();
  const failed = status === 'initialError' || status === 'paginationError';
  // With nothing to list, loading shows placeholders and idle shows the empty note. A failure
  // falls through instead, so that the retry banner appears even above an empty list.
  if (visits.length === 0 && !failed) {
    return status === 'loading' ? (
      <RowSkeletons height={70} />
    ) : (
      <EmptyNote title={t('dash.shareNoVisits')} hint={t('dash.shareNoVisitsHint')} />
    );
  }
  // After an `initialError` the rows held earlier stay, but the load-more button goes, since the
  // retry has to fetch the first page. After a `paginationError` the button and the banner both
  // ask for the next page.
  return (
    <>
      {visits.map((visit) => (
        <VisitRow key={visit.id} visit={visit} />
      ))}
      {visitsHasMore && status !== 'initialError' && (
        <Button
          variant="ghost"
          label={t('dash.shareLoadMore')}
          haptic={false}
          loading={status === 'loading'}
          style={styles.after}
          onPress={() => onLoad(true)}
        />
      )}
      {failed && (
        <RetryBanner
          message={t('dash.shareStatsLoadError')}
          actionLabel={t('dash.shareRetry')}
          style={styles.after}
          onPress={() => onLoad(status === 'paginationError')}
        />
      )}
    </>
  );
}

/**
 * An address missing from the record arrives as an empty string and leaves its line blank; the
 * exact placeholder is what gets put into words.
 */
function VisitRow({ visit: { flag, ip, device, visitedAt } }: { visit: PublicLinkVisit }) {
  const t = useT();
  const time = useLocalized(timeStamp)(visitedAt);
  return (
    <Private testID="link-visit" style={styles.row}>
      <AppText style={styles.flag}>{flag}</AppText>
      <View style={pageStyles.texts}>
        <AppText variant="bodyMedium" numberOfLines={1}>
          {ip === REMOVED_IP ? t('dash.shareIpRemoved') : ip}
        </AppText>
        <AppText numberOfLines={1} style={pageStyles.sub}>
          {device}
        </AppText>
      </View>
      <AppText variant="caption">{time}</AppText>
    </Private>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 11,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  flag: { minWidth: 30, fontSize: 22, textAlign: 'center' },
  after: { marginTop: 10 },
});
