/*
 * Draws a member's history as collapsible sessions under day headings, with a button for older
 * pages and a sheet for a single question. Sessions from useMemberActivity are first given their
 * filtered events, dropped if none is left, and then grouped by day, so the headings are built
 * from the sessions that passed. Which cards are open and which question is shown is state of this
 * component, changed by the cards through callbacks.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { TapTarget } from '@/ui/controls/TapTarget';
import { GroupLabel } from '@/ui/lists/InsetGroup';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase, radii } from '@/ui/tokens/shape';
import { LoadCard } from '../kit/LoadCard';
import { PageScroll } from '../kit/PageScroll';
import { EmptyCaption } from '../kit/texts';
import { filterActivity, type ActivityFilter } from './events';
import { MemberQuestionSheet } from './MemberQuestionSheet';
import { SessionCard } from './SessionCard';
import { groupSessionsByDay } from './sessions';
import { useMemberActivity } from './useMemberActivity';

type Props = { orgId: string; userId: string; filter: ActivityFilter };

/** A member's sessions by day. The filter hides events and sessions, but never re-cuts a session. */
export function ActivityHistory({ orgId, userId, filter }: Props) {
  const t = useT();
  const { status, sessions, now, hasMore, loadingMore, loadMore, reload } = useMemberActivity(
    orgId,
    userId,
  );
  // Holds only the sessions that were toggled. The others use a default: the first shown session
  // is open, the rest are closed. Because ?? passes over null and undefined but keeps false, a
  // first card that was closed stays closed.
  const [opened, setOpened] = useState<Record<string, boolean>>({});
  // Null keeps the sheet hidden; an id both opens it and selects the question.
  const [messageId, setMessageId] = useState<string | null>(null);
  // A session keeps its full items, minutes and counts and gains visible beside them. The spread
  // makes new objects on each render, so the comparison with shown[0] below needs
  // groupSessionsByDay to hand on these same objects.
  const shown = sessions
    .map((session) => ({ ...session, visible: filterActivity(session.items, filter) }))
    .filter(({ visible }) => visible.length > 0);
  const days = useLocalized(groupSessionsByDay)(shown, now);
  // Takes the state as drawn instead of looking it up in old, where an untouched card has no
  // entry. Tapping the first card while it is open by default passes true and stores false.
  const toggle = (id: string, open: boolean) => setOpened((old) => ({ ...old, [id]: !open }));

  // An empty result has two texts: one for no sessions at all and one for sessions that the filter
  // hides. The button for more depends on hasMore alone, so it stays under an empty result, where
  // an older page may still bring a match. It is disabled while loading, so a second press can't
  // ask again.
  return (
    <>
      <PageScroll>
        {status !== 'ready' ? (
          <LoadCard
            status={status}
            loading="act.loading"
            failed="act.loadFailed"
            onRetry={reload}
          />
        ) : (
          days.length === 0 && (
            <EmptyCaption>{t(sessions.length === 0 ? 'act.card.empty' : 'act.empty')}</EmptyCaption>
          )
        )}
        {days.map(({ key, label, visits, minutes, sessions: ofDay }) => (
          <View key={key}>
            <View style={styles.dayHead}>
              <GroupLabel>{label}</GroupLabel>
              <GroupLabel>
                {t(minutes > 0 ? 'act.day.summary' : 'act.day.visits', { n: visits, min: minutes })}
              </GroupLabel>
            </View>
            {ofDay.map((session) => (
              <SessionCard
                key={session.id}
                session={session}
                open={opened[session.id] ?? session === shown[0]}
                onToggle={toggle}
                onOpenQuestion={setMessageId}
              />
            ))}
          </View>
        ))}
        {hasMore && (
          <TapTarget
            aria-label={t('act.more')}
            disabled={loadingMore}
            onPress={loadMore}
            style={styles.more}
          >
            {loadingMore ? (
              <RainbowSpinner size={16} />
            ) : (
              <AppText style={styles.moreText}>{t('act.more')}</AppText>
            )}
          </TapTarget>
        )}
      </PageScroll>
      <MemberQuestionSheet
        orgId={orgId}
        userId={userId}
        messageId={messageId}
        onClose={() => setMessageId(null)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  dayHead: { flexDirection: 'row', justifyContent: 'space-between', paddingRight: 4 },
  more: {
    ...cardBase,
    height: 46,
    marginTop: 8,
    borderRadius: radii.pill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  moreText: { fontFamily: fonts.bodySemi, color: colors.brand },
});
