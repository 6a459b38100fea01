/*
 * Exercises the feed and the report schedules of the Pulse tab against a running service. The
 * online schedule tests go through `openSchedules`, and those that create a report continue with
 * `startReport`, which stops short of building it. Faults, routes and waits for requests are set
 * up before the press that meets them, or they would come too late. The scene starts with three
 * schedules, so the totals tell whether a retry made a duplicate or a deletion left something
 * behind. The offline test uses its own fixture and a separate export.
 */
import type { Page } from '@playwright/test';
import { notificationFeed } from '../service/groups/assistant/notificationFeed.ts';
import type { RunningService } from '../service/start.ts';
import { closeSheets } from './faults/faults.ts';
import { button } from './support/buttons.ts';
import { choosePicture } from './support/choosePicture.ts';
import { expect, test } from './support/client.ts';
import { openOfflineDemo, test as offline } from './support/offlineDemo.ts';
import { openSignedIn, type Visit } from './support/signedIn.ts';

test.use({ options: { scene: { widgets: 1 } } });

/**
 * Leaves the page on the list of schedules. Pass `visit` to sign in as somebody else.
 */
async function openSchedules(page: Page, service: RunningService, visit?: Visit) {
  await openSignedIn(page, service, visit);
  await page.getByRole('tab', { name: /Pulse/ }).click();
  await page.getByText('Schedule', { exact: true }).click();
}

/**
 * Expects the schedule list to be open and leaves a filled form that is ready to build. On the way
 * it checks that a name alone is not enough: the button stays disabled until the report has a
 * subject.
 */
async function startReport(page: Page, name: string) {
  await button(page, 'Create').click();
  await button(page, /Scheduled report/).click();
  await page.getByRole('textbox', { name: 'Name' }).fill(name);
  await expect(button(page, 'Build report')).toBeDisabled();
  await page
    .getByRole('textbox', { name: 'What should the report cover?' })
    .fill('Revenue and guests');
}

test('a long feed mounts the rows near the view', async ({ page, service }) => {
  const feed = service.control.stateOf(notificationFeed);
  // Counts down so that Notice 1 is delivered last and stands at the top of the feed, with Notice
  // 100 far below.
  for (let number = 100; number >= 1; number -= 1) {
    const text = { title: `Notice ${number}`, body: 'Its text' };
    feed.deliver('mindal', { kind: 'news', texts: { ru: text, en: text } });
  }
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: /Pulse/ }).click();
  const list = page.getByTestId('pulse-feed');
  // Notice 20 only has to be mounted, as it may lie below the visible part; Notice 100 must not be
  // in the document at all.
  await list.getByText('Notice 20').waitFor({ state: 'attached' });
  await expect(list.getByText('Notice 100')).not.toBeAttached();

  // Rows mounted on the way can change the height of the list, so one jump to the bottom may fall
  // short. The jump is repeated until the last heading is in view.
  await expect(async () => {
    await list.evaluate((view) => void (view.scrollTop = view.scrollHeight));
    await expect(list.getByText('Last 7 days')).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [0] });
  await expect(list.getByText('Notice 100')).toBeVisible();
  // The match is exact because 'Notice 1' is also the beginning of 'Notice 10' and 'Notice 100'.
  await expect(list.getByText('Notice 1', { exact: true })).not.toBeAttached();
  await list.evaluate((view) => void (view.scrollTop = 0));
  await expect(list.getByText('Notice 1', { exact: true })).toBeInViewport();
});

test('what arrives shows while the page stays in front, although no push announces it', async ({
  page,
  service,
}) => {
  // The clock is replaced before the page loads, so that the timers the page sets are under the
  // test's control.
  await page.clock.install();
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: /Pulse/ }).click();
  // Waits for the first load of the feed. Otherwise the new notice could arrive with it, and the
  // test would pass without any refresh.
  await expect(button(page, /^The week in numbers/)).toBeVisible();
  const text = { title: 'Just in', body: 'Its text' };
  service.control
    .stateOf(notificationFeed)
    .deliver('mindal', { kind: 'news', texts: { ru: text, en: text } });
  // Jumps just over a minute ahead, which fires the page's due timers without a real wait.
  await page.clock.fastForward(61_000);
  await expect(page.getByText('Just in')).toBeVisible();
});

