/*
 * Drives the Profile tab of a signed-in client against a running service, and checks both what the
 * page shows and what the service holds afterwards. `service.control` reads and sets that state
 * directly, and also injects faults, so a test can fail a save, lift the fault and save again.
 * Faults from `gateway` and `cut` last until the function they return is called. Page expectations
 * retry, while a plain `expect` on the state reads it once, so it comes after a page message or
 * button that shows the change has landed.
 */
import { button, press } from './support/buttons.ts';
import { choosePicture } from './support/choosePicture.ts';
import { expect, test } from './support/client.ts';
import { returnToPage } from './support/returnToPage.ts';
import { openSignedIn } from './support/signedIn.ts';

test.use({ options: { scene: { widgets: 1 } } });

const SETTINGS = '/orgs/mindal/notification-settings';

test('a notification setting that fails to save goes back, and stays out of the next save', async ({
  page,
  service,
}) => {
  const { control } = service;
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, 'Notifications');

  // Saving fails until `heal` is called, so the switch first moves and then has to come back to
  // checked.
  const heal = control.gateway(`PUT ${SETTINGS}`);
  await page.getByRole('switch', { name: 'AI answers' }).click();
  await expect(page.getByText('Could not save the setting')).toBeVisible();
  await expect(page.getByRole('switch', { name: 'AI answers' })).toBeChecked();
  heal();

  // With saving healed, a different setting is changed. If the page had kept the failed value,
  // this save would carry it along and the service would end up with `answers: false`.
  await page.getByText('22:00', { exact: true }).click();
  await expect(page.getByRole('slider', { name: 'From' })).toHaveText('22:00');
  await expect
    .poll(() => control.callAs(control.user.id, 'GET', SETTINGS))
    .toMatchObject({ data: { quiet_from_hour: 22, push_types: { answers: true } } });
});

test('a picked language reaches the service, which words pushes and dashboards in it', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Profile' }).click();
  // The names are pressed one after another: the first opens the list, the second picks from it.
  await press(page, /^Interface language/, 'Türkçe');
  await expect.poll(() => service.control.user.locale).toBe('tr');
  // The tab is looked up by its Turkish name, which shows that the interface has switched; the
  // text after it belongs to a dashboard.
  await page.getByRole('tab', { name: 'Panolar' }).click();
  await expect(page.getByText('Tüm restoranlar').first()).toBeVisible();
});

test('name, photo and e-mail address are changed, and keep their new look after a restart', async ({
  page,
  service,
}) => {
  const { control } = service;
  const email = 'aigerim@tal.example';
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Personal data/);
  // The spaces around the name are deliberate: the service must end up with 'Aigerim S.' without
  // them.
  await page.getByRole('textbox', { name: 'Name' }).fill(' Aigerim S. ');
  // Closed on another page, the sheet still asks about the name.
  await press(page, /^Email/, 'Close', 'Save changes');
  await expect(page.getByText('Name saved')).toBeVisible();
  await press(page, /^Personal data/);

  await choosePicture(page, () => press(page, 'Profile photo'));
  await press(page, 'Done');
  await expect(page.getByText('Photo updated')).toBeVisible();

  await press(page, /^Email/);
  await page.getByRole('textbox', { name: 'Email' }).fill(email);
  await press(page, 'Send code');
  const code = page.getByRole('textbox', { name: 'Code from email' });
  await code.fill('12345x');
  // A code that is certain to be wrong: if the real one happens to be 000000, 000001 is used
  // instead. No button is pressed after it, as filling in the code is enough to have it checked.
  await code.fill(control.code(email) === '000000' ? '000001' : '000000');
  await expect(page.getByText('That code isn’t right. Try again')).toBeVisible();
  await expect(code).toHaveValue('');
  await code.fill(control.code(email) ?? '');
  await expect(page.getByText('Email changed')).toBeVisible();
  expect(control.user).toMatchObject({ name: 'Aigerim S.', email });

  // Everything up to here could come from the page's memory; after a reload the name and photo
  // have to be loaded again.
  await page.reload();
  await page.getByRole('tab', { name: 'Profile' }).click();
  const person = button(page, `Personal data: Aigerim S.`);
  await expect(person.getByRole('img', { name: 'Profile photo' })).toBeVisible();
  await person.click();
  await press(page, 'Profile photo', 'Remove photo');
  await expect(page.getByText('Photo removed')).toBeVisible();
  expect(control.user.avatar).toBeNull();
});

