/*
 * Plays an owner's whole visit, signs out and lets a colleague sign in on the same page, to see
 * whether anything of the owner's is left. The steps leave traces on purpose in chats,
 * assignments, sources and files. `PRIVATE` finds such traces in the markup, while
 * `storedOfPerson` lists stored entries that `OF_THE_DEVICE` does not allow. The steps build on
 * each other and have to run in this order, without a reload that would clear the memory of the
 * page.
 */
import type { Page } from '@playwright/test';
import { openData } from './data/dataScreens.ts';
import { attachFile } from './support/attachFile.ts';
import { browserStorage } from './support/browserStorage.ts';
import { button, press } from './support/buttons.ts';
import { expect as quickExpect, fillSignIn, skipTour, test } from './support/client.ts';
import { field } from './support/uncovered.ts';

test.use({ options: { scene: { widgets: 1 } }, actionTimeout: 30_000 });

// Nearly every step loads a feature's code for the first time.
const expect = quickExpect.configure({ timeout: 30_000 });

/**
 * This text and the two below share the words that `PRIVATE` looks for. Rewording one without the
 * other would blind the search.
 */
const QUESTION = 'Revenue yesterday, between us?';
const UNSENT = 'And the salaries, between us';
const ASSIGNMENT = 'Send me the revenue every morning at 8:30, between us';
/** What the owner typed, the answer, her address and her personal dashboard. */
const PRIVATE = /between us|Revenue came to|aigerim@|My month/;

const START_QUESTION = /POST .*chat\/jobs$/;

/** What belongs to the device, with all that each may hold. */
const OF_THE_DEVICE: Record<string, RegExp> = {
  'local:pelmora.auth.apiBase': /\/api\/v1$/,
  'local:pelmora.auth.epoch': /^[\w-]+$/,
  'local:pelmora.auth.ended': /^1$/,
  'local:pelmora.secrets': /^$/,
  'local:pelmora.whatsNew': /^\{"release":"[\w-]+","state":"\w+"\}$/,
  'local:pelmora.currentOrgId': /^mindal$/,
  'local:pelmora.lastDashboardId.mindal': /^[\w-]+$/,
  'pelmora.keys:secure-store-key': /^\{\}$/,
  'session:pelmora.currentOrgId': /^mindal$/,
  'session:pelmora.lastDashboardId.mindal': /^[\w-]+$/,
  'session:pelmora.tab': /^[\d.e-]+$/,
};

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();
/**
 * Kept to the chat's own scene, because other tabs can stay in the document with text fields of
 * their own.
 */
const chatField = (page: Page) => page.getByTestId('scene-chat').getByRole('textbox');

/**
 * An entry is passed over only if its name is listed and its value fits the pattern.
 * `local:pelmora.currentOrgId` passes with `mindal` and is reported with anything else; a name
 * that isn't listed is always reported.
 */
async function storedOfPerson(page: Page): Promise<string[]> {
  return Object.entries(await browserStorage(page))
    .filter(([name, value]) => !OF_THE_DEVICE[name]?.test(value))
    .map(([name]) => name);
}

/** Reads the markup, so that hidden tabs, labels and fields count too. */
async function expectNothingPrivate(page: Page) {
  // Compares the match itself with null, so a failure shows which text was found.
  expect((await page.content()).match(PRIVATE)).toBeNull();
}

