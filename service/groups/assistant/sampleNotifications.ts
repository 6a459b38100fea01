/*
 * Builds the sample feed from the organisation's members, its report schedules and the clock. The
 * samples are first listed with what is special to each, then one pass works out who has read
 * them, drops recipients who had not joined by then, and sorts newest first. Dates are ISO strings
 * throughout, so comparing them as text orders them by time. The two reports with slides take
 * texts and attachment from the same deck, so both tell the same figures.
 */
import type { ReportSchedule } from '../../../src/api/assistant/reportSchedules.ts';
import { DECK_THEMES } from '../../decks/deck.ts';
import { lastPeriod } from '../../figures/period.ts';
import { RESTAURANTS } from '../../figures/restaurants.ts';
import { figuresOfTrade } from '../../figures/writtenFrom.ts';
import { inEveryLanguage, say, type Phrase } from '../../language.ts';
import { hasRole } from '../../world/access.ts';
import type { Clock } from '../../world/clock.ts';
import type { Member, Organisation, Role } from '../../world/records.ts';
import { lastRunAt } from '../agent/assignments/schedule.ts';
import { deckTexts, salesReportDeck } from '../reports/reportDeck.ts';
import type { Notification } from './notification.ts';
import { NOTICES, REPORT_TITLES } from './notificationPhrases.ts';

/** The notification feed of the restaurants; its reports tell the figures that the dashboards show. */
export function sampleNotifications(
  { members }: Organisation,
  schedules: ReportSchedule[],
  clock: Clock,
): Notification[] {
  const from = (least: Role) => members.filter((one) => hasRole(one, least)).map(idOf);
  // An unknown schedule gives an empty list, which means nobody. Leaving `recipients` undefined
  // would instead show the report to everyone who had joined.
  const recipientsOf = (schedule: string) =>
    schedules.find(({ id }) => id === schedule)?.recipient_ids ?? [];

  const ago = (hours: number) => clock.ago({ hours });
  const dayAt = lastRunAt({ every: 'day', hour: 9, minute: 0 }, clock.ms());
  const weekAt = lastRunAt({ every: 'week', hour: 10, minute: 0 }, clock.ms());
  // Undefined when this member is no longer there; the notice is then dated 40 days back.
  const joinedAt = members.find(({ personId }) => personId === 'sofia')?.joined_at;

  // `target_id` and `readBy` are optional here because the mapping below fills them in.
  const samples: (Omit<Notification, 'target_id' | 'readBy'> & Partial<Notification>)[] = [
    {
      id: 'stale-reviews',
      kind: 'source_health',
      created_at: ago(1.2),
      texts: notice(NOTICES.trouble),
      source_items: [STALE_SOURCE],
      recipients: from('regular'),
    },
    {
      id: 'daily-report',
      kind: 'ai_report',
      created_at: dayAt,
      ...report('day', dayAt),
      recipients: recipientsOf('day-schedule'),
    },
    {
      id: 'month-report',
      kind: 'ai_report',
      created_at: ago(5),
      texts: notice({ title: REPORT_TITLES.month }),
      preparation: { status: 'retrying', stage: 'insights_ready' },
      readBy: ['aigerim'],
      recipients: recipientsOf('almaty-schedule'),
    },
    {
      id: 'new-widget',
      kind: 'widget_done',
      created_at: ago(20),
      texts: notice(NOTICES.finished),
      target_id: 'network',
      recipients: ['aigerim'],
    },
    {
      id: 'weekly-report',
      kind: 'ai_report',
      created_at: weekAt,
      ...report('week', weekAt),
      recipients: recipientsOf('week-schedule'),
    },
    { id: 'news', kind: 'news', created_at: ago(75), texts: notice(NOTICES.news) },
    {
      id: 'new-member',
      kind: 'new_member',
      created_at: joinedAt ?? ago(24 * 40),
      texts: notice(NOTICES.joined),
      recipients: from('master_user'),
    },
  ];
  return samples
    .map((one) => {
      // Someone who was never seen counts as an empty string, which sorts before any date, so they
      // have read nothing.
      const seenSince = ({ last_seen_at }: Member) => (last_seen_at ?? '') > one.created_at;
      // Samples of the last 24 hours start unread. The widget notice, 20 hours old, is unread for
      // all its recipients, while the news, 75 hours old, is read by those seen since.
      const readBy = one.created_at > ago(24) ? [] : members.filter(seenSince).map(idOf);
      // The samples are made at first use, when more people may have joined.
      const joinedBefore = members.filter(({ joined_at }) => joined_at <= one.created_at).map(idOf);
      // The optional chaining keeps undefined as it is, so the news still goes to everyone who had
      // joined.
      const recipients = one.recipients?.filter((id) => joinedBefore.includes(id));
      // The order matters: a sample's own `target_id` and `readBy` override the defaults, and the
      // filtered recipients then override the sample's full list.
      return { target_id: null, readBy, ...one, recipients };
    })
    .sort((a, b) => b.created_at.localeCompare(a.created_at));
}

const idOf = ({ personId }: Member) => personId;

/**
 * A notice without a body gets an empty one, as the month's report does while it is being
 * prepared.
 */
const notice = ({ title, body }: { title: Phrase; body?: Phrase }) =>
  inEveryLanguage((language) => ({
    title: say(title, language),
    body: body ? say(body, language) : '',
  }));

/**
 * The deck is made as of the notification's own time, not the present, so its period fits the date
 * in the feed.
 */
function report(type: ReportType, at: string) {
  const deck = sampleDeck(type, Date.parse(at));
  return { deck, texts: deckTexts(deck) };
}

/** The sample binding that the data screens show as stale too. */
const STALE_SOURCE = {
  binding_id: 'reviews_2gis-mangilik',
  point_id: 'mangilik',
  point_name: 'Mindal Mangilik El',
  plugin: 'reviews_2gis',
  plugin_title: '2GIS',
  reason: 'stale',
};

/**
 * The month is missing because its sample has no deck.
 */
type ReportType = 'day' | 'week';

/** The day's report is a portrait story, the week's a landscape deck. */
export function sampleDeck(type: ReportType, now: number) {
  // `scheduleId` must match the ids that `sampleNotifications` looks up: type `day` gives
  // `day-schedule`.
  return salesReportDeck({
    id: `${type}-deck`,
    title: REPORT_TITLES[type],
    orgName: 'Mindal',
    scheduleId: `${type}-schedule`,
    orientation: type === 'day' ? 'portrait' : 'landscape',
    theme: type === 'day' ? DECK_THEMES.aurora : DECK_THEMES.paper,
    // A function rather than a value, so the figures can be written in each language asked for.
    figures: (language) => figuresOfTrade(RESTAURANTS, lastPeriod(type, now), now, language),
  });
}
