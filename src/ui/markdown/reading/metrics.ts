import { blockLines, lineFields } from './blockLines';
import { leadingNumber, parseSeries } from './figures';
import { stripMarks } from './marks';

/** Fewer points say nothing, so no line is drawn through them. */
export const MIN_SPARK_POINTS = 5;

export type Tone = 'good' | 'bad' | 'neutral';

/** What a rise means: more revenue is good, more returns are not. */
export type ToneDirection = 'up-good' | 'up-bad';

export type MetricRow = {
  label: string;
  value: string;
  change: string | null;
  tone: Tone;
  series: number[] | null;
  note: string | null;
};

export type MetricLine = { text: string } | { row: MetricRow };

const DIRECTIONS = new Map<string, ToneDirection>([
  ['good', 'up-good'],
  ['хорошо', 'up-good'],
  ['bad', 'up-bad'],
  ['плохо', 'up-bad'],
]);

export function parseMetrics(content: string): MetricLine[] {
  return blockLines(content).map(parseMetricLine);
}

/** Reads "label | value | change | …", where direction, series and notes may follow in any order. */
export function parseMetricLine(line: string): MetricLine {
  const [label = '', value = '', ...extras] = lineFields(line);
  if (!stripMarks(label) || !stripMarks(value)) return { text: line.trim() };

  let direction: ToneDirection = 'up-good';
  let change: string | null = null;
  let series: number[] | null = null;
  const notes: string[] = [];

  for (const [position, written] of extras.entries()) {
    const extra = stripMarks(written).trim();
    const keyword = DIRECTIONS.get(extra.toLowerCase());
    const points = extra.startsWith('~') ? parseSeries(extra.slice(1)) : null;
    if (keyword) direction = keyword;
    else if (points) series = points.length >= MIN_SPARK_POINTS ? points : series;
    else if (position === 0 && mayBeChange(extra)) change = written;
    else if (extra) notes.push(written);
  }

  const tone = change ? changeTone(change, direction) : 'neutral';
  return { row: { label, value, change, tone, series, note: notes.join(' · ') || null } };
}

/** Words without a figure, "n/a" say, are a change as long as they are few; a sentence is a note. */
function mayBeChange(extra: string): boolean {
  return extra !== '' && (/\d/.test(extra) || extra.split(/\s+/).length <= 2);
}

export function changeTone(change: string, direction: ToneDirection = 'up-good'): Tone {
  const sign = changeSign(stripMarks(change).trim());
  if (sign === 0) return 'neutral';
  return sign > 0 === (direction === 'up-good') ? 'good' : 'bad';
}

/** 1 for a rise, -1 for a fall, 0 for neither. */
function changeSign(change: string): number {
  const amount = leadingNumber(change.slice(1))?.value;
  if (/^[×xX]\s?\d/.test(change)) return Math.sign((amount ?? 1) - 1);
  if (amount === 0) return 0;
  if (/^[+▲↑]/.test(change)) return 1;
  return /^[-\u2212\u2013▼↓]/.test(change) ? -1 : 0;
}
