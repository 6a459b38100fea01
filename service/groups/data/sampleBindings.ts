/*
 * Builds the starting bindings of an organisation from a fixed table of point, system and optional
 * overrides. Rows for points that the organisation lacks are dropped, so one table serves every
 * organisation. What remains goes through createBinding with common defaults, and the row's own
 * fields are applied last.
 */
import type { Clock } from '../../world/clock.ts';
import { createBinding, type Binding } from './binding.ts';
import { systemOf } from './systems.ts';

/**
 * The third element overrides whole fields of the binding; nothing is merged within a field.
 */
type Sample = [pointId: string, systemId: string, fields?: Partial<Binding>];

const SHEET = 'https://sheets.example/spreadsheets/d/plan';

/**
 * Supplies its own values map, which replaces the default one, so a spreadsheet binding has no
 * server or login value.
 */
const spreadsheet = (title: string): Partial<Binding> => ({
  values: new Map([
    ['title', title],
    ['url', SHEET],
  ]),
  tables: [
    { name: 'Plan', header_row: 1, description: 'Revenue plan by restaurant and month' },
    { name: 'Budget', header_row: 2, description: 'Rent, payroll and marketing budgets' },
  ],
});

/**
 * A function and not a constant, so that every call creates new maps and objects and no two
 * organisations share one they could change. Row order matters, as it sets the connection times.
 */
const samples = (): Sample[] => [
  ['abay', 'iiko'],
  ['abay', 'reviews_2gis'],
  ['abay', 'weather'],
  ['abay', 'gsheets', spreadsheet('Plan and budget')],
  [
    'abay',
    'pgext',
    { schema: { state: 'additive', changes: ['orders.courier_id', 'orders.tip'] } },
  ],
  ['abay', 'onecdt'],
  ['dostyk', 'iiko', { problem: { kind: 'auth', code: 'IIKO_AUTH_FAILED', login: 'analytics' } }],
  ['dostyk', 'reviews_yandex'],
  ['dostyk', 'weather'],
  ['esil', 'iiko', { historyStep: 17 }],
  ['esil', 'weather'],
  ['esil', 'reviews_2gis'],
  ['esil', 'meta_ads', { state: 'paused' }],
  ['mangilik', 'iiko'],
  ['mangilik', 'reviews_2gis', { state: 'stale' }],
  ['mangilik', 'reviews_yandex'],
  ['mangilik', 'gsheets', spreadsheet('')],
  ['mangilik', 'gsheets', spreadsheet('')],
  [
    'chuy',
    'iiko',
    {
      problem: {
        kind: 'permission',
        login: 'analytics',
        rights_console: 'iikoOffice',
        missing_rights: [{ code: 'B_RPT', name: 'View reports' }, { code: 'B_VE' }],
      },
    },
  ],
  ['chuy', 'reviews_2gis'],
  ['samal', 'pgext'],
  ['samal', 'onecdt'],
  ['samal', 'weather'],
  ['orbita', 'pgext'],
  ['orbita', 'weather'],
  ['nursat', 'pgext'],
];

/** Bindings in every state, with ids like "iiko-abay". Each point with sales has a source for them. */
export function sampleBindings(pointIds: string[], clock: Clock): Binding[] {
  // Remembers the plain names already used. The two gsheets rows of mangilik become
  // gsheets-mangilik and gsheets-mangilik-2; no system has more than two rows at one point.
  const taken = new Set<string>();
  return samples().flatMap(([pointId, systemId, fields], index) => {
    const system = systemOf(systemId);
    // An unknown system id is skipped silently, just like a point of another organisation.
    if (!system || !pointIds.includes(pointId)) return [];
    const name = `${systemId}-${pointId}`;
    const id = taken.has(name) ? `${name}-2` : name;
    taken.add(name);
    const values = new Map([
      ['server', `${pointId}.pos.example.com`],
      ['login', 'analytics'],
      ['url', `https://example.com/firm/${pointId}`],
    ]);
    return [
      createBinding({
        id,
        system,
        pointId,
        values,
        connectedAt: clock.ago({ hours: 2000 - index }),
        ...fields,
      }),
    ];
  });
}
