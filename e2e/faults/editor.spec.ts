/*
 * Puts the dashboard's AI editor, the screen for a new dashboard and the widget editor through
 * failed requests, and checks that typed text is still there to send again. The attempts go to
 * `underEachFault`, which calls `send` and `failed` once per fault and then plans to lose the
 * reply to one more request. A plain send after it therefore succeeds only if the client copes
 * with that loss. Faults set by hand go in before the click or page load that meets them, and are
 * healed once the failure shows.
 */
import type { Page } from '@playwright/test';
import { attachFile } from '../support/attachFile.ts';
import { button, buttons } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedInSection } from '../support/gallerySession.ts';
import { switchOrganisation } from '../support/profileTab.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { longPress } from '../support/touch.ts';
import { FAILURE, switchInMidRequest, toast, TRANSPORT_FAULTS, underEachFault } from './faults.ts';

/**
 * Returns a function rather than clicking, so that `underEachFault` can call it for every try, and
 * the button is looked up afresh each time.
 */
const clicking = (page: Page, name: string) => () => button(page, name).click();
/**
 * Has no `.last()`, so filling it or reading its value throws if two text boxes are visible at
 * once.
 */
const field = (page: Page) => page.getByRole('textbox').filter({ visible: true });
const notice = (page: Page) => page.getByRole('alert').filter({ hasText: FAILURE }).last();

test.slow();
test.use({ options: { scene: { widgets: 1 } } });
// Runs before the test's own body, so a test that needs a job to go on running can still set
// another pace.
test.beforeEach(({ service }) => service.control.paceJobs(0));

test('a request and an answer on the editor screen', async ({ page, service }) => {
  const { control } = service;
  const send = clicking(page, 'Send');
  const keeps = (text: string) => async () => {
    await expect(notice(page)).toBeVisible();
    await expect(field(page)).toHaveValue(text);
  };
  // Set before the page opens, so that the editor's first load already fails. After `heal()`
  // nothing is clicked: the greeting has to come from the client's own new try.
  const heal = control.garble('/change-chat');
  await openSignedIn(page, service);
  await button(page, 'AI editor').click();
  await expect(notice(page)).toBeVisible();
  heal();
  await expect(page.getByText('What would you like to edit?')).toBeVisible();

  await attachFile(page);
  await field(page).fill('Add something');
  // Makes three tries, one per fault, and the text has to be in the field after each. For the 502
  // the helper first allows 600 + 400 ms and then 1,800 + 400 ms for repeats, so the message is
  // checked after the client has given up.
  await underEachFault(control, { requests: '/change-jobs', send, failed: keeps('Add something') });
  await send();
  await page.getByPlaceholder('Answer the question').fill('Average check');
  // The file was attached once, before the three failed tries, so finding it in the newest request
  // shows that no failure dropped it.
  expect(control.requests('/change-jobs').at(-1)?.body).toMatchObject({
    attachments: [{ name: 'a.csv' }],
  });
  await underEachFault(control, { requests: '/answer', send, failed: keeps('Average check') });

  // Takes back the lost reply that the faults on `/answer` have just planned, since this step
  // waits for a reply to reach the page.
  await switchInMidRequest(page, control, {
    requests: '/answer',
    send,
    leave: clicking(page, 'Back'),
  });
  // A count of zero would pass at once if asked too early. It means something here because
  // `switchInMidRequest` resolves only after the reply, one frame and another 100 ms.
  await expect(toast(page).filter({ hasText: 'published' })).toHaveCount(0);
  await switchOrganisation(page, 'Mindal');
  await page.getByRole('tab', { name: 'Dashboards' }).click();
  await button(page, 'AI editor').click();
  await expect(page.getByTestId('editor-completion-card')).toContainText('Average check');
  await expect(field(page)).toHaveValue('');
});

test('unsent text and pins outlast a reload, but a pin goes with its widget', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service, { as: 'marina' });
  await button(page, 'AI editor').click();
  await field(page).fill('Add Average check');
  await button(page, 'Point at a place on the dashboard').click();
  await button(page, 'Tap a place on the dashboard').click({ position: { x: 70, y: 75 } });
  await page.getByTestId('dash-editor-bubble-input').fill('Make it light');

  await page.reload();
  await button(page, 'AI editor').click();
  await expect(field(page)).toHaveValue('Add Average check');
  await expect(page.getByText('Make it light')).toBeVisible();

  await longPress(page.getByTestId('scene-reports').locator('iframe').first());
  await page.getByText('Remove from dashboard').click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^Remove/ })
    .click();
  // Waits until the widget has gone from the dashboard; sent earlier, the request could still
  // carry its pin.
  await expect(button(page, '“Revenue”. Open details')).toHaveCount(0);
  await button(page, 'Send').click();
  // The click doesn't wait for the request, so its body can be read only once the service has
  // counted one.
  await expect.poll(() => service.control.requests('/change-jobs')).toHaveLength(1);
  expect(service.control.requests('/change-jobs')[0]?.body).not.toHaveProperty('anchors');
});

