/*
 * Checks how legend entries are laid out, by reading the row and marker position of each from the
 * drawn chart. No data are needed, because the legend depends on the series alone.
 */
import { drawChart } from '../charts/drawChart.testing';

function legendOf(labels: string[], height = 220, kind: 'line' | 'parallel' = 'line') {
  const series = labels.map((label, index) => ({ id: `s${index}`, field: `s${index}`, label }));
  const { find } = drawChart({ kind, series, data: [], height, showLegend: true });
  return find('[data-pelmora-legend-item]').map((item) => ({
    text: item.textContent ?? '',
    row: Number(item.getAttribute('data-pelmora-legend-row')),
    x: Number(item.querySelector('circle')?.getAttribute('cx')),
  }));
}

const LONG = [
  'Зал и терраса',
  'Доставка курьером',
  'Самовывоз',
  'Агрегаторы',
  'Киоски',
  'Прочее',
  'Лишнее',
];

test('entries flow into rows, six at most', () => {
  const entries = legendOf(LONG);
  expect(entries).toHaveLength(6);
  const rows = entries.map(({ row }) => row);
  // The default sort compares as text, which is fine for single-digit rows.
  expect(rows).toEqual([...rows].sort());
  expect(rows.at(-1)).toBeGreaterThan(0);
});

test('in a low chart they share its few rows in columns', () => {
  const entries = legendOf(LONG, 96);
  // Six entries in two rows make three columns, so the fourth entry starts below the first.
  expect(new Set(entries.map(({ row }) => row))).toEqual(new Set([0, 1]));
  expect(entries[0]?.x).toBe(entries[3]?.x);
});

test('some kinds name their series themselves', () => {
  expect(legendOf(LONG, 220, 'parallel')).toEqual([]);
});
