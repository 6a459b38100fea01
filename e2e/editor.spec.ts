/*
 * Drives the dashboard's AI editor as a person would, while the test's service control decides how
 * fast jobs run and which requests fail. Before each test Marina is signed in and the editor is
 * open, so a test starts at the composer. Most results are read from the names of cards, since a
 * renamed or added widget shows up as a card with another name. Pace matters throughout: a pace of
 * 0 lets jobs finish, and Infinity keeps them unfinished until a test changes the pace or steps
 * them.
 */
import type { Page } from '@playwright/test';
import { button } from './support/buttons.ts';
import { expect, test } from './support/client.ts';
import { openSignedIn } from './support/signedIn.ts';

const card = (page: Page, title: string) => button(page, `“${title}”. Open details`);
const status = (page: Page, kind: string) => page.getByTestId(`dash-editor-status-${kind}`);

/**
 * The locator is strict, so exactly one textbox may be on the page when this runs. With a pin's
 * bubble open there could be another.
 */
async function send(page: Page, text: string) {
  await page.getByRole('textbox').fill(text);
  await button(page, 'Send').click();
}

// Triples the timeout of the tests here, which wait for several jobs, frames and reloads.
test.slow();
test.use({ options: { scene: { widgets: 1 } } });
test.beforeEach(async ({ page, service }) => {
  // A test that needs to see an unfinished job sets another pace before it sends its request.
  service.control.paceJobs(0);
  await openSignedIn(page, service, { as: 'marina' });
  await button(page, 'AI editor').click();
});

test('two pins and a request change the feed, and the change is undone', async ({
  page,
  service: { control },
}) => {
  const pick = button(page, 'Point at a place on the dashboard');
  await pick.click();
  await button(page, 'Tap a place on the dashboard').click({ position: { x: 70, y: 75 } });
  await page.getByTestId('dash-editor-bubble-input').fill('Make it light');
  // Escape puts the bubble away but keeps its text: the request below must still carry this
  // comment.
  await page.keyboard.press('Escape');

  await card(page, 'Revenue').click({ position: { x: 200, y: 200 } });
  const detail = page.getByTestId('widget-detail').frameLocator('iframe');
  await expect(detail.getByText('By location')).toBeVisible();
  // The frame claims that something was picked before anybody has pointed at it. This must not
  // make a pin: an additional anchor would fail the comparison of the request below, because
  // toMatchObject compares the length of arrays too.
  await detail
    .locator('body')
    .evaluate(() => window.parent.postMessage('{"type":"pelmora-cm-picked"}', '*'));
  await pick.click();
  await detail.locator('[data-pelmora-cm-catch]').click({ position: { x: 60, y: 30 } });
  // Markup and quotes are typed on purpose. If the label took them for HTML, the tags would
  // disappear from its text and the next check would fail.
  await page.getByTestId('dash-editor-bubble-input').fill('<b>Call it</b> "Takings"');
  await page.getByTestId('dash-editor-bubble-done').click();
  await expect(detail.locator('[data-pelmora-cm-label]')).toHaveText('<b>Call it</b> "Takings"');
  // The request is typed while the detail is still open, so that closing it puts the text at risk
  // as well as the second pin.
  await page.getByRole('textbox').fill('Add Average check');
  await button(page, 'Close “Revenue” details').click();
  await expect(page.getByTestId('widget-detail')).toHaveCount(0);

  // Nothing typed is lost with the detail, with a look at another period, or with a request that fails.
  await button(page, 'Week').click();
  // A pin belongs to the period it was set in: under Week the first one is gone, and back under
  // Day the pins must return.
  await expect(button(page, 'Comment 1')).toHaveCount(0);
  await button(page, 'Day').click();
  await expect(button(page, 'Comment 2 inside the “Revenue” widget')).toBeVisible();
  // One request for a job is answered with 502. The next Send has to succeed with the same text
  // and pins, though nothing is typed again.
  control.gateway('/change-jobs', 502, 1);
  await button(page, 'Send').click();
  await expect(page.getByRole('alert').filter({ hasText: 'An unexpected error' })).toBeVisible();
  // Held back before the double click, or the job could be over before "working…" is seen.
  control.paceJobs(Infinity);
  await button(page, 'Send').dblclick();
  await expect(page.getByText('working…')).toBeVisible();
  // The latest request is the one sent after the failure. It must hold both pins in order: number
  // 1 on the feed, labelled with something that contains a digit, and number 2 on the text
  // "Revenue" inside the opened sheet.
  expect(control.requests('/change-jobs').at(-1)?.body).toMatchObject({
    prompt: 'Add Average check',
    anchors: [
      {
        number: 1,
        surface: 'feed',
        comment: 'Make it light',
        target_label: expect.stringMatching(/\d/),
      },
      { number: 2, surface: 'sheet', target_kind: 'text', target_label: 'Revenue' },
    ],
  });

  // Letting the job go applies both wishes at once: the pin renames Revenue to Takings, and the
  // prompt adds Average check. The single undo below has to take back both.
  control.paceJobs(0);
  await expect(card(page, 'Takings')).toBeVisible();
  // Attached rather than visible, as a new card needn't be within sight.
  await expect(card(page, 'Average check')).toBeAttached();
  await button(page, 'Undo').click();
  await button(page, 'Undo the edit').click();
  await expect(card(page, 'Revenue')).toBeVisible();
  await expect(card(page, 'Average check')).toHaveCount(0);
});

