import { createFormatter, type Formatter } from '../formatter.ts';
import { inEveryLanguage, type Language } from '../language.ts';
import { readFigures, type Figures } from './figures.ts';
import type { RequestedPeriod } from './period.ts';
import type { Trade } from './trade.ts';

/** The figures of a business as its dashboards show them; of all its venues by default. */
export function figuresOfTrade(
  trade: Trade,
  asked: RequestedPeriod,
  now: number,
  language: Language,
  pointIds = trade.venues.map(({ pointId }) => pointId),
): Figures {
  const figures = readFigures(trade, pointIds, asked, now, language);
  if (!figures) throw new Error('There are no figures for these days and points');
  return figures;
}

/** A text in every language. It takes its numbers from the figures, so that it says what the dashboards show. */
export const writtenFrom = (
  trade: Trade,
  asked: RequestedPeriod,
  now: number,
  write: (figures: Figures, formatter: Formatter) => string,
  pointIds?: string[],
) =>
  inEveryLanguage((language) =>
    write(figuresOfTrade(trade, asked, now, language, pointIds), createFormatter(language)),
  );
