/*
 * Checks the rules that turn bindings and ingestion progress into what a source list shows:
 * status, grouping by point, percentages, numbering and shortened feed titles. Two small builders
 * supply one binding and its matching progress entry, so each case states just the fields it is
 * about.
 */
import type { Binding, IngestionProgress } from '@/api/data/connection';
import { flattenPointConnections, groupOrgConnections } from './pointConnection';
import { historyAggregate, priorityPct, syncPercent } from './progress';
import { insideText } from './sourceItem';
import { bindingOrdinals } from './sourceName';

/**
 * The given fields are spread last, so they override the defaults of an otherwise healthy binding
 * on point `p`.
 */
const systemWith = (fields: Partial<Binding>) => [
  {
    plugin_id: 'iiko',
    title: 'iiko',
    category: 'pos',
    bindings: [
      { id: 'b', point_id: 'p', needs_action: false, health: 'ok', connected_at: '', ...fields },
    ],
  },
];
const progress = (phase: string, fields: Partial<IngestionProgress> = {}): IngestionProgress => ({
  binding_id: 'b',
  plugin_id: 'iiko',
  point_id: 'p',
  phase,
  ...fields,
});

// Each row gives the binding's fields, the phase of its progress and the status expected, which
// together pin the order in which the status rules are tried.
test.each<[string, Partial<Binding>, string, string]>([
  ['an error outranks loading', { needs_action: true }, 'history', 'error'],
  ['health alone can ask for action', { health: 'needs_action' }, 'done', 'error'],
  ['loading outranks a delay', { health: 'stale' }, 'detecting', 'syncing'],
  [
    'one late feed delays the binding',
    { provides: [{ title: 'Sales', stale: true }] },
    'done',
    'stale',
  ],
  [
    'freshness does not count',
    { freshness: { last_success_at: null, stale: true } },
    'done',
    'active',
  ],
])('%s', (_, binding, phase, status) => {
  expect(flattenPointConnections(systemWith(binding), [progress(phase)], 'p')).toMatchObject([
    { status },
  ]);
});

test('a binding is listed for each of its points, and when paused only on the point itself', () => {
  expect([...groupOrgConnections(systemWith({ point_ids: ['x', 'y'] }), []).keys()]).toEqual([
    'x',
    'y',
  ]);
  const paused = systemWith({ health: 'paused' });
  expect(groupOrgConnections(paused, []).get('p')).toEqual([]);
  expect(flattenPointConnections(paused, [], 'p')).toHaveLength(1);
});

test('progress never reads 100 before the end', () => {
  // All 365 of 365 days are loaded, yet the `history` phase must still read 99; `done` alone gives
  // 100.
  const history = { days_done: 365, days_total: 365 };
  expect(
    ['detecting', 'history', 'done'].map((phase) => syncPercent(progress(phase, { history }))),
  ).toEqual([null, 99, 100]);
  expect(priorityPct(progress('detecting'))).toBe(6);
  // Days are summed before dividing: 365 of 730 gives 50. The year is the earliest of the two,
  // whatever the order of the entries.
  const entries = [
    progress('done', { history, history_from: '2019-01-01' }),
    progress('history', { history: { ...history, days_done: 0 }, history_from: '2018-05-01' }),
  ];
  expect(historyAggregate(entries)).toEqual({ pct: 50, year: '2018' });
});

test.each<[string, (string | null)[], (number | undefined)[]]>([
  ['a lone binding has no number', [null], [undefined]],
  ['the older one comes first', [null, null], [2, 1]],
  ['a unique label needs none but keeps its place', [null, 'Bar'], [2, undefined]],
  ['labels that look alike are numbered', ['Main  hall', 'main hall'], [2, 1]],
])('%s', (_, labels, ordinals) => {
  // Dates run backwards, from 09 for the first label to 08 for the second, so the second binding
  // is the older one and gets number 1.
  const bindings = labels.map((label, index) => ({
    bindingId: `b${index}`,
    pluginId: 'iiko',
    label,
    connectedAt: `2026-03-0${9 - index}`,
  }));
  expect(bindings.map(({ bindingId }) => bindingOrdinals(bindings).get(bindingId))).toEqual(
    ordinals,
  );
});

test('a long list of feeds is cut, and an empty one gives way to the fallback', () => {
  // The spread gives seven one-character titles. The blank one is dropped, four of the other six
  // are shown and two are counted.
  expect(insideText([...'ABC DEF'], 'none')).toBe('A, B, C, D +2');
  expect(insideText([' '], 'none')).toBe('none');
});