test('in an opened widget the result of a request covers none of its rows', async ({ page }) => {
  await card(page, 'Revenue').click({ position: { x: 200, y: 200 } });
  const detail = page.getByTestId('widget-detail').frameLocator('iframe');
  await expect(detail.getByText('By location')).toBeVisible();
  await send(page, 'Call it "Takings"');
  const result = page.getByTestId('widget-detail').getByTestId('dash-editor-status-done');
  await expect(result).toBeVisible();
  // Waits for the frame to carry the new title, so that the measuring below is of the changed
  // widget and not of the one before it.
  await expect(page.getByTestId('widget-detail').locator('iframe[title="Takings"]')).toHaveCount(1);
  // The frame may still be growing, so scrolling and measuring are repeated together until they
  // agree. Both boxes are relative to the main window, even for the element inside the frame. With
  // a last row at 500 that is 40 high, the dock has to start below 540.
  await expect(async () => {
    await detail.locator('body').evaluate(() => window.scrollTo(0, document.body.scrollHeight));
    const last = await detail.locator('.widget-details-inner > :last-child').boundingBox();
    const dock = await result.boundingBox();
    expect((last?.y ?? 0) + (last?.height ?? 0)).toBeLessThan(dock?.y ?? 0);
  }).toPass();
});

test('a pin set by keyboard is about the whole widget', async ({ page, service: { control } }) => {
  await button(page, 'Point at a place on the dashboard').click();
  // Enter gives no position to point at, so the pin lands in the middle of the width, at fx 0.5,
  // and its target is the widget rather than a text in it.
  await button(page, 'Tap a place on the dashboard').press('Enter');
  await page.getByTestId('dash-editor-bubble-input').fill('Make it light');
  await page.keyboard.press('Escape');
  await button(page, 'Send').click();
  // The click returns before the request has reached the service, so its body is read after the
  // poll has seen it.
  await expect.poll(() => control.requests('/change-jobs')).toHaveLength(1);
  expect(control.requests('/change-jobs')[0]?.body).toMatchObject({
    anchors: [{ fx: 0.5, target_kind: 'widget', target_label: '' }],
  });
});

test('a tap on the header puts a pin’s bubble away, and a notice goes with its request', async ({
  page,
  service: { control },
}) => {
  const notice = page.getByRole('alert').filter({ hasText: 'An unexpected error' });
  // Refused without a count, unlike the single failures elsewhere, because both requests below
  // have to fail.
  control.refuse('/change-jobs');
  await send(page, 'Make it light');
  await expect(notice).toBeVisible();
  // Editing the text makes the notice of the earlier request go, while closing and reopening the
  // editor below must drop the notice and still keep the text.
  await page.getByRole('textbox').fill('Make it dark');
  await expect(notice).toHaveCount(0);
  await button(page, 'Send').click();
  await expect(notice).toBeVisible();
  await button(page, 'Close the editor').click();
  await button(page, 'AI editor').click();
  await expect(page.getByRole('textbox')).toHaveValue('Make it dark');
  await expect(notice).toHaveCount(0);

  await button(page, 'Point at a place on the dashboard').click();
  await button(page, 'Tap a place on the dashboard').click({ position: { x: 70, y: 75 } });
  await expect(page.getByTestId('dash-editor-bubble-input')).toBeVisible();
  // Taps a bare point near the top of the window, because the test is about where the finger lands
  // and not about a particular element.
  await page.touchscreen.tap(200, 60);
  await expect(page.getByTestId('dash-editor-bubble-input')).toHaveCount(0);
});

test('a stop and a request that only lose their replies come out right', async ({
  page,
  service: { control },
}) => {
  const composer = page.getByRole('textbox');
  control.paceJobs(Infinity);
  await send(page, 'Add Average check');
  // The service carries out the cancelling but its answer is lost once. The composer must get the
  // text back all the same.
  control.loseReply('/cancel', 1);
  await button(page, 'Stop').click();
  await expect(composer).toHaveValue('Add Average check');

  control.paceJobs(0);
  // The pattern is tied to the method and to the end of the path, so other requests about jobs
  // don't match it. The job does start, but the page isn't told.
  control.loseReply(/^POST .*change-jobs$/);
  // With the chat cut off too, the page can't find out about the job in another way, and so has to
  // show the notice until the line heals.
  control.cut('/change-chat');
  await button(page, 'Send').click();
  const notice = page.getByRole('alert').filter({ hasText: 'Can’t reach the server' });
  await expect(notice).toBeVisible();
  control.heal();
  // The text isn't sent again here: the card has to come from the job whose reply was lost, and
  // then the notice and the text both go.
  await expect(card(page, 'Average check')).toBeAttached();
  await expect(notice).toHaveCount(0);
  await expect(composer).toHaveValue('');
});