test('builds a report after a failed attempt, then pauses and deletes its schedule', async ({
  page,
  service,
}) => {
  service.control.paceJobs(0);
  // Only the next preview job fails, so the first build shows the error and Retry gets a report.
  service.control.failNextJob('report-preview', 'REPORT_FAILED');
  await openSchedules(page, service);
  await startReport(page, 'Guests');
  await page.getByText('Landscape', { exact: true }).last().click();
  await button(page, 'Build report').click();
  await expect(page.getByText('Could not build report')).toBeVisible();
  await button(page, 'Retry').click();
  await button(page, 'View report').click();
  const report = page.getByTestId('schedule-report-overlay');
  await expect(report.getByText('Guests').first()).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(report).toBeHidden();
  await button(page, 'Close').click();
  await expect(page.getByText('First version is ready')).toBeHidden();
  // The retry made no second schedule.
  await expect(page.getByText('4 schedules')).toBeVisible();

  await button(page, 'Edit: Guests').click();
  await expect(button(page, 'Save changes')).toBeDisabled();
  await page.getByRole('switch', { name: 'Schedule active' }).click();
  // Listening starts before the press, so the request cannot slip by.
  const patch = page.waitForRequest((request) => request.method() === 'PATCH');
  await button(page, 'Save changes').click();
  // The comparison is exact: the PATCH may carry nothing but the changed field, or saving would
  // overwrite settings that the user did not touch.
  expect((await patch).postDataJSON()).toEqual({ active: false });
  await expect(page.getByText('Settings for future reports')).toBeHidden();
  await expect(button(page, 'Edit: Guests')).toContainText('Paused');

  await button(page, 'Edit: Guests').click();
  await button(page, 'Delete schedule').click();
  await button(page, 'Remove').click();
  await expect(page.getByText('3 schedules')).toBeVisible();
  await expect(page.getByText('Settings for future reports')).toBeHidden();
  // Deleting the schedule must not take its finished report out of the feed.
  await page.getByText('Feed', { exact: true }).click();
  await expect(button(page, /^Guests\. Landscape · 5 slides/)).toBeVisible();
});

test('settings saved from a report show in the form that it was opened from', async ({
  page,
  service,
}) => {
  await openSchedules(page, service);
  await button(page, 'Edit: The week in numbers').click();
  await button(page, 'Edit with AI').click();
  await button(page, 'Settings').click();
  // A locator is evaluated anew at each use. It finds one switch in the form below and, while the
  // settings are open, a second one above it; `last()` is the upper one.
  const active = page.getByRole('switch', { name: 'Schedule active' });
  // The settings load their schedule first.
  await expect(active).toHaveCount(2);
  await active.last().click();
  await button(page, 'Save changes').last().click();
  await expect(active).toHaveCount(1);
  // Out of the editor, then out of the report.
  await expect(async () => {
    await page.keyboard.press('Escape');
    await expect(page.getByTestId('schedule-report-overlay')).toBeHidden({ timeout: 2000 });
  }).toPass({ intervals: [0] });
  // The form below has to take over the saved value as its own starting point. Were it treated as
  // an edit, Save changes would be enabled.
  await expect(active).not.toBeChecked();
  await expect(button(page, 'Save changes')).toBeDisabled();
});

test('keeps a form that never reached the service, and deletes a schedule whose first version failed', async ({
  page,
  service,
}) => {
  service.control.paceJobs(0);
  service.control.failNextJob('report-preview', 'REPORT_FAILED');
  await openSchedules(page, service);
  await startReport(page, 'Doomed');
  // The cut request never becomes a job, so the failure ordered above is still waiting when the
  // form is sent again. The first error is thus a lost connection, the second a failed job.
  const reconnect = service.control.cut('/report-schedule-previews');
  await button(page, 'Build report').click();
  await expect(page.getByText('Could not build report')).toBeVisible();
  await button(page, 'Close').click();
  await button(page, 'Keep editing').click();
  await button(page, 'Back').click();
  await expect(page.getByRole('textbox', { name: 'Name' })).toHaveValue('Doomed');

  reconnect();
  await button(page, 'Build report').click();
  await expect(page.getByText('Could not build report')).toBeVisible();
  // This time the service did receive the form, so closing leaves a schedule in the list, which
  // can be opened and deleted although it has no report.
  await button(page, 'Close').click();
  await button(page, 'Edit: Doomed').click();
  await button(page, 'Delete schedule').click();
  await button(page, 'Remove').click();
  await expect(page.getByText('Could not build report')).toBeHidden();
  await expect(page.getByText('3 schedules')).toBeVisible();
});

