/*
 * Plays a day of one owner, from the first start to the sign-out, and then lets a colleague sign
 * in on the same device. Storage, rendered texts and requests are searched for traces of the
 * owner, with 'between us' typed in many places as a marker. The second group examines the
 * analytics events that the day has collected, so it depends on the first test having run before
 * it in the same file.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { screen } from '@testing-library/react-native';
import { Directory, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { exceptionSteps, sentEvents } from './harness/analyticsSdk';
import { launch } from './harness/app';
import { willPick } from './harness/device/pickers';
import { answerAlert } from './harness/device/system';
import { page } from './harness/device/webView';
import { eventually, gone, see } from './harness/screen';
import { back, fill, press, submit } from './harness/user';

// A spy in place of the system's share dialog; the walk waits for its call to know that the PDF
// was handed over.
jest.mock('expo-sharing', () => ({ shareAsync: jest.fn(async () => {}) }));
jest.mock('expo-gl', () => ({ GLView: () => null }));
jest.mock('posthog-react-native', () => jest.requireActual('./harness/analyticsSdk'));
// Only the two analytics settings are replaced; the others keep their real values.
jest.mock('@/platform/version/buildSettings', () => ({
  buildSettings: {
    ...jest.requireActual('@/platform/version/buildSettings').buildSettings,
    posthogKey: 'walk',
    posthogDev: '1',
  },
}));

/** What the owner typed, her address and her personal dashboard. */
const PRIVATE = /between us|aigerim@|My month/;

/** The settings of the device, which hold ids and flags only. */
const DEVICE_KEYS =
  /^pelmora\.(auth\.(apiBase|epoch|ended)|currentOrgId|lastDashboardId\.\w+|whatsNew)$/;

/**
 * Serves both to cut the question on its way and to count whether it was ever sent.
 */
const START_QUESTION = /POST .*chat\/jobs$/;

const openTab = (name: RegExp) => press({ role: 'tab', name });

/**
 * Goes down into subfolders, so a file counts at any depth, while an empty folder does not.
 */
const filesIn = (folder: Directory): string[] =>
  folder.list().flatMap((entry) => (entry instanceof Directory ? filesIn(entry) : entry.uri));

/**
 * The three kinds of storage stay in separate lists, so the walk can demand that each holds
 * something before the sign-out and nothing after it. Keys that belong to the device are left out,
 * as they may survive.
 */
async function storedOfPerson() {
  const secrets = jest.requireMock<{ entries: Map<string, string> }>('expo-secure-store').entries;
  return {
    secrets: [...secrets.keys()],
    keys: (await AsyncStorage.getAllKeys()).filter((key) => !DEVICE_KEYS.test(key)),
    files: [Paths.cache, Paths.document].flatMap(filesIn),
  };
}

/** Hidden tabs, labels and fields count too. */
const privateTexts = () =>
  screen.container
    .queryAll(() => true)
    .flatMap(({ props, children }) => [...children, ...Object.values(props)])
    .filter((value) => typeof value === 'string' && PRIVATE.test(value));

test('an owner’s day leaves nothing behind for the next person', async () => {
  const { control } = await launch({ as: null, scene: { widgets: 1 } });
  control.paceJobs(0);
  async function signIn(email: string) {
    await fill('Email', email);
    await submit('Email');
    // The code exists only once the service has handled the request, so it is waited for before it
    // is read.
    await eventually(() => expect(control.code(email)).toBeTruthy());
    await fill(/code/i, control.code(email) ?? '');
  }

  await press('Start');
  await see('AI operations director');
  await press('Skip');
  await signIn(control.user.email);

  await press('“Revenue”. Open details');
  await page('<html data-pelmora-surface="mobile" data-pelmora-presentation="detail"');
  await see('Close “Revenue” details');
  await back();
  await gone('Close “Revenue” details');

  await openTab(/AI Chat/);
  await see(/^Continue analysis: /);
  await fill({ role: 'textbox' }, 'Revenue yesterday, between us?');
  await press('Send');
  await see(/^Revenue: /);

  await openTab(/Agents/);
  await see('Late deliveries');
  await fill({ role: 'textbox' }, 'Send me the revenue every morning at 8:30, between us');
  await press('Send');
  // Nothing here measures content, and the feed stays hidden until that happens.
  await eventually(() => {
    // The whole block is retried: the size is reported again on each attempt until 'Launch' can be
    // found.
    const feed = screen.getByTestId('agent-feed', { includeHiddenElements: true });
    feed.props.onContentSizeChange(402, 900);
    screen.getByText('Launch');
  });
  await press('Launch');
  await see(/First issue — .* at 8:30/);
  await back();

  await openTab(/Pulse/);
  await press('Yesterday in numbers');
  const story = await page('pelmora-story');
  // Sends the message that the page itself would post when ready: a count of 5 with five durations
  // of 90,000.
  await story.post({ type: 'story-ready', count: 5, durations: Array(5).fill(9e4) });
  await press('Share PDF');
  await eventually(() => expect(shareAsync).toHaveBeenCalled());
  await press('Close presentation');
  await gone('Close presentation');

  await openTab(/Profile/);
  await press('Team');
  await press('Invite a teammate');
  await fill({ role: 'textbox' }, 'Timur');
  await press('Continue');
  await press({ role: 'checkbox', name: 'Almaty' });
  await press('Create');
  await press('Done');
  await see(/^Delete link: /);
  await back();

  await press('Data');
  await press(/^Mindal Abay\./);
  await see('iiko. Working');
  await press('Connect a source');
  await press('Qonaq');
  await fill('API key', 'between us');
  await press({ role: 'button', name: 'Connect' });
  await see('Qonaq. Working');
  await back();
  await see(/^Mindal Abay\./);
  await back();

  // This question never reaches the service, so it waits in storage with its file.
  await openTab(/AI Chat/);
  willPick({ name: 'salaries.csv', content: 'a,b' });
  await press('Attach');
  await press('File');
  await see('salaries.csv');
  await fill({ role: 'textbox' }, 'And the salaries, between us');
  // The cut has no count, so it lasts until `heal`. The log is emptied because the morning's
  // question is in it too and would end the wait below at once.
  control.cut(START_QUESTION);
  control.forgetRequests();
  await press('Send');
  await eventually(() => expect(control.requests(START_QUESTION)).not.toEqual([]));

  await openTab(/Profile/);
  // Proves that the searches find something while the owner is signed in. Without this, the empty
  // results after the sign-out would mean nothing.
  expect(privateTexts()).not.toEqual([]);
  for (const stored of Object.values(await storedOfPerson())) expect(stored).not.toEqual([]);
  await press('Sign out');
  await answerAlert('Sign out');
  await press('Skip');
  // Retried, because the clearing may still be going on when the sign-in screen is already there.
  await eventually(async () =>
    expect(await storedOfPerson()).toEqual({ secrets: [], keys: [], files: [] }),
  );

  // A colleague, because whatever is cached by organisation would be found again.
  control.heal();
  // With the service reachable again, a question left waiting would now go out in the colleague's
  // session. The log starts empty, so the last check would catch it.
  control.forgetRequests();
  await signIn('daniyar@mindal.example');
  await see('“Revenue”. Open details');
  await openTab(/AI Chat/);
  await see({ role: 'textbox' });
  await openTab(/Agents/);
  await see('All assignments');
  await openTab(/Pulse/);
  await see('Yesterday in numbers');
  await openTab(/Profile/);
  await see('Daniyar Omarov');
  // The tabs are all opened before the search, since it can only see what has been rendered.
  await press({ role: 'button', name: /^Dashboards/ });
  await see(/^My dashboards · /);
  expect(privateTexts()).toEqual([]);
  expect(control.requests(START_QUESTION)).toEqual([]);
}, 300_000);