test('a job asks back, survives a reload, fails and is retried', async ({
  page,
  service: { control },
}) => {
  await send(page, 'Add something');
  const option = status(page, 'question').getByRole('button').first();
  // Read before the click, since the option's text is also the title of the widget that will be
  // built, and the question goes once it's answered.
  const title = await option.innerText();
  control.paceJobs(Infinity);
  await option.click();
  await expect(status(page, 'thinking')).toBeVisible();
  // Moves the held job on by two steps, far enough for the widget to have a place on the dashboard
  // that shows its progress.
  control.stepJobs('change', 2);

  // The reload wipes what the page knew, so the progress seen afterwards must come from the
  // service.
  await page.reload();
  await expect(
    page.getByRole('progressbar', { name: `Building widget “${title}”` }),
  ).toBeAttached();
  await button(page, 'Choose dashboard').click();
  await expect(page.getByLabel('Building widgets, 0 of 1')).toBeVisible();
  await page.keyboard.press('Escape');
  await button(page, 'AI editor').click();
  // The failure is set up before the pace is released. The other way round, the job could finish
  // well and there would be nothing to retry.
  control.failNextJob('change');
  control.paceJobs(0);
  await button(page, 'Retry').click();
  await expect(card(page, title)).toBeAttached();
});

test('a rollback is refused once another browser has moved the dashboard on', async ({
  page,
  secondPage,
  service,
}) => {
  await send(page, 'Add Average check');
  // This page opens the changes of its own request first, and so holds a view that the second
  // browser is about to make out of date.
  await status(page, 'done').getByRole('button').first().click();
  await button(page, 'View changes').click();
  await expect(page.getByTestId('revision-after').locator('iframe')).toBeVisible();

  await openSignedIn(secondPage, service, { as: 'marina' });
  await button(secondPage, 'AI editor').click();
  await send(secondPage, 'Rename Revenue to "Takings"');
  await expect(card(secondPage, 'Takings')).toBeVisible();

  // The rename came after the changes shown here, so restoring the whole dashboard would wipe it
  // out. It's refused, and adds no version.
  await button(page, 'Restore the whole dashboard').click();
  await button(page, 'Roll back').click();
  await expect(page.getByText('The dashboard has changed meanwhile')).toBeVisible();

  await status(secondPage, 'done').getByRole('button').first().click();
  await button(secondPage, 'View changes').click();
  // The second browser is up to date, so its rollback goes through. Counting from version 1, the
  // two requests made 2 and 3, and this makes 4. Revenue gets its name back, while Average check
  // from the earlier request stays.
  await button(secondPage, 'Restore only this widget').click();
  await button(secondPage, 'Roll back').click();
  await expect(secondPage.getByText('Version 4')).toBeVisible();
  // Looked up within its own dialog, as the changes may have a Close button of their own.
  await secondPage
    .getByRole('dialog', { name: 'Version 4' })
    .getByRole('button', { name: 'Close' })
    .click();
  await expect(secondPage.getByRole('dialog')).toHaveCount(0);
  await expect(card(secondPage, 'Revenue')).toBeVisible();
  await expect(card(secondPage, 'Average check')).toBeAttached();
});

test('a library widget is added, and removed from the dock', async ({ page }) => {
  await button(page, 'Widget library').click();
  await page.getByText('System', { exact: true }).click();
  await page.getByRole('button', { name: /^Average check/ }).click();
  await button(page, 'Add to dashboard').click();
  await expect(card(page, 'Average check')).toBeAttached();
  await button(page, 'Remove').click();
  await expect(card(page, 'Average check')).toHaveCount(0);
});

test('the closed dock below the window can’t shift the screen', async ({ page }) => {
  const dock = page.getByTestId('dash-editor-dock-feed');
  // Waits for the dock to be fully open, so that the fading out below is really a change.
  await expect(dock).toHaveCSS('opacity', '1');
  await page.keyboard.press('Escape');
  await expect(dock).toHaveCSS('opacity', '0');
  // Scrolling to an element moves even ancestors with hidden overflow, which a person couldn't
  // scroll back. Had the screen given way, the dock's top would have come up to 0.
  const top = await dock.evaluate((element) => {
    element.scrollIntoView();
    return element.getBoundingClientRect().top;
  });
  expect(top).toBeGreaterThan(0);
});

test.describe('a dashboard without widgets', () => {
  // Replaces the options set for the whole file. The file's beforeEach still runs, so the editor
  // is being opened here as well.
  test.use({ options: { scene: { widgets: 0 } } });

  test('leads to the composer, and shows that its first ones are being planned', async ({
    page,
    service: { control },
  }) => {
    // While the editor's code loads, any number of taps only opens it.
    await page.getByRole('textbox').waitFor();
    await button(page, 'Build with AI').click();
    await expect(page.getByRole('textbox')).toBeFocused();
    // Held so that the placeholder stays on screen. It's called "New widget" as long as the
    // planned one has no title.
    control.paceJobs(Infinity);
    await send(page, 'Add something');
    await expect(
      page.getByRole('progressbar', { name: 'Building widget “New widget”' }),
    ).toBeVisible();
  });
});
