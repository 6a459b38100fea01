import { randomUUID } from 'node:crypto';
import type { ReportScheduleWrite } from '../../../src/api/assistant/reportSchedules.ts';
import type { DeckTheme } from '../../decks/deck.ts';
import { readFigures } from '../../figures/figures.ts';
import { requestedDays } from '../../figures/period.ts';
import { Failure } from '../../http/failure.ts';
import type { Clock } from '../../world/clock.ts';
import type { Organisation } from '../../world/records.ts';
import { currentSlides, salesReportDeck } from '../reports/reportDeck.ts';

const PERIODS = {
  daily: { type: 'day', days: 1 },
  weekly: { type: 'week', days: 7 },
  monthly: { type: 'month', days: 31 },
} as const;

type Order = {
  org: Organisation;
  draft: ReportScheduleWrite;
  scheduleId: string | null;
  theme: DeckTheme;
};

/** The notification of a schedule's report about the last period that is over. */
export function firstIssue({ org, draft, scheduleId, theme }: Order, clock: Clock) {
  const { type, days } = PERIODS[draft.cadence];
  const target = clock.ago({ hours: days * 24 }).slice(0, 10);
  const asked = requestedDays(type, { target, start: null, end: null }, clock.ms());
  const deck = salesReportDeck({
    id: randomUUID(),
    title: { ru: draft.name, en: draft.name },
    orgName: org.name,
    scheduleId: scheduleId ?? undefined,
    orientation: draft.presentation_orientation,
    theme,
    figures(language) {
      const figures = readFigures(org.trade, draft.point_ids, asked, clock.ms(), language);
      if (figures) return figures;
      throw new Failure('REPORT_NO_DATA', 409, {
        ru: 'По этим объектам ещё нет данных',
        en: 'These locations have no data yet',
      });
    },
  });
  const text = (language: 'ru' | 'en') => ({
    title: draft.name,
    body: currentSlides(deck)
      .map(({ content }) => `**${content[language].headline}** ${content[language].note}`)
      .join('\n\n'),
  });
  return {
    kind: 'ai_report',
    texts: { ru: text('ru'), en: text('en') },
    avatar: draft.avatar,
    deck,
  };
}
