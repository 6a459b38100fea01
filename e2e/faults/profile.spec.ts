/*
 * Changes settings, personal data and organisations from the Profile tab while the requests fail,
 * and checks that the screen goes back to the stored value or keeps what was typed. `beforeEach`
 * leaves every test signed in on that tab. Attempts go through `underEachFault`, mostly with the
 * transport faults alone, as the client doesn't read those replies. The send that follows loses
 * its reply and has to succeed even so. Where the organisation or page changes in mid-request, the
 * reply is held until the change is done.
 */
import { press } from '../support/buttons.ts';
import { choosePicture } from '../support/choosePicture.ts';
import { expect, test } from '../support/client.ts';
import { openHiddenRoute } from '../support/openHiddenRoute.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { FAILURE, switchInMidRequest, toast, TRANSPORT_FAULTS, underEachFault } from './faults.ts';

test.use({ options: { scene: { widgets: 1 } } });

test.beforeEach(async ({ page, service }) => {
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Profile' }).click();
});

test('a notification setting', async ({ page, service }) => {
  const { control } = service;
  const requests = 'PUT /orgs/mindal/notification-settings';
  const answers = page.getByRole('switch', { name: 'AI answers' });
  await press(page, 'Notifications');

  await underEachFault(control, {
    requests,
    faults: TRANSPORT_FAULTS,
    send: () => answers.click(),
    // The click turns the switch off, and the failure has to turn it on again. The next try thus
    // starts from the same state and asks for the same change.
    async failed() {
      await expect(answers).toBeChecked();
      await expect(toast(page)).toHaveText(FAILURE);
    },
  });

  await switchInMidRequest(page, control, {
    requests,
    send: () => answers.click(),
    // Closes the settings sheet, which would otherwise lie over the tabs needed for the switch.
    leave: () => page.keyboard.press('Escape'),
  });
  await press(page, 'Notifications');
  // These are the settings of Tal Market now. The late reply about Mindal, where the switch was
  // turned off, must not show here.
  await expect(answers).toBeChecked();
});

test('quiet hours', async ({ page, service }) => {
  const from = page.getByRole('slider', { name: 'From' });
  // Exact, so that a longer text that merely contains 22:00 isn't taken for the choice.
  const earlier = page.getByText('22:00', { exact: true });
  await press(page, 'Notifications');
  await underEachFault(service.control, {
    requests: 'PUT /orgs/mindal/notification-settings',
    faults: TRANSPORT_FAULTS,
    send: () => earlier.click(),
    // From 23:00 each try picks 22:00, and each failure has to bring 23:00 back, so the slider
    // never shows an hour that wasn't stored.
    async failed() {
      await expect(toast(page)).toHaveText(FAILURE);
      await expect(from).toHaveText('23:00');
    },
  });
  await earlier.click();
  await expect(from).toHaveText('22:00');
});

test('reports in Telegram, which was unlinked meanwhile', async ({ page, service }) => {
  const telegram = page.getByRole('switch', { name: 'Reports in Telegram' });
  await press(page, 'Notifications');
  // The switch has to be on screen before the link is removed, so that the client still believes
  // in a link the service no longer has.
  await telegram.waitFor();
  service.control.user.telegram = null;
  await telegram.click();
  await expect(toast(page)).toHaveText('Telegram is not linked to your account');
  await expect(telegram).toBeHidden();
});

test('a question for the help chat', async ({ page, service }) => {
  const field = page.getByPlaceholder('How do I…');
  const send = () => press(page, 'Send');
  await openHiddenRoute(page, 'help-chat');
  await field.fill('How do I invite someone?');
  // Names no `faults`, so all three are used: the client needs the answer in this reply, and one
  // of the wrong shape is a failure too.
  await underEachFault(service.control, {
    requests: 'POST /help/ask',
    send,
    async failed() {
      await expect(toast(page)).toHaveText(FAILURE);
      await expect(field).toHaveValue('How do I invite someone?');
    },
  });
  await send();
  await expect(page.getByText('create an invitation link')).toBeVisible();
});

