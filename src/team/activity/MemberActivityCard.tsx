/*
 * Sums up a member's recent activity in a card: a heading row with the week's visits, then a few
 * session lines, all leading to the same onOpen. Until the activity is ready, a LoadCard replaces
 * the whole card and offers reload as its retry.
 */
import { StyleSheet } from 'react-native';
import { chatDayLabel, fmtTime24 } from '@/i18n/dates';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { PulseIcon } from '@/ui/icons/icons';
import { IconTile } from '@/ui/icons/IconTile';
import { GroupRow } from '@/ui/lists/InsetGroup';
import { RowButton } from '@/ui/lists/RowButton';
import { RowChevron } from '@/ui/lists/RowChevron';
import { RowGroup } from '@/ui/lists/RowGroup';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { LoadCard } from '../kit/LoadCard';
import { weekVisits, type ActivitySession } from './sessions';
import { useMemberActivity } from './useMemberActivity';

/**
 * Cuts only the lines drawn; the week's count works on all loaded sessions.
 */
const CARD_SESSION_LIMIT = 3;

type Props = { orgId: string; userId: string; onOpen: () => void };

/** The visits of the last seven days and the newest sessions. */
export function MemberActivityCard({ orgId, userId, onOpen }: Props) {
  const t = useT();
  const { status, sessions, hasMore, now, reload } = useMemberActivity(orgId, userId);
  if (status !== 'ready') {
    return (
      <LoadCard status={status} loading="act.loading" failed="act.loadFailed" onRetry={reload} />
    );
  }
  // Only loaded pages can be counted. With one visit now, one 6 days ago and older pages left, the
  // count of 2 is a lower bound, so exact is false and the other text is used. If the second visit
  // is 8 days old, the week is fully covered: the count is 1 and exact.
  const { count, exact } = weekVisits(sessions, hasMore, now);
  const visits = t(exact ? 'act.card.week' : 'act.card.weekMore', { n: count });

  return (
    <RowGroup style={styles.card}>
      <RowButton label={t('act.card.title')} onPress={onOpen}>
        <GroupRow
          bold
          label={t('act.card.title')}
          caption={sessions.length > 0 ? visits : t('act.card.empty')}
          leading={
            <IconTile size={34} radius={11}>
              <PulseIcon size={18} color={colors.brand} />
            </IconTile>
          }
        >
          <RowChevron />
        </GroupRow>
      </RowButton>
      {sessions.slice(0, CARD_SESSION_LIMIT).map((session) => (
        <SessionLine key={session.id} session={session} onOpen={onOpen} />
      ))}
    </RowGroup>
  );
}

function SessionLine({ session, onOpen }: { session: ActivitySession; onOpen: () => void }) {
  const t = useT();
  const { start, end, minutes, live } = session;
  // The end is left out for a live session, which is still going on, and for one of 0 minutes,
  // which has no range to show. A start of 14:05, an end of 14:25 and 20 minutes read "14:05 –
  // 14:25".
  const until = !live && minutes > 0 ? ` – ${fmtTime24(end)}` : '';
  const day = useLocalized(chatDayLabel)(start);
  // Without a day label the whole label stays empty, rather than giving a time that belongs to no
  // day.
  const label = day && `${day}, ${fmtTime24(start)}${until}`;
  // Reaches the screen just for finished sessions; a live one shows the text for now in its place.
  const length = minutes > 0 ? t('act.dur.min', { n: minutes }) : '';
  return (
    <RowButton label={label} onPress={onOpen}>
      <GroupRow label={label}>
        <AppText variant="caption">{live ? t('act.card.now') : length}</AppText>
      </GroupRow>
    </RowButton>
  );
}

const styles = StyleSheet.create({ card: { marginTop: 22 } });