test('an owner’s day leaves nothing behind for the next person', async ({ page, service }) => {
  test.setTimeout(360_000);
  const { control } = service;
  control.paceJobs(0);
  // Collects uncaught errors from the whole visit, sign-out included. They are checked once at the
  // end, so a crash doesn't hide which step failed.
  const crashes: Error[] = [];
  page.on('pageerror', (error) => crashes.push(error));

  await test.step('tour and sign-in', async () => {
    await page.goto(service.url);
    await press(page, 'Start');
    await expect(page.getByRole('heading', { name: 'AI operations director' })).toBeVisible();
    await skipTour(page);
    await fillSignIn(page, service);
  });

  await test.step('a widget in full', async () => {
    await button(page, '“Revenue”. Open details').tap();
    const detail = page.getByTestId('widget-detail');
    await expect(detail.frameLocator('iframe').getByText('By location')).toBeVisible();
    await expect(button(page, 'Close “Revenue” details')).toBeFocused();
    await button(page, 'Close “Revenue” details').tap();
    await expect(detail).toHaveCount(0);
  });

  await test.step('a question', async () => {
    await openTab(page, 'AI Chat');
    await button(page, /^Continue analysis: /).waitFor();
    await chatField(page).fill(QUESTION);
    await press(page, 'Send');
    await expect(button(page, /^Revenue: /)).toBeVisible();
  });

  await test.step('an assignment', async () => {
    await openTab(page, 'Agents');
    await button(page, 'Late deliveries').waitFor();
    await field(page).fill(ASSIGNMENT);
    await press(page, 'Send', 'Launch');
    await expect(page.getByText(/First issue — .* at 8:30/).last()).toBeVisible();
    await press(page, 'Back');
    await expect(page.getByTestId('agent-feed')).toHaveCount(0);
  });

  await test.step('a delivered report', async () => {
    await openTab(page, 'Pulse');
    await page.getByText('Yesterday in numbers').first().tap();
    await expect(page.getByRole('slider')).toHaveAccessibleName(/^Slide \d of 5/);
    // Waits for the download from before the press, since a quick one could otherwise be missed.
    const saved = page.waitForEvent('download');
    await press(page, 'Share PDF');
    await saved;
    await page.keyboard.press('Escape');
    await expect(page.getByRole('slider')).toBeHidden();
  });

  await test.step('an invitation', async () => {
    await openTab(page, 'Profile');
    await press(page, /^Team/, /Invite a teammate/);
    await page.getByRole('textbox', { name: 'Who is the link for' }).fill('Timur');
    await press(page, 'Continue');
    await page.getByRole('checkbox', { name: 'Almaty' }).click();
    await press(page, 'Create', 'Done');
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(page.getByText('Waiting to join · 1')).toBeVisible();
    await press(page, 'Back');
  });

  await test.step('a source', async () => {
    await openData(page, /^Mindal Navoi/, 'Connect a source', /^iiko A restaurant/);
    await page.getByLabel('Server').fill('pos.example.com');
    await page.getByLabel('Login').fill('api');
    // The password contains the marked words as well, so the search of the markup also covers what
    // was typed as a credential.
    await page.getByLabel('Password').fill('between us');
    await press(page, 'Connect');
    await expect(page.getByLabel('Password')).toBeHidden();
    await expect(button(page, /^iiko\./)).toBeVisible();
    await press(page, 'Back');
    await expect(button(page, 'Connect a source')).toBeHidden();
    await press(page, 'Back');
  });

  await test.step('a question with a file that never reaches the service', async () => {
    await openTab(page, 'AI Chat');
    await attachFile(page);
    await chatField(page).fill(UNSENT);
    // The cut leaves the question and its file unsent on the device. Earlier requests are
    // forgotten, or the poll below would be satisfied by the question that was answered before.
    control.cut(START_QUESTION);
    control.forgetRequests();
    await press(page, 'Send');
    await expect.poll(() => control.requests(START_QUESTION)).not.toEqual([]);
  });

  await test.step('sign-out', async () => {
    await openTab(page, 'Profile');
    // Shows that both checks do find something while the owner is signed in. Without this, their
    // silence after the sign-out would prove nothing.
    expect(await page.content()).toMatch(PRIVATE);
    const stored = (await storedOfPerson(page)).join();
    for (const place of ['local:pelmora.chat', 'pelmora.secrets:', 'pelmora.files:'])
      expect(stored).toContain(place);
    await page.getByText('Sign out').click();
    await expect(page.getByText('Sign out of your account?')).toBeVisible();
    await press(page, 'Sign out');
    await skipTour(page);
    await expect(page.getByPlaceholder('name@example.com')).toHaveValue('');
    // Polled, because the storage may still be being cleared when the sign-in form is already
    // visible.
    await expect.poll(() => storedOfPerson(page)).toEqual([]);
  });

  // A colleague, because whatever is cached by organisation would be found again.
  await test.step('the next person, without a reload', async () => {
    control.heal();
    // With the connection healed and the list emptied, a chat request seen from here on could only
    // be the owner's unsent question going out under the colleague's name.
    control.forgetRequests();
    await fillSignIn(page, service, 'daniyar@mindal.example');
    // Each tab is opened and its content awaited before the search, so that the markup holds all
    // of them and not screens that are still empty.
    await expect(button(page, '“Revenue”. Open details')).toBeVisible();
    await openTab(page, 'AI Chat');
    await expect(chatField(page)).toHaveValue('');
    await openTab(page, 'Agents');
    await button(page, 'All assignments').waitFor();
    await openTab(page, 'Pulse');
    await expect(page.getByText('Yesterday in numbers').first()).toBeVisible();
    await openTab(page, 'Profile');
    await expect(page.getByText('Daniyar Omarov').last()).toBeVisible();
    await expectNothingPrivate(page);
    await press(page, /^Dashboards/);
    await expect(page.getByText(/^My dashboards · /)).toBeVisible();
    // Searched again with the list of dashboards open, as the name of the owner's personal
    // dashboard could show up there.
    await expectNothingPrivate(page);
    expect(control.requests(START_QUESTION)).toEqual([]);
  });

  expect(crashes).toEqual([]);
});