test('asks before closing a changed form, and saves its photo and custom theme', async ({
  page,
  service,
}) => {
  service.control.paceJobs(0);
  await openSchedules(page, service);
  await startReport(page, 'Branded');
  await button(page, 'Close').click();
  await button(page, 'Keep editing').click();

  await button(page, 'Schedule icon').click();
  await page.getByText('Photo', { exact: true }).click();
  // Choosing Photo without a picture is not a complete choice, so it cannot be confirmed yet.
  await expect(button(page, 'Done')).toBeDisabled();
  await choosePicture(page, () => button(page, /Upload photo/).click());
  await expect(page.getByTestId('avatar-crop')).toBeVisible();
  // The first Done accepts the crop, the second closes the icon picker underneath.
  await button(page, 'Done').click();
  await expect(page.getByTestId('avatar-crop')).toBeHidden();
  await button(page, 'Done').click();

  await page.getByTestId('report-theme-custom').click();
  await choosePicture(page, () => button(page, /Upload logo/).click());
  await button(page, 'Build theme').click();
  await button(page, 'Use this theme').click();
  await expect(page.getByTestId('report-theme-custom')).toBeChecked();

  // The ending of the address matters: building a preview posts to '/report-schedule-previews',
  // which must not be taken for the creation of a schedule.
  const created = page.waitForRequest(
    (request) => request.method() === 'POST' && request.url().endsWith('/report-schedules'),
  );
  // Saves by way of the question on closing, without building a report first.
  await button(page, 'Close').click();
  await button(page, 'Save changes').click();
  const body = (await created).postDataJSON();
  // The photo takes the place of the icon, and the custom theme is named by its id. A preset sent
  // beside it would leave two themes in one request.
  expect(body).toMatchObject({
    theme_id: expect.any(String),
    avatar: { icon: null, image_base64: expect.stringMatching(/^\/9j\//) },
  });
  expect(body).not.toHaveProperty('theme_preset');
  await expect(button(page, 'Edit: Branded')).toBeVisible();
});

test('opens a schedule whose first preview is gone, and drops a recipient who lost access', async ({
  page,
  service,
}) => {
  // Passes the request on and changes one field of the real reply: the first schedule now points
  // to a preview that the service does not know. Its form must open all the same.
  await page.route('**/report-schedules', async (route) => {
    const reply = await (await route.fetch()).json();
    reply.data[0].initial_preview_id = 'gone';
    await route.fulfill({ json: reply });
  });
  // Leaves one eligible person, so daniyar, who is already a recipient, counts as having lost
  // access.
  await page.route('**/eligible-recipients', (route) =>
    route.fulfill({ json: { status: 'OK', data: ['aigerim'] } }),
  );
  await openSchedules(page, service);
  await button(page, 'Edit: Yesterday in numbers').click();
  await button(page, 'Change recipients').click();
  const daniyar = page.getByRole('checkbox', { name: /daniyar/i });
  await expect(daniyar).toContainText('No access');
  // He can be taken off the list, but not put back: once unticked, the box is disabled.
  await daniyar.click();
  await expect(daniyar).toBeDisabled();
  await button(page, 'Done').click();
  await button(page, 'Save changes').click();
  await expect(page.getByText('Schedule saved').last()).toBeVisible();
});

test('leaves a report’s editor for the report, and that for the schedule below', async ({
  page,
  service,
}) => {
  await openSchedules(page, service);
  await button(page, 'Edit: The week in numbers').click();
  await button(page, 'Edit with AI').click();
  await page.getByPlaceholder('What should change in the report?').fill('Half a thought');
  await page.keyboard.press('Escape');
  // A trial click checks that the button is visible, enabled and not covered, without pressing it.
  // It shows that Escape closed the editor alone and left the report on top; the one below does
  // the same for the schedule.
  await button(page, 'Open slide 1 of 5').click({ trial: true });
  await page.keyboard.press('Escape');
  await button(page, 'Edit with AI').click({ trial: true });
});

test('shows a reader the schedules, but no way to change them', async ({ page, service }) => {
  await openSchedules(page, service, { as: 'sofia' });
  await expect(button(page, 'Edit: The week in numbers')).toBeDisabled();
  await expect(button(page, 'Create')).toBeHidden();
});

offline.describe('offline', () => {
  // Replaces the served export for this block only; the tests above keep the options set at the
  // top.
  offline.use({ options: { staticDir: 'build/offline' } });

  offline('the demo opens its entries and keeps a new schedule', async ({ page, service }) => {
    await openOfflineDemo(page, service);
    await page.getByRole('tab', { name: /Pulse/ }).click();
    // Opening one of the four unread entries has to remove exactly one dot.
    await expect(page.getByTestId('unread-dot')).toHaveCount(4);
    await button(page, /^Morning review/).click();
    await button(page, 'Close').click();
    await expect(page.getByTestId('unread-dot')).toHaveCount(3);

    await page.getByText('Schedule', { exact: true }).click();
    await expect(button(page, 'Edit: Network summary')).toContainText('+ 22 more');
    await button(page, 'Edit: Network summary').click();
    await button(page, /^Locations/).click();
    await expect(page.getByRole('checkbox', { name: 'All locations' })).toBeChecked();
    // The form and its list of locations are still open and would cover the Create button.
    await closeSheets(page);
    await startReport(page, 'Mine');
    await button(page, 'Build report').click();
    await expect(page.getByText('7 schedules')).toBeVisible();
  });
});
