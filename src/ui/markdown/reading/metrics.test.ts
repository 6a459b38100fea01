/*
 * Pins down how metric lines are read and how a change gets its tone, mostly as tables of input
 * and expected result.
 */
import { changeTone, parseMetrics, type MetricRow } from './metrics';

const row: MetricRow = {
  label: 'Выручка',
  value: '1 200 ₸',
  change: null,
  tone: 'neutral',
  series: null,
  note: null,
};

// Each case names just the fields that differ from `row`. Four points stay below the minimum of
// five and vanish without becoming a note, while "~ скоро" is no series and so ends up as one.
test.each<[string, Partial<MetricRow>]>([
  ['', {}],
  ['| +12%', { change: '+12%', tone: 'good' }],
  ['| +12% | плохо', { change: '+12%', tone: 'bad' }],
  ['| −3% | Bad', { change: '−3%', tone: 'good' }],
  ['| +12% | плохо | good', { change: '+12%', tone: 'good' }],
  ['| ==+12%== | за ==май==', { change: '==+12%==', tone: 'good', note: 'за ==май==' }],
  ['| +12% | ~ 10 12 11 14 15', { change: '+12%', tone: 'good', series: [10, 12, 11, 14, 15] }],
  ['| +12% | ~ 10 12 11 14', { change: '+12%', tone: 'good' }],
  ['| n/a | ~ скоро', { change: 'n/a', note: '~ скоро' }],
  // Only the third field can hold the change.
  ['| плохо | +12%', { note: '+12%' }],
  ['| | +12% | к маю', { note: '+12% · к маю' }],
  ['| за неделю к прошлой', { note: 'за неделю к прошлой' }],
  ['| constructor', { change: 'constructor' }],
])('a metric with %j', (extras, read) => {
  expect(parseMetrics(`| Выручка | 1 200 ₸ ${extras}|`)).toEqual([{ row: { ...row, ...read } }]);
});

test('lines without a value are text, and empty ones are nothing', () => {
  expect(parseMetrics('\n  Итоги мая \n\nВыручка | \n')).toEqual([
    { text: 'Итоги мая' },
    { text: 'Выручка |' },
  ]);
});

// "×1,4" is compared with one, and 1.4 − 1 is above zero, so it rises; "12%" has a figure but no
// sign and stays neutral.
test.each([
  ['+5%', 'good'],
  ['▼ 3%', 'bad'],
  ['×1,4', 'good'],
  ['x 0.8', 'bad'],
  ['×1', 'neutral'],
  ['+0%', 'neutral'],
  ['−0,0 п.п.', 'neutral'],
  ['12%', 'neutral'],
  ['xl', 'neutral'],
  ['', 'neutral'],
])('the change %j is %s', (change, tone) => {
  expect(changeTone(change)).toBe(tone);
});
