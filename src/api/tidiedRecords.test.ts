/*
 * Checks that a creation whose reply is lost still yields the created record after a single POST,
 * although the service stores the values in a tidied form. A case joins one API call with the
 * replies that the service gives, by url, once the record exists. The mocked transport fails every
 * POST and answers other requests from that table: with emptied lists before the first POST, with
 * the full ones after it. `loseReplies` must therefore run before the call.
 */
import { reportSchedules } from './assistant/reportSchedules';
import { dashboardChanges } from './dashboards/dashboardChanges';
import { dashboards } from './dashboards/dashboards';
import { dashboardShares } from './dashboards/dashboardShares';
import { firstDashboard } from './dashboards/firstDashboard';
import { liveWidgets } from './dashboards/liveWidgets';
import { connections } from './data/connections';
import { businessContext } from './organisation/businessContext';
import { orgs } from './organisation/orgs';
import { points } from './organisation/points';
import { team } from './organisation/team';
import type { RequestOptions } from './transport/transports';

/**
 * The `mock` prefix lets the hoisted `jest.mock` factories below refer to this variable.
 */
const mockFetch = jest.fn<Promise<unknown>, [string, RequestOptions]>();

jest.mock('@/platform/network/service', () => ({ API_BASE: '', apiEnabled: true }));
jest.mock('./transport/requestTransport', () => ({
  // Looks `mockFetch` up when a request is sent. Handing over `mockFetch` itself could read it
  // while the imports are still loading, before it is initialised.
  transportWithTimeout: () => (url: string, options: RequestOptions) => mockFetch(url, options),
}));

/**
 * Keys are matched against the whole url, query included, as in `?period_type=day` of the change
 * chat; a url without a key is refused.
 */
type Replies = Record<string, unknown>;

const SCHEDULE = { cadence: 'daily', hour: 8, minute: 0 } as const;
/**
 * The two pins of a wish differ in their comments alone, so their swapped order can be matched
 * only by these, once 'Larger ' and 'Larger' count as the same.
 */
const PIN = { widget_id: 'w', number: 1, fx: 0, py: 0, target_kind: '', target_label: '' };
/**
 * The link case asks for an end at 17:59:59.999Z and gets back 22:59:00+05:00, which is 17:59:00Z:
 * the same minute, 59.999 seconds earlier.
 */
const DAY = { period_type: 'day', date_start: '2026-12-01', date_end: '2026-12-01' } as const;
/**
 * Spread into the requested attachments alone: the stored ones have an id and a name, and 'june
 * 2026.csv' comes back as 'june_2026.csv'.
 */
const FILE = { mime: 'text/csv', data_b64: '' };

