/*
 * Checks eight ways of arriving from outside against the states an app can be in: an unsaved form,
 * a slower arrival, a half-done set-up and an expired session. The tests share one app, launched
 * once, so each round has to close what it opened and return home, or the next round starts in the
 * wrong place. forEachArrival runs the table one entry at a time and puts the entry's name in the
 * failure.
 */
import { act } from '@testing-library/react-native';
import { routeUrl } from '@/app/links/followLinks';
import { routePushData } from '@/app/push/pushRouting';
import { openRoute } from '@/lib/navigation';
import { getCurrentOrgId } from '@/session/currentOrg';
import type { Control } from '../service/control';
import { launch } from './harness/app';
import { answerAlert } from './harness/device/system';
import { eventually, see, type Target } from './harness/screen';
import { back, fill, press, submit } from './harness/user';

jest.mock('expo-gl', () => ({ GLView: () => null }));

/**
 * One way into the app. `arrive` gets the control because an invitation has to be created on the
 * service first, and `shows` is what proves the arrival. `leave` is absent where the arrival lands
 * on the tabs themselves.
 */
type Arrival = {
  arrive: (control: Control) => unknown;
  shows: Target;
  /** Leads back to the tabs. */
  leave?: () => Promise<unknown>;
};

/**
 * Returns a function, so nothing is routed while the table is being built. The data is spread last
 * and could name another organisation than 'mindal'.
 */
const push = (data: object) => () => routePushData({ org_id: 'mindal', ...data });
const link = (url: string) => () => routeUrl(url);

/**
 * The link is known only from the service's reply, so each call creates a new invite and then
 * follows its url. Two tests compare `arrive` with this very function to treat invitations apart,
 * so wrapping it in the table would break them.
 */
async function invitation({ callAs }: Control) {
  const body = { role: 'user', dashboard_ids: [], label: null };
  const reply = await callAs('aigerim', 'POST', '/orgs/mindal/invites', body);
  await routeUrl((reply as { data: { url: string } }).data.url);
}

const KITCHEN: Arrival = {
  arrive: link('pelmora://dashboard/kitchen'),
  shows: 'Kitchen and stock',
};

/**
 * The keys are more than labels: they appear in failure messages, and two tests type them into a
 * field as the text that must survive.
 */
const ARRIVALS: Record<string, Arrival> = {
  'a dashboard’s link': KITCHEN,
  'a dashboard’s push': {
    arrive: push({ kind: 'dashboard', dash: 'network' }),
    shows: 'All restaurants',
  },
  'a chat’s link': { arrive: link('pelmora://chat'), shows: 'New chat' },
  'a live widget’s link': {
    arrive: link('pelmora://live/widget/mindal/kitchen/forgotten'),
    shows: 'Kitchen and stock',
  },
  'a notice’s push': {
    arrive: push({ kind: 'source_health', notification_id: 'stale-reviews' }),
    shows: /Mindal Mangilik El/,
    leave: back,
  },
  'a report’s link': {
    arrive: link('pelmora://report/mindal/daily-report'),
    shows: 'Close presentation',
    leave: back,
  },
  'an agent’s push': {
    arrive: push({ kind: 'trigger', assignment_id: 'voids' }),
    shows: 'Ask about “Register”…',
    leave: back,
  },
  'an invitation': { arrive: invitation, shows: 'Accept invite', leave: back },
};

/**
 * `open` has to work from home and is called twice a round, before the arrival and after it;
 * `field` is the input whose text is compared.
 */
type Form = { open: () => Promise<unknown>; field: Target };

const at = (...route: Parameters<typeof openRoute>) => act(async () => void openRoute(...route));

const FORMS: Record<string, Form> = {
  'a memory entry': {
    open: async () => {
      await at('agent-memory', { orgId: 'mindal' });
      await press('New entry');
    },
    field: 'New entry',
  },
  'an invitation’s name': {
    open: async () => {
      await at('org-team', { orgId: 'mindal' });
      await press('Invite a teammate');
    },
    field: 'Who is the link for',
  },
  'one’s own name': {
    open: async () => {
      await press({ role: 'tab', name: /Profile/ });
      await press(/^Personal data/);
    },
    field: 'Name',
  },
};

