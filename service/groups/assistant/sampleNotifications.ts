import { DECK_THEMES } from '../../decks/deck.ts';
import { readFigures, type Figures } from '../../figures/figures.ts';
import { requestedDays } from '../../figures/period.ts';
import { RESTAURANTS } from '../../figures/restaurants.ts';
import { inEveryLanguage, say, type Language, type Phrase } from '../../language.ts';
import type { Clock } from '../../world/clock.ts';
import { deckTexts, salesReportDeck } from '../reports/reportDeck.ts';
import type { Notification } from './notification.ts';
import { NOTICES, REPORT_TITLES } from './notificationPhrases.ts';

const DAY_MS = 86_400_000;

/** The notification feed of the restaurants; its reports tell the figures that the dashboards show. */
export function sampleNotifications(clock: Clock): Notification[] {
  const sample = (
    kind: string,
    hours: number,
    content: Pick<Notification, 'texts'>,
    more: Partial<Notification> = {},
  ): Notification => ({
    id: `${kind}-${hours}`,
    kind,
    created_at: clock.ago({ hours }),
    target_id: null,
    readBy: hours > 24 ? ['aigerim'] : [],
    ...content,
    ...more,
  });

  return [
    sample('source_health', 1.2, notice(NOTICES.trouble), { source_items: [STALE_SOURCE] }),
    sample('ai_report', 3.5, report('day', clock), { id: 'daily-report' }),
    sample('ai_report', 5, notice({ title: REPORT_TITLES.month }), {
      preparation: { status: 'retrying', stage: 'insights_ready' },
      readBy: ['aigerim'],
    }),
    sample('widget_done', 20, notice(NOTICES.finished), { target_id: 'network' }),
    sample('new_member', 40, notice(NOTICES.joined)),
    sample('ai_report', 27.5, report('week', clock)),
    sample('news', 75, notice(NOTICES.news)),
  ].sort((a, b) => b.created_at.localeCompare(a.created_at));
}

const notice = ({ title, body }: { title: Phrase; body?: Phrase }) => ({
  texts: inEveryLanguage((language) => ({
    title: say(title, language),
    body: body ? say(body, language) : '',
  })),
});

function report(type: ReportType, clock: Clock) {
  const deck = sampleDeck(type, clock);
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

type ReportType = 'day' | 'week';

/** The day's report is a portrait story, the week's a landscape deck. */
export function sampleDeck(type: ReportType, clock: Clock) {
  const now = clock.ms();
  return salesReportDeck({
    id: `${type}-deck`,
    title: REPORT_TITLES[type],
    orgName: 'Mindal',
    scheduleId: `${type}-schedule`,
    orientation: type === 'day' ? 'portrait' : 'landscape',
    theme: type === 'day' ? DECK_THEMES.aurora : DECK_THEMES.paper,
    figures: (language) => reportFigures(language, type, now),
  });
}

function reportFigures(language: Language, type: ReportType, now: number): Figures {
  // The last day, or the last week, that is over.
  const target = new Date(now - (type === 'day' ? 1 : 7) * DAY_MS).toISOString().slice(0, 10);
  const asked = requestedDays(type, { target, start: null, end: null }, now);
  const everywhere = RESTAURANTS.venues.map(({ pointId }) => pointId);
  const figures = readFigures(RESTAURANTS, everywhere, asked, now, language);
  if (!figures) throw new Error('The sample restaurants have no figures');
  return figures;
}