test('a stop, an undo and a rollback', async ({ page, service }) => {
  const { control } = service;
  // Replaces the pace of 0 from `beforeEach`: with a job that ended at once there would be no Stop
  // to press.
  control.paceJobs(Infinity);
  await openSignedIn(page, service, { as: 'marina' });
  await button(page, 'AI editor').click();
  await field(page).fill('Add Average check');
  await button(page, 'Send').click();
  await underEachFault(control, {
    requests: '/cancel',
    send: clicking(page, 'Stop'),
    failed: () => expect(notice(page)).toBeVisible(),
  });

  control.paceJobs(0);
  const rollBack = (first: string, confirm: string) => ({
    requests: '/rollback',
    faults: TRANSPORT_FAULTS,
    // Goes through both buttons on every try, so a failure has to leave the first one ready to be
    // pressed again.
    async send() {
      await button(page, first).click();
      await button(page, confirm).click();
    },
    failed: () => expect(toast(page).last()).toHaveText(FAILURE),
  });
  await underEachFault(control, rollBack('Undo', 'Undo the edit'));
  // The failed stop is no news once its job is done.
  await expect(page.getByTestId('dash-editor-dock-feed').getByRole('alert')).toHaveCount(0);

  const heal = control.garble('/comparison');
  await button(page, 'History').click();
  await button(page, 'View changes').click();
  // The failure has to be on screen before the heal, or the preview might load at the first try
  // and offer no Retry.
  await page.getByText('Could not load the widget preview.').waitFor();
  heal();
  await button(page, 'Retry').click();
  await expect(page.getByTestId('revision-after').locator('iframe')).toBeVisible();
  await underEachFault(control, rollBack('Restore the whole dashboard', 'Roll back'));
});

test('a new dashboard, and a widget from its library', async ({ page, service }) => {
  const { control } = service;
  const failed = () => expect(toast(page).last()).toHaveText(FAILURE);
  await openSignedIn(page, service);
  await buttons(page, 'Choose dashboard').first().click();
  await page.getByText('New dashboard').first().click();
  await page.getByText('Build with AI from scratch').click();
  await button(page, 'Select all').click();
  await button(page, 'Continue').click();
  await field(page).fill('Morning sales review');
  await button(page, 'Send').click();
  const create = clicking(page, 'Create dashboard');
  // The `$` keeps the faults to the request that creates a dashboard; a longer path, such as one
  // that goes on with an id, doesn't match.
  await underEachFault(control, { requests: /POST .*dashboards$/, send: create, failed });
  // Spoils one reply, so the dashboard is created but the first request to its editor fails. The
  // text typed before the dashboard existed then has to turn up in the new editor's field.
  control.garble('/change-jobs', undefined, 1);
  const heal = control.garble('/widget-catalog');
  await create();
  await expect(page.getByPlaceholder('What would you like to add?')).toHaveValue(
    'Morning sales review',
  );

  await button(page, 'Open widget library').click();
  await button(page, /Retry/).waitFor();
  heal();
  await button(page, /Retry/).click();
  await buttons(page, /^Revenue Day/)
    .first()
    .click();
  await underEachFault(control, {
    requests: '/copy',
    send: clicking(page, 'Add to dashboard'),
    failed,
  });
  await expect(button(page, 'Add to dashboard')).toBeEnabled();
});

test.describe('the widget editor', () => {
  // Replaces the `options` of the whole file rather than adding to them, so `scene` has to be
  // given again.
  test.use({ options: { staticDir: 'build/gallery', scene: { widgets: 1 } } });

  test('a request', async ({ page, service }) => {
    await openSignedInSection(page, service, 'WidgetEditor');
    await field(page).fill('Call it "Takings"');
    await underEachFault(service.control, {
      requests: '/edit-job',
      send: clicking(page, 'Send'),
      async failed() {
        await expect(notice(page)).toBeVisible();
        await expect(field(page)).toHaveValue('Call it "Takings"');
      },
    });
    // The fourth send, after three failed ones, and the one whose reply is lost: the change has to
    // show as applied all the same.
    await button(page, 'Send').click();
    await expect(page.getByText('Change applied · v2')).toBeVisible();
  });
});