/** Runs `step` for each arrival, and says which one failed. */
async function forEachArrival(where: string, step: (name: string, arrival: Arrival) => unknown) {
  // The steps are awaited in turn since they share one app. A failure ends the loop, with a
  // message such as 'a chat’s link over a memory entry' and the original error as its cause.
  for (const [name, arrival] of Object.entries(ARRIVALS)) {
    try {
      await step(name, arrival);
    } catch (error) {
      throw new Error(`${name} ${where}`, { cause: error });
    }
  }
}

/**
 * Set in beforeAll, after the tables above have been built, which is why arrivals take the control
 * as an argument.
 */
let control: Control;

beforeAll(async () => {
  ({ control } = await launch({ scene: { widgets: 1 } }));
  await see('Choose dashboard');
});

/**
 * Drops the arrival's promise, so act does not wait for it to settle. The next `see` does the
 * waiting, and a sign-in can take place in between.
 */
const tap = ({ arrive }: Arrival) => act(async () => void arrive(control));
const goHome = () => act(async () => void openRoute('home'));

test.each(Object.entries(FORMS))(
  'what is tapped over %s opens, and what was typed is there afterwards',
  async (form, { open, field }) => {
    await forEachArrival(`over ${form}`, async (name, arrival) => {
      await open();
      // Read before typing, because the field may already hold a value, and the end of the round
      // has to put it back.
      const { value: initial } = (await see(field)).props;
      // The arrival's own name is typed, so the text differs in each round and a leftover from the
      // round before cannot satisfy the check.
      await fill(field, name);
      await tap(arrival);
      await see(arrival.shows);
      await arrival.leave?.();
      await goHome();
      await open();
      await see(field, ({ props }) => props.value === name);
      await fill(field, initial);
      await back();
      await goHome();
    });
  },
);

test('what is tapped last wins over a slower one', () =>
  forEachArrival('during another one', async (_, arrival) => {
    // Keeps the slow push in mid-request until release() is called.
    const release = control.hold('GET /orgs/tal/notifications');
    const slow = { kind: 'ai_report', org_id: 'tal', notification_id: 'slow' };
    await act(async () => void routePushData(slow));
    // Once the organisation is 'tal', the slow push has certainly begun; without this wait the two
    // could start in the other order.
    await eventually(() => expect(getCurrentOrgId()).toBe('tal'));
    await tap(arrival);
    await see(arrival.shows);
    release();
    // Looked for again after the held reply is let go, since that reply could still bring the slow
    // report to the front.
    await see(arrival.shows);
    await arrival.leave?.();
    await goHome();
  }));

test('what is tapped during a set-up opens, and the set-up goes on where it was', async () => {
  async function open() {
    await press({ role: 'tab', name: /Profile/ });
    await press(/^Switch organization/);
    await press('Create organization');
  }
  await forEachArrival('during a set-up', async (name, arrival) => {
    await open();
    await fill('Organization name', name);
    await tap(arrival);
    await see(arrival.shows);
    await arrival.leave?.();
    // An invitation only covers it.
    if (arrival.arrive !== invitation) {
      await goHome();
      await open();
    }
    await see('Organization name', ({ props }) => props.value === name);
    // Gives up this set-up, so the next arrival interrupts one of its own.
    await press('Back');
    await answerAlert('Stop');
  });
});

test('what is tapped after the session has expired opens once one has signed in again', () =>
  forEachArrival('when the session has expired', async (_, arrival) => {
    control.endSessions();
    await tap(arrival);
    // An invitation shows its screen without a sign-in, so there is no email or code to fill in.
    if (arrival.arrive !== invitation) {
      await fill('Email', control.user.email);
      await submit('Email');
      // The code can be typed only once the service has issued one. After this wait the fallback
      // to an empty string below just satisfies the type.
      await eventually(() => expect(control.code()).toBeTruthy());
      await fill(/code/i, control.code() ?? '');
    }
    await see(arrival.shows);
    await arrival.leave?.();
    await goHome();
  }));
