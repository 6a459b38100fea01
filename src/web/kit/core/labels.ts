import type { ChartDatum } from './chartSpec';
import { widestText } from './text';

const DAY_ALIASES = new Map([
  ['понедельник', 'Пн'],
  ['вторник', 'Вт'],
  ['среда', 'Ср'],
  ['четверг', 'Чт'],
  ['пятница', 'Пт'],
  ['суббота', 'Сб'],
  ['воскресенье', 'Вс'],
]);

/** A weekday in its two letters; any other label stays as it is. */
export function shortDayLabel(label: string): string {
  return DAY_ALIASES.get(label.trim().toLocaleLowerCase('ru-RU')) ?? label;
}

/** "Зал" of "Зал · Пн", the whole label when that part is empty. */
export function beforeDot(label: string): string {
  return label.split('·')[0]?.trim() || label;
}

/** "Пн" of "Зал · Пн", the whole label when that part is empty. */
export function afterDot(label: string): string {
  return label.split('·').at(-1)?.trim() || label;
}

/** The labels without what all of them share, so that what tells them apart survives the cutting. */
export function distinctiveLabels(labels: readonly string[]): readonly string[] {
  if (labels.length < 2) return labels;
  if (labels.every((label) => label.includes('·'))) {
    const before = labels.map(beforeDot);
    const after = labels.map(afterDot);
    const chosen = distinct(before) >= distinct(after) ? before : after;
    if (distinct(chosen) === distinct(labels)) return chosen;
  }
  const shared = sharedWords(labels);
  // Two letters and a space are hardly a word worth dropping.
  return shared > 3 && labels.every((label) => label.length > shared)
    ? labels.map((label) => label.slice(shared))
    : labels;
}

/** The labels as they are; where one is too long for its room, what all of them share goes first. */
export function labelsWithin(labels: readonly string[], room: number): readonly string[] {
  return widestText(labels) > room ? distinctiveLabels(labels) : labels;
}

/** The same for the names of all data. */
export function namesWithin(data: readonly ChartDatum[], room: number): readonly string[] {
  return labelsWithin(
    data.map(({ label }) => label),
    room,
  );
}

export function distinct(labels: readonly string[]): number {
  return new Set(labels).size;
}

/** How many characters the labels have in common at their start, up to the end of a word. */
function sharedWords(labels: readonly string[]): number {
  const [first = ''] = labels;
  let length = 0;
  while (length < first.length && labels.every((label) => label[length] === first[length]))
    length += 1;
  return first.lastIndexOf(' ', length - 1) + 1;
}
