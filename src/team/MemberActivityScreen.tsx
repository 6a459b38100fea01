/*
 * Shows the activity of one organisation member below a header with filter chips. The route
 * supplies the organisation and user ids; the organisation is resolved with canManageTeam as its
 * role check, and without one nothing is drawn. The chosen filter is state of this screen and goes
 * down to ActivityHistory, which takes both ids from the route params and loads the events itself.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { canManageTeam } from '@/lib/roles';
import type { ScreenProps } from '@/lib/routes';
import { memberDisplayName, useOrgMembers, type OrgMember } from '@/session/members';
import { Chip } from '@/ui/controls/Chip';
import { useRouteOrg } from '@/ui/navigation/routeOrg';
import { PushHeader } from '@/ui/screen/PushHeader';
import { useMinute } from '@/ui/timing/useMinute';
import { ActivityHistory } from './activity/ActivityHistory';
import { ACTIVITY_FILTERS, type ActivityFilter } from './activity/events';
import { presenceOf } from './members/presence';

export default function MemberActivityScreen({
  params,
  navigation,
}: ScreenProps<'org-member-activity'>) {
  const t = useT();
  const org = useRouteOrg(params.orgId, navigation, canManageTeam);
  const member = useOrgMembers().find(({ user_id }) => user_id === params.userId);
  // A member who isn't in the list only blanks the caption; the history still loads, since it
  // needs just the ids.
  const caption = useLocalized(memberCaption)(member, useMinute());
  const [filter, setFilter] = useState<ActivityFilter>('all');
  // Stays below the hooks, because React needs the same hooks to run on each render.
  if (!org) return null;

  return (
    <>
      <PushHeader masked title={t('act.screen.title')} caption={caption} onBack={navigation.goBack}>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.filters}
          contentContainerStyle={styles.chips}
        >
          {ACTIVITY_FILTERS.map((name) => (
            <Chip
              key={name}
              label={t(`act.filter.${name}`)}
              selected={name === filter}
              onPress={() => setFilter(name)}
            />
          ))}
        </ScrollView>
      </PushHeader>
      <ActivityHistory {...params} filter={filter} />
    </>
  );
}

function memberCaption(member: OrgMember | undefined, now: Date): string {
  if (!member) return '';
  // Empty parts are dropped before the join, so a member without presence text shows the name
  // alone, with no dangling dot.
  return [memberDisplayName(member), presenceOf(member, now)?.text].filter(Boolean).join(' · ');
}

/**
 * The negative margin widens the chip row by 16 on both sides and the content padding gives the
 * same 16 back, so the first chip keeps its place while chips can scroll through that strip.
 */
const styles = StyleSheet.create({
  filters: { marginTop: 12, marginHorizontal: -16 },
  chips: { gap: 8, paddingHorizontal: 16 },
});
