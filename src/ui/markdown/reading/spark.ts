import { NBSP } from '@/i18n/numbers';
import { formatPoint, parseSeries } from './figures';
import { MIN_SPARK_POINTS } from './metrics';

/** `points` is empty when no line is to be drawn; `value` is always shown. */
export type SparkReading = { points: number[]; value: string };

/** Reads "10 12 11 14 15 | ₸": a series and, after the bar, its value or only the unit of its last point. */
export function parseSpark(content: string, separator = ','): SparkReading {
  const [series = '', ...rest] = content.split('|');
  const written = rest.join('|').trim();
  const points = parseSeries(series);
  const last = points?.at(-1);
  if (!points || last === undefined) {
    return { points: [], value: unbroken(/\d/.test(written) ? written : content.trim()) };
  }

  const decimals = /[.,](\d+)\s*$/.exec(series)?.[1]?.length ?? 0;
  const lastPoint = formatPoint(last, decimals, separator);
  const value = /\d/.test(written) ? written : `${lastPoint} ${written}`.trim();
  return { points: points.length >= MIN_SPARK_POINTS ? points : [], value: unbroken(value) };
}

function unbroken(text: string): string {
  return text.replaceAll(' ', NBSP);
}