test('forgetting a fact', async ({ page, service }) => {
  const fact = page.getByText(/^The terrace is open/);
  async function send() {
    // The confirmation of the try before may still be closing, and would cover the button that
    // opens it again.
    await expect(page.getByRole('dialog')).toBeHidden();
    await press(page, /^Forget fact: The terrace/, 'Forget fact');
  }
  await openHiddenRoute(page, 'metric-rules', { orgId: 'mindal' });
  await underEachFault(service.control, {
    requests: 'DELETE /orgs/mindal/business-facts',
    faults: TRANSPORT_FAULTS,
    send,
    async failed() {
      await expect(toast(page)).toHaveText(FAILURE);
      await expect(fact).toBeVisible();
    },
  });
  await send();
  await expect(fact).toBeHidden();
});

test('the steps of the set-up, while its draft cannot be stored', async ({ page, service }) => {
  const { control } = service;
  // Never healed, so the draft fails to be stored through the whole set-up, and neither step may
  // depend on it.
  control.gateway('PUT /onboarding/draft');
  await press(page, /^Switch organization/, 'Create organization');
  // The organisation has to exist before its location can be added, so the order of the two steps
  // matters.
  for (const [label, requests] of [
    ['Organization name', /^POST \/orgs\/$/],
    ['Location name', /^POST .*\/points$/],
  ] as const) {
    await page.getByLabel(label).fill('Samsa');
    await underEachFault(control, {
      requests,
      send: () => press(page, 'Continue'),
      async failed() {
        await expect(toast(page)).toHaveText(FAILURE);
        await expect(page.getByLabel(label)).toHaveValue('Samsa');
      },
    });
    // The third Continue of the step, after one try per transport fault, and the one whose reply
    // is lost.
    await press(page, 'Continue');
  }
  await expect(page.getByText(/^Step 3 of/)).toBeVisible();
  // Arrays have to agree in length here, so there is one organisation called Samsa with one
  // location. A client that answered a lost reply by creating again would leave two.
  expect(control.world.organisations.filter(({ name }) => name === 'Samsa')).toMatchObject([
    { points: [{ name: 'Samsa' }] },
  ]);
});

test('the own name, photo and e-mail address', async ({ page, service }) => {
  const { control } = service;
  const name = page.getByRole('textbox', { name: 'Name' });
  const email = page.getByRole('textbox', { name: 'Email' });
  const code = page.getByRole('textbox', { name: 'Code from email' });
  const saveName = () => press(page, 'Save');
  await press(page, /^Personal data/);

  await name.fill('Aigerim S.');
  await underEachFault(control, {
    requests: 'PATCH /auth/profile',
    faults: TRANSPORT_FAULTS,
    send: saveName,
    async failed() {
      await expect(toast(page)).toHaveText(FAILURE);
      await expect(name).toHaveValue('Aigerim S.');
    },
  });
  // Close asks whether to drop the unsaved name, and Cancel stays. The save that follows shows
  // that the form is still usable.
  await press(page, 'Close', 'Cancel');
  await saveName();
  await expect(toast(page)).toHaveText('Name saved');

  await choosePicture(page, () => press(page, 'Profile photo'));
  await underEachFault(control, {
    requests: 'POST /auth/profile/avatar',
    faults: TRANSPORT_FAULTS,
    send: () => press(page, 'Done'),
    // The crop stays open after a failure, so that Done can be pressed again without choosing the
    // picture anew.
    async failed() {
      await expect(toast(page)).toHaveText(FAILURE);
      await expect(page.getByTestId('avatar-crop')).toBeVisible();
    },
  });
  await press(page, 'Done');
  await expect(page.getByTestId('avatar-crop')).toBeHidden();

  await press(page, /^Email/);
  await email.fill('aigerim@tal.example');
  await underEachFault(control, {
    requests: 'POST /auth/profile/email/request',
    faults: TRANSPORT_FAULTS,
    send: () => press(page, 'Send code'),
    async failed() {
      await expect(toast(page)).toHaveText(FAILURE);
      await expect(email).toHaveValue('aigerim@tal.example');
    },
  });
  // A code that is sent after the user has gone back doesn't turn the page.
  const release = control.hold('POST /auth/profile/email/request');
  // Goes back while the request is held, so its reply comes when the user is no longer waiting for
  // it.
  await press(page, 'Send code', 'Back');
  // Listens before the release, as the request could otherwise finish unnoticed and the wait would
  // run out.
  const sent = page.waitForEvent('requestfinished', (request) =>
    request.url().endsWith('/email/request'),
  );
  release();
  await sent;
  // Pressing Email works only if the late reply has left the page where it was, and not opened the
  // one for the code.
  await press(page, /^Email/, 'Send code');
  await code.waitFor();
  // Closed, and opened again for the code that is on its way.
  await press(page, 'Close', 'Discard changes', /^Personal data/, /^Email/);
  await email.fill('aigerim@tal.example');
  await press(page, 'Send code');
  await expect(toast(page)).toHaveText(/^A code is on its way/);
  // Read after the toast, when the service has made the code that counts.
  const digits = control.code('aigerim@tal.example') ?? '';
  const heal = control.cut('POST /auth/profile/email/confirm');
  // Filling in the code is enough to send it: the failure shows before anything is pressed. Save
  // is needed only for the retry, with the digits still in place.
  await code.fill(digits);
  await expect(toast(page)).toHaveText(FAILURE);
  await expect(code).toHaveValue(digits);
  heal();
  await press(page, 'Save');
  await expect(toast(page)).toHaveText('Email changed');
});

