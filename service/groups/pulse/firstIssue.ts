/*
 * Turns a schedule's draft into a report notification. The cadence picks the last finished period,
 * the figures of the draft's points are read for it, and a deck is built around them. The result
 * has no recipients yet: the caller adds them and delivers it.
 */
import { randomUUID } from 'node:crypto';
import type { ReportScheduleWrite } from '../../../src/api/assistant/reportSchedules.ts';
import type { DeckTheme } from '../../decks/deck.ts';
import { readFigures } from '../../figures/figures.ts';
import { lastPeriod } from '../../figures/period.ts';
import { Failure } from '../../http/failure.ts';
import type { Language } from '../../language.ts';
import type { Clock } from '../../world/clock.ts';
import type { Organisation } from '../../world/records.ts';
import { deckTexts, salesReportDeck } from '../reports/reportDeck.ts';

/**
 * `Partial` makes a lookup give undefined for an unlisted cadence, and the report then covers a
 * day.
 */
const PERIODS: Partial<Record<string, 'day' | 'week' | 'month'>> = {
  daily: 'day',
  weekly: 'week',
  monthly: 'month',
};

type Order = {
  org: Organisation;
  draft: ReportScheduleWrite;
  scheduleId: string | null;
  theme: DeckTheme;
};

/** The notification of a schedule's report about the last period that is over. */
export function firstIssue({ org, draft, scheduleId, theme }: Order, clock: Clock) {
  // Read once, so the period and the figures in every language rest on the same moment.
  const now = clock.ms();
  const asked = lastPeriod(PERIODS[draft.cadence] ?? 'day', now);
  // The deck gets this function and not a finished result, so figures can be read for whichever
  // language is asked for.
  const figures = (language: Language) => {
    const read = readFigures(org.trade, draft.point_ids, asked, now, language);
    if (read) return read;
    throw new Failure('REPORT_NO_DATA', 409, {
      ru: 'По этим объектам ещё нет данных',
      kk: 'Бұл нүктелер бойынша әзірге деректер жоқ',
      ky: 'Бул объекттер боюнча азырынча маалымат жок',
      uz: 'Bu nuqtalar boʻyicha hozircha maʼlumot yoʻq',
      en: 'These locations have no data yet',
      tr: 'Bu lokasyonların henüz verisi yok',
    });
  };
  // The slides are written only when read, which is too late for the build to fail.
  figures('en');
  // The deck carries the schedule's id, which the latest-issue route later compares to find a
  // schedule's reports.
  const deck = salesReportDeck({
    id: randomUUID(),
    title: { ru: draft.name, en: draft.name },
    orgName: org.name,
    scheduleId: scheduleId ?? undefined,
    orientation: draft.presentation_orientation,
    theme,
    figures,
  });
  return { kind: 'ai_report', texts: deckTexts(deck), avatar: draft.avatar, deck };
}