/** Each request, and what the service replies to others once it has carried it out. */
const CASES: [string, () => Promise<unknown>, Replies][] = [
  [
    'an invitation without a name, its dashboards in another order',
    () => team.createInvite('o', { role: 'regular', label: '', dashboard_ids: ['a', 'b'] }),
    {
      '/orgs/o/invites': [{ id: 'new', url: 'u', role: 'regular', dashboard_ids: ['b', 'a'] }],
    },
  ],
  [
    'a director’s invitation, which opens every dashboard',
    () => team.createInvite('o', { role: 'admin', label: 'Ann ', dashboard_ids: [] }),
    {
      '/orgs/o/invites': [
        { id: 'new, too', url: 'u', role: 'admin', label: 'Ann', dashboard_ids: ['a'] },
      ],
    },
  ],
  [
    'an organisation with its spaces tidied',
    () => orgs.create({ name: 'Cafe\u0301  Mindal', country: 'KZ', industry: null }),
    { '/orgs/': [{ id: 'new', name: 'Caf\u00e9 Mindal' }] },
  ],
  [
    'a location in another letter case',
    () => points.create('o', { name: 'abay', city_id: null, currency: 'KZT' }),
    { '/orgs/o/points': [{ id: 'new', name: 'Abay', city_id: 'KZ-almaty' }] },
  ],
  [
    'a fact',
    () => businessContext.rememberFact('o', 'Closed\r\non Mondays '),
    {
      '/orgs/o/business-context': {
        metric_rules: [],
        business_facts: [{ id: 'new', text: 'Closed\non Mondays' }],
      },
    },
  ],
  [
    'a dashboard',
    () => dashboards.create('o', { name: 'Kitchen  1', point_ids: ['p'] }),
    {
      '/orgs/o/dashboards': [{ id: 'new', name: 'Kitchen 1' }],
      '/auth/me': { id: 'u' },
      '/orgs/o/widget-catalog': [],
    },
  ],
  [
    'a report',
    () =>
      reportSchedules.create('o', {
        ...SCHEDULE,
        name: 'Sales',
        prompt: 'Revenue\n',
        active: true,
        point_ids: [],
        recipient_ids: [],
        presentation_enabled: false,
        presentation_orientation: 'portrait',
      }),
    { '/orgs/o/report-schedules': [{ ...SCHEDULE, id: 'new', name: 'Sales', prompt: 'Revenue' }] },
  ],
  [
    'a public link whose end is written in another time zone, without its seconds',
    () =>
      dashboardShares.create('o', 'd', {
        ...DAY,
        expiry_type: 'custom',
        custom_expires_at: '2026-12-31T17:59:59.999Z',
      }),
    {
      '/orgs/o/dashboards/d/public-links': [
        {
          ...DAY,
          id: 'new',
          url: 'u',
          expiry_type: 'custom',
          expires_at: '2026-12-31T22:59:00+05:00',
        },
      ],
    },
  ],
  [
    'a plan',
    () => firstDashboard.startPlan('o', ' Sales'),
    { '/orgs/o/first-dashboard/plans/latest': { id: 'new', status: 'planning', prompt: 'Sales' } },
  ],
  [
    'a copied widget',
    () =>
      liveWidgets.copy(
        'o',
        'd',
        { source_dashboard_id: 's', source_widget_id: 'w', period_type: 'day' },
        'Average check ',
      ),
    {
      '/orgs/o/widget-catalog': [{ widget_id: 'new', dashboard_id: 'd', title: 'Average check' }],
    },
  ],
  [
    'a wish with pins and files in another order',
    () =>
      dashboardChanges.dashboardChangeStart('o', 'd', {
        prompt: 'Change this',
        anchors: [
          { ...PIN, surface: 'feed', comment: 'Larger ' },
          { ...PIN, surface: 'feed', comment: 'Blue' },
        ],
        attachments: [
          { ...FILE, name: 'june 2026.csv' },
          { ...FILE, name: 'july.csv' },
        ],
      }),
    {
      '/orgs/o/dashboards/d/change-chat?period_type=day': {
        messages: [
          {
            id: 'm',
            job_id: 'new',
            role: 'user',
            content: 'Change this',
            anchors: [
              { ...PIN, comment: 'Blue' },
              { ...PIN, comment: 'Larger' },
            ],
            attachments: [
              { id: '1', name: 'july.csv' },
              { id: '2', name: 'june_2026.csv' },
            ],
          },
        ],
      },
      '/orgs/o/dashboard-change-jobs/new': { id: 'new' },
    },
  ],
  [
    'a source',
    () =>
      connections.connect('o', {
        plugin_id: 'till',
        point_ids: ['p'],
        credentials: { login: 'Ann@Mindal.example ' },
      }),
    {
      '/orgs/o/connections': [{ plugin_id: 'till', bindings: [{ id: 'new', point_id: 'p' }] }],
      '/orgs/o/connections/till/bindings/new/settings': {
        fields: [{ key: 'login', value: 'ann@mindal.example' }],
      },
    },
  ],
];

/** The reply before the request: without the lists' records. */
function emptied(reply: unknown): unknown {
  if (Array.isArray(reply)) return [];
  // Lets undefined through, so that a url without a reply is refused before the POST as well as
  // after it. The null check also guards the `in` below, which throws on null.
  if (typeof reply !== 'object' || reply === null) return reply;
  // A reply with a `status` is a single record, the plan, so before the POST there is none.
  if ('status' in reply) return null;
  // `{ messages: [...] }` becomes `{ messages: [] }`, while `{ id: 'u' }` of `/auth/me` stays as
  // it is.
  return Object.fromEntries(
    Object.entries(reply).map(([key, value]) => [key, Array.isArray(value) ? [] : value]),
  );
}

/** A service that carries every request out, but loses the reply. */
function loseReplies(after: Replies) {
  // An object, so that the test sees the count grow after this function has returned.
  const sent = { posts: 0 };
  mockFetch.mockImplementation(async (url, { method }) => {
    if (method === 'POST') {
      // Counted before the throw: from here on, reads show the record as stored.
      sent.posts += 1;
      throw new Error('The reply is lost');
    }
    const data = sent.posts > 0 ? after[url] : emptied(after[url]);
    // The refusal arrives with HTTP 200 too, so the body alone tells it from a success.
    const reply = data === undefined ? { code: 'FORBIDDEN' } : { status: 'OK', data };
    return { status: 200, headers: { get: () => null }, json: async () => reply };
  });
  return sent;
}

test.each(CASES)('%s: found after a lost reply, though stored otherwise', async (_, ask, after) => {
  const sent = loseReplies(after);
  // The quote is left open, so that the id 'new, too' matches as well.
  expect(JSON.stringify(await ask())).toContain('"new');
  // A second POST would create a duplicate, as the first one was carried out.
  expect(sent.posts).toBe(1);
});

test('a source whose settings are refused may be a colleague’s', async () => {
  // The binding shows up after the POST, but its settings have no reply here, so the login in them
  // can't be compared.
  loseReplies({
    '/orgs/o/connections': [{ plugin_id: 'till', bindings: [{ id: 'other', point_id: 'p' }] }],
  });
  const request = { plugin_id: 'till', point_ids: ['p'], credentials: { login: 'ann' } };
  await expect(connections.connect('o', request)).rejects.toMatchObject({
    code: 'MAYBE_CONNECTED',
  });
});