test.describe('the support team', () => {
  // `options` is replaced as a whole, so `widgets` is repeated beside the user's flag.
  test.use({ options: { scene: { widgets: 1, user: { is_support_team: true } } } });

  test('a brand, saved to the organisation that it was opened for', async ({ page, service }) => {
    const { control } = service;
    // Keeps the service's own objects and not their names, so the last line reads the names as
    // they are after the save.
    const [mindal, market] = control.world.organisations;
    const name = page.getByRole('textbox', { name: 'Organization name' });
    const save = () => press(page, 'Save');
    await press(page, /^Name and logo/);
    await choosePicture(page, () => press(page, 'Organization logo'));
    await expect(toast(page)).toHaveText('Logo updated');
    await underEachFault(control, {
      requests: 'DELETE /orgs/mindal/logo',
      faults: TRANSPORT_FAULTS,
      send: () => press(page, 'Organization logo', 'Remove logo'),
      async failed() {
        await expect(toast(page)).toHaveText(FAILURE);
        // The question about the logo may close, but the sheet with the brand has to stay.
        await expect(page.getByRole('dialog')).toHaveCount(1);
      },
    });

    await name.fill('Mindal Group');
    await underEachFault(control, {
      requests: 'PATCH /orgs/mindal',
      faults: TRANSPORT_FAULTS,
      send: save,
      async failed() {
        // This failure is told beside the form, under the name of its field, and not in a toast as
        // for the logo.
        await expect(page.getByRole('alert')).toHaveText(/^Organization name: /);
        await expect(name).toHaveValue('Mindal Group');
      },
    });
    const release = control.hold('PATCH /orgs/mindal');
    await save();
    // The open sheet covers these controls and would stop a real click; a dispatched event reaches
    // them regardless.
    await page.getByLabel(/^Switch organization/).dispatchEvent('click');
    await page.getByLabel(/^Tal Market,/).dispatchEvent('click');
    // The switch has to be complete before the save is let go, or the save would end while Mindal
    // was still the current organisation.
    await expect(page.getByLabel(/^Switch organization: Tal Market/)).toBeAttached();
    release();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    // The new name belongs to Mindal, for which the sheet was opened, although Tal Market was
    // current when the reply came.
    expect([mindal?.name, market?.name]).toEqual(['Mindal Group', 'Tal Market']);
  });
});
