/*
 * Calls the API modules directly, without rendering a screen, to check what a creating request
 * does when it is repeated after a network failure. If the first request never arrived, the repeat
 * must send it again; if it was carried out and only the reply was lost, the repeat must not send
 * another. The evidence is the service's log of POST requests, which each scenario empties before
 * it starts. All tests share one service and one `control`, so faults have to be lifted after
 * every test.
 */
import { reportSchedules } from '@/api/assistant/reportSchedules';
import { dashboardChanges } from '@/api/dashboards/dashboardChanges';
import { dashboards } from '@/api/dashboards/dashboards';
import { dashboardShares } from '@/api/dashboards/dashboardShares';
import { liveWidgets } from '@/api/dashboards/liveWidgets';
import { connections } from '@/api/data/connections';
import { points } from '@/api/organisation/points';
import { team } from '@/api/organisation/team';
import { saveTokens } from '@/api/tokens';
import { setLocale } from '@/i18n/locale';
import type { Control } from '../service/control';
import { host } from './harness/host';
import { eventually } from './harness/screen';

const ORG = 'mindal';
const POSTS = /^POST/;

let control: Control;

// No app is launched here, so the tokens of a session are saved by hand before the first call. The
// service starts once for all tests, and nothing here resets its records in between.
beforeAll(async () => {
  ({ control } = await host.startService());
  control.paceJobs(0);
  setLocale('en');
  const { access_token, refresh_token } = control.session('aigerim');
  await saveTokens(access_token, refresh_token);
});

// A test that fails halfway would leave the requests of all the others waiting.
afterEach(() => {
  control.heal();
  control.dropConnections();
});

const copy = (source_widget_id: string, title: string) =>
  liveWidgets.copy(
    ORG,
    'kitchen',
    { source_dashboard_id: 'system', source_widget_id, period_type: 'day' },
    title,
  );

const invite = (...dashboard_ids: string[]) =>
  team.createInvite(ORG, { role: 'user', label: 'Waiter', dashboard_ids });

const share = (custom_expires_at: string) =>
  dashboardShares.create(ORG, 'almaty', {
    period_type: 'day',
    date_start: '2026-12-01',
    date_end: '2026-12-01',
    expiry_type: 'custom',
    custom_expires_at,
  });

const report = (hour: number) =>
  reportSchedules.create(ORG, {
    name: 'Sales',
    cadence: 'daily',
    hour,
    minute: 0,
    prompt: 'Revenue',
    active: true,
    point_ids: ['abay'],
    recipient_ids: [],
    avatar: { icon: null, text: 'S', color: 'blue' },
    presentation_enabled: false,
    presentation_orientation: 'portrait',
  });

/**
 * Both locations of a pair get the same name and currency, so only the city tells them apart.
 */
const place = (city_id: string) => points.create(ORG, { name: 'Centre', city_id, currency: 'KZT' });

const dashboard = (pointId: string) =>
  dashboards.create(ORG, { name: 'New dashboard', point_ids: [pointId] });

/**
 * The prompt is the same in both requests of a pair; only the comment of the pin differs.
 */
const pin = (comment: string) =>
  dashboardChanges.dashboardChangeStart(ORG, 'almaty', {
    prompt: 'Add Average check',
    anchors: [
      {
        number: 1,
        widget_id: 'revenue',
        surface: 'feed',
        comment,
        fx: 0,
        py: 0,
        target_kind: 'text',
        target_label: '',
      },
    ],
  });

const connect = (name: string) =>
  connections.connect(ORG, {
    plugin_id: 'gsheets',
    point_ids: ['navoi'],
    credentials: {},
    config: {
      url: `https://sheets.example/spreadsheets/d/${name}`,
      tables: [{ name, header_row: 1, description: name }],
    },
  });

type Request = () => Promise<unknown>;

/** Pairs of requests that leave similar records. */
const PAIRS: [string, Request, Request][] = [
  ['a widget', () => copy('bill', 'Average check'), () => copy('hours', 'Busy hours')],
  ['an invitation', () => invite('almaty'), () => invite('almaty', 'kitchen')],
  ['a public link', () => share('2026-12-31T18:00Z'), () => share('2026-12-31T23:00Z')],
  ['a report', () => report(8), () => report(20)],
  ['a location', () => place('KZ-almaty'), () => place('KZ-astana')],
  ['a dashboard', () => dashboard('abay'), () => dashboard('esil')],
  ['a request of pins alone', () => pin('Larger'), () => pin('Smaller')],
];

/**
 * Turns a call into its error code, or 'none' on success, so a test can compare an expected
 * failure. The rejection is handled at once, even if the result is awaited much later.
 */
const codeOf = (call: Promise<unknown>) =>
  call.then(
    () => 'none',
    ({ code }: { code: string }) => code,
  );
/**
 * Keeps only path and body, so that two requests are equal when they ask for the same thing.
 */
const sent = () => control.requests(POSTS).map(({ path, body }) => ({ path, body }));

/** A request that never arrives, and a similar one that does. */
async function loseOneOfTwo(ask: Request, askSimilar: Request) {
  // The log is emptied first because its entries are read by position: the cut request, then the
  // similar one. The cut covers a single request, so the second gets through.
  control.forgetRequests();
  control.cut(POSTS, 1);
  expect(await codeOf(ask())).toBe('NETWORK');
  await askSimilar();
  const [lost, similar] = sent();
  if (!lost || !similar) throw new Error('A request was not sent');
  return { lost, similar };
}

test.each(PAIRS)(
  '%s that was never made is asked for again, whoever made a similar one meanwhile',
  async (_, ask, askSimilar) => {
    // The colleague's record resembles the lost one and must not be mistaken for it. Only a repeat
    // that is really sent puts the lost request at the end of the log.
    const { lost, similar } = await loseOneOfTwo(ask, askSimilar);
    await control.callAs('marina', 'POST', similar.path, similar.body);
    await ask();
    expect(sent().at(-1)).toEqual(lost);
  },
);

test('a source that may be a colleague’s is told as such, and connected when asked for again', async () => {
  const ask = () => connect('plan');
  const { lost, similar } = await loseOneOfTwo(ask, () => connect('budget'));
  await ask();
  expect(sent()).toEqual([lost, similar, lost]);

  // In this round the colleague's source appears between the loss and the repeat. The first repeat
  // therefore ends in MAYBE_CONNECTED, and asking once more connects the source.
  control.cut(POSTS, 1);
  expect(await codeOf(ask())).toBe('NETWORK');
  await control.callAs('marina', 'POST', similar.path, similar.body);
  expect(await codeOf(ask())).toBe('MAYBE_CONNECTED');
  await ask();
  expect(sent().at(-1)).toEqual(lost);
});

test.each<[string, Request, Request]>([
  ...PAIRS,
  ['a source', () => connect('plan'), () => connect('budget')],
])(
  '%s is made once, though the service could not be reached after it, and so is a similar one',
  async (_, ask, askSimilar) => {
    // The order matters: the POST is held until the log shows its arrival, and only then are the
    // GETs cut. Once released, it is carried out, but its reply is lost and the client cannot look
    // up the result either, hence NETWORK.
    control.forgetRequests();
    control.loseReply(POSTS, 1);
    const release = control.hold(POSTS);
    const first = codeOf(ask());
    await eventually(() => expect(sent()).toHaveLength(1));
    const heal = control.cut(/^GET/);
    release();
    expect(await first).toBe('NETWORK');
    heal();
    await askSimilar();
    expect(sent()).toHaveLength(2);
    // The repeat adds no POST: the log still holds the first request and the similar one.
    await ask();
    expect(sent()).toHaveLength(2);
  },
);
