/*
 * Draws one dashboard as a pressable card with its name, its locations and, unless hidden, the
 * people who can see it. The parent supplies only the ids of those people; the card matches them
 * with the organisation's members to get names and avatars. Members and points are read through
 * hooks, so the memo covers the props alone and a change in either can still render the card
 * again.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Dashboard } from '@/dashboards/dashboard';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { memberDisplayName, useOrgMembers } from '@/session/members';
import { usePoints } from '@/session/points';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { RowChevron } from '@/ui/lists/RowChevron';
import { LocationTags } from '@/ui/people/LocationTags';
import { RecipientSummary } from '@/ui/people/RecipientSummary';
import { Skeleton } from '@/ui/placeholders/Skeleton';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import { dashboardLocationNames } from './locationNames';

type Props = {
  dashboard: Dashboard;
  /** The members who hold a grant. */
  viewerIds: readonly string[] | undefined;
  /**
   * 'hidden' leaves the whole people block out, 'ready' shows the summary, and the other two share
   * one placeholder.
   */
  peopleState: 'hidden' | 'idle' | 'loading' | 'ready';
  /**
   * Takes the id so that the parent can give all cards the same function. A new function on each
   * render would defeat the memo, which compares props by identity.
   */
  onOpen: (id: string) => void;
};

/** Memoised, so that typing in the search field only filters. */
export const DashboardCard = memo(function DashboardCard(props: Props) {
  const { dashboard, viewerIds = [], peopleState, onOpen } = props;
  const t = useT();
  const nameOf = useLocalized(memberDisplayName);
  const members = useOrgMembers();
  const locations = dashboardLocationNames(dashboard.pointIds, usePoints(), t('dm.allObjects'));
  // Goes through the members, not the ids, so the result keeps the members' order and an id
  // without a member is dropped. With members a and b, the ids b and x give just b.
  const recipients = members
    .filter(({ user_id }) => viewerIds.includes(user_id))
    .map((member) => ({
      id: member.user_id,
      name: nameOf(member),
      avatarUrl: member.avatar_url,
      isYou: member.is_you,
    }));

  return (
    <TapTarget aria-label={dashboard.name} onPress={() => onOpen(dashboard.id)} style={styles.card}>
      <Private style={styles.top}>
        <AppText numberOfLines={2} style={styles.title}>
          {dashboard.name}
        </AppText>
        <RowChevron />
      </Private>
      <LocationTags names={locations} />
      {peopleState !== 'hidden' && (
        <View style={styles.people}>
          {peopleState === 'ready' ? (
            <RecipientSummary tinted recipients={recipients} emptyLabel={t('dm.onlyDirector')} />
          ) : (
            <Skeleton width={150} height={24} borderRadius={12} />
          )}
        </View>
      )}
    </TapTarget>
  );
});

/**
 * The people block is at least 26 high, so the placeholder of 24 fits and the card moves little
 * when the summary replaces it.
 */
const styles = StyleSheet.create({
  card: { ...cardBase, padding: 14, gap: 10, marginBottom: 10 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, fontFamily: fonts.bodySemi, fontSize: 16, lineHeight: 21 },
  people: { minHeight: 26, justifyContent: 'center' },
});