test('Telegram is linked in the bot, and unlinked again', async ({ page, service }) => {
  const { control } = service;
  // Set before signing in, so that the profile loads without a linked account and offers to link
  // one.
  control.user.telegram = null;
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Personal data/);

  // The wait starts before the press, because a popup that opened earlier than the listener would
  // be missed.
  const opened = page.waitForEvent('popup');
  await press(page, 'Telegram Link');
  const bot = await opened;
  await bot.getByRole('button').click();
  await bot.getByText('Done').waitFor();
  await bot.close();
  await returnToPage(page);
  await press(page, 'Telegram @mindal_owner');
  // Without an e-mail address the service state leaves Telegram as the remaining contact, and
  // unlinking is answered with a request to add an email. Once the address is back, the same steps
  // go through.
  control.user.email = '';
  await press(page, 'Unlink');
  await expect(page.getByText(/^Add an email first/)).toBeVisible();
  control.user.email = 'aigerim@mindal.example';
  await press(page, 'Telegram @mindal_owner', 'Unlink');
  await expect(button(page, 'Telegram Link')).toBeVisible();
  expect(control.user.telegram).toBeNull();
});

test('Telegram is linked in Safari too, which lets a page open a tab only within the press', async ({
  page,
  service,
}) => {
  const { control } = service;
  control.user.telegram = null;
  // Runs before the page's own scripts on every load. `window.open` works only while `pressed` is
  // true, and otherwise returns null as a blocked popup does. The listeners capture, so they run
  // ahead of the page's handlers, and the timer clears the flag only after the click's handlers
  // have run. A tab opened later, say once the link request is answered, is therefore blocked.
  await page.addInitScript(() => {
    Object.defineProperty(navigator, 'vendor', { value: 'Apple Computer, Inc.' });
    const { open } = window;
    let pressed = false;
    window.open = (...asked) => (pressed ? open(...asked) : null);
    window.addEventListener('click', () => setTimeout(() => (pressed = false)), true);
    window.addEventListener('pointerdown', () => (pressed = true), true);
  });
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Personal data/);

  // The tab has to open before the answer is known. In the first round the request is refused, so
  // the tab must close again; in the second it goes on to the bot.
  for (const answered of [false, true]) {
    if (!answered) control.refuse('POST /push/telegram/link', {}, 1);
    const opened = page.waitForEvent('popup');
    await press(page, 'Telegram Link');
    const bot = await opened;
    if (answered) await expect(bot.getByText('Get notifications here?')).toBeVisible();
    else await expect.poll(() => bot.isClosed()).toBe(true);
  }
});

test('the support team gives an organisation its logo, name and description', async ({
  page,
  service,
}) => {
  const { control } = service;
  // This is the service's own object, so the expectations below see the changes that the page
  // saves.
  const [mindal] = control.world.organisations;
  await openSignedIn(page, service, { as: 'marina', org: 'mindal' });
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Name and logo/);
  await choosePicture(page, () => press(page, 'Organization logo'));
  await expect(page.getByText('Logo updated')).toBeVisible();
  expect(mindal?.logo?.type).toMatch(/^image/);

  await page.getByRole('textbox', { name: 'Organization name' }).fill('Mindal Group');
  await page.getByRole('textbox', { name: 'Organization description' }).fill('Family food');
  // Name and description are both unsaved when the connection is cut, yet the page may show just
  // one alert for the failed save.
  const heal = control.cut('PATCH /orgs/mindal');
  await press(page, 'Save');
  await expect(page.getByRole('alert')).toHaveCount(1);
  heal();
  // One refusal for two changed fields: one of them is saved and the other is not. Which one is
  // left open, so the pattern accepts either message.
  control.refuse('PATCH /orgs/mindal', {}, 1);
  await press(page, 'Save');
  await expect(page.getByText(/^(Name|Description) saved$/)).toBeVisible();
  // Clears the count of earlier attempts. Closing must then send a single PATCH, for the field
  // that is still unsaved; two would mean that the saved one was sent again.
  control.forgetRequests();
  await press(page, 'Close', 'Save changes');
  await expect(button(page, /^Switch organization: Mindal Group/)).toBeVisible();
  expect(control.requests('PATCH /orgs/mindal')).toHaveLength(1);
  expect(mindal).toMatchObject({ name: 'Mindal Group', about: 'Family food' });
});

test('an organisation is renamed in the switcher by those who may', async ({ page, service }) => {
  const { control } = service;
  await openSignedIn(page, service, { org: 'tal' });
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Switch organization/);
  // The switcher lists several organisations, but just one offers renaming to this user. It is not
  // the organisation that is open, which is 'tal'.
  await expect(page.getByRole('button', { name: /^Rename/ })).toHaveCount(1);
  await press(page, 'Rename: Mindal');
  const name = page.getByRole('textbox', { name: 'Organization name' });
  await name.fill('Mindal Group');
  // The failed save must leave the typed name in the field, so that a second press of Save is
  // enough once the connection is back.
  const heal = control.cut('PATCH /orgs/mindal');
  await press(page, 'Save');
  await expect(page.getByText(/^Can’t reach the server/)).toBeVisible();
  await expect(name).toHaveValue('Mindal Group');
  heal();
  await press(page, 'Save');
  await expect(page.getByText('Name saved')).toBeVisible();
  await expect(button(page, /^Mindal Group, Director/)).toBeVisible();
  expect(control.world.organisations[0]?.name).toBe('Mindal Group');
});