describe('the analytics of that day', () => {
  const owner = { org_id: 'mindal', org_role: 'admin' };

  test('tell its story in order, under the owner’s id once she has signed in', () => {
    // A null id marks the time before the login. The chat question has 30 characters, which puts
    // it in the bucket 21-100.
    const story = [
      [null, 'training_demo_finished', { how: 'skipped' }],
      [null, 'auth_code_requested', { method: 'email' }],
      [null, 'auth_login_succeeded', { has_orgs: true }],
      ['aigerim', '$identify', owner],
      ['aigerim', 'widget_opened', { dashboard_id: 'network', ...owner }],
      ['aigerim', 'chat_message_sent', { length_bucket: '21-100', new_conversation: true }],
      ['aigerim', 'chat_answer_received', { verified: true }],
      ['aigerim', 'screen:agent-dialog', {}],
      ['aigerim', 'report_opened', { kind: 'notification' }],
      ['aigerim', 'team_invite_created', { role: 'regular' }],
      ['aigerim', 'source_connect_succeeded', { plugin_id: 'qonaq' }],
      ['aigerim', 'chat_attachment_added', { kind: 'file', count: 1 }],
      ['aigerim', 'api_error', { code: 'NETWORK', method: 'POST' }],
      ['aigerim', 'auth_logged_out', { reason: 'user' }],
    ] as const;
    // Keeps the first event of each name in the order of sending, so the colleague's own login
    // events drop out. Names in the story must therefore be unique.
    const firstOfEach = sentEvents.filter(
      (sent) =>
        story.some(([, event]) => event === sent.event) &&
        sent === sentEvents.find(({ event }) => event === sent.event),
    );
    // Arrays have to match in length, so a missing event fails, while additional properties are
    // allowed.
    expect(firstOfEach).toMatchObject(
      story.map(([userId, event, props]) => ({ userId, event, props })),
    );
  });

  test('forget her at the sign-out, but not the build', () => {
    // The sign-out event still carries the owner's id, so the later events begin one place after
    // it.
    const signOut = sentEvents.findIndex(({ event }) => event === 'auth_logged_out');
    const later = sentEvents.slice(signOut + 1);
    expect(later.find(({ event }) => event === '$identify')?.userId).toBe('daniyar');
    expect(later.filter(({ userId }) => userId === 'aigerim')).toEqual([]);
    // Until the next login events have no user, and an organisation on them could only be left
    // over from the owner.
    expect(later.filter(({ userId, props }) => !userId && props.org_id)).toEqual([]);
    expect(later.filter(({ props }) => !props.app_version)).toEqual([]);
  });

  test('hold nothing that she typed, and no address or name', () => {
    // The pattern is case-sensitive: ids such as 'mindal' and 'aigerim' pass, the names 'Mindal'
    // and 'Aigerim' do not.
    const personal = /between us|salaries|@|Timur|Aigerim|Daniyar|Mindal|Revenue/;
    const values = [...sentEvents.map(({ props }) => props), ...exceptionSteps].flatMap(
      Object.values,
    );
    // An empty list would let the next check pass without examining anything.
    expect(values).not.toEqual([]);
    expect(values.filter((value) => personal.test(String(value)))).toEqual([]);
  });
});
