/*
 * Takes a widget that has several designs on offer through comparing, choosing, rebuilding and
 * restoring. Before each test the designs are offered first and the app is opened after, so that
 * they are there when it loads. The tests then steer the service through its control: they refuse
 * requests, hold jobs back and read what was sent.
 */
import type { Page } from '@playwright/test';
import { button, buttons } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { offerDesigns } from '../support/dashboardScreen.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { fingerOn } from '../support/touch.ts';

const card = (page: Page) => button(page, '“Revenue”. Open details');

test.use({ options: { scene: { widgets: 1 } } });
test.beforeEach(async ({ page, service }) => {
  offerDesigns(service.control);
  await openSignedIn(page, service);
});

test('designs are compared and one is chosen, although every request fails once', async ({
  page,
  service: { control },
}) => {
  control.refuse(/variants$/, {}, 1);
  control.refuse('/select', {}, 1);
  await button(page, 'Choose a design').click();
  // Given no count, this refusal lasts until the returned function is called. All three options
  // can thus fail to show before rendering is let through again.
  const healRenders = control.refuse('/render');
  await page.getByText('Couldn’t load the options').click();
  await expect(page.getByText('Couldn’t show this option')).toHaveCount(3);
  healRenders();

  const finger = await fingerOn(page.getByTestId('variant-carousel'));
  // Dragging to the left brings the second option into view, so its Retry button is the one at
  // index 1.
  await finger.moveBy(-195, 'x');
  await finger.lift();
  await buttons(page, 'Retry').nth(1).click();
  await page.getByRole('button', { name: /Option 2 of 3/ }).click();
  await expect(page.getByText('Why the art director recommends this option')).toBeVisible();

  await page
    .getByTestId('variant-carousel')
    .getByRole('button', { name: /Open details/ })
    .click();
  await button(page, 'Close “Revenue” details').click();

  await button(page, 'Choose').click();
  await expect(page.getByText('An unexpected error occurred')).toBeVisible();
  // The feed shows the chosen design without waiting for its own reload.
  control.silence('/widgets?');
  await button(page, 'Choose').dblclick();
  await expect(page.getByText('Choose a design')).toHaveCount(0);
  const chosen = card(page).locator('iframe').last().contentFrame();
  await expect(chosen.locator('[data-pelmora-background="porcelain-02"]')).toBeVisible();
  // One request was refused and one went through, so the double click sent a single choice.
  expect(control.requests('/select')).toHaveLength(2);
});

test('the designs after this one are reached by quick presses in one place', async ({ page }) => {
  await button(page, 'Choose a design').click();
  await expect(page.getByRole('button', { name: /Option 1 of 3/ })).toBeVisible();
  const box = await page.getByTestId('variant-carousel').boundingBox();
  // The numbers name the option that each press should reach; the place pressed is the same both
  // times, near the right edge and half-way down. The box is measured once, before the first
  // press.
  for (const _ of [2, 3]) {
    await page.touchscreen.tap(box!.width - 8, box!.y + box!.height / 2);
    await page.waitForTimeout(600);
  }
  await expect(page.getByRole('button', { name: /Option 3 of 3/ })).toBeVisible();
});

test('a wish picks its scope, and survives a busy dashboard', async ({
  page,
  service: { control },
}) => {
  // The job added below stays unfinished until it is stepped on by hand, so the first attempt to
  // send the wish meets a busy dashboard.
  control.paceJobs(Infinity);
  const other = { prompt: 'Add Reviews', period_type: 'day' };
  await control.callAs(
    control.user.id,
    'POST',
    '/orgs/mindal/dashboards/network/change-jobs',
    other,
  );
  await button(page, 'Choose a design').click();
  await button(page, 'Next option').click();
  await button(page, 'Edit').click();
  // Nothing has been written yet, and the button waits for a wish.
  await expect(button(page, 'Rebuild all options')).toBeDisabled();
  await page.getByRole('textbox').fill(' шрифт крупнее ');
  await button(page, 'Approve and edit').click();
  await expect(page.getByText('The dashboard is busy with another task.')).toBeVisible();

  // Once the other job has moved on, the wish is sent without being typed again, which shows that
  // the refusal did not clear the field.
  control.stepJobs('change', 10);
  await page.getByRole('radio', { name: /The whole card/ }).click();
  // The wait is set up before the press, as a request sent earlier than the wait would be missed.
  const sent = page.waitForRequest('**/change-jobs');
  await button(page, 'Rebuild all options').click();
  // The spaces typed around the wish are gone, and the sentence put before it names the card and
  // says that the whole of it is to be built again.
  expect((await sent).postDataJSON()).toEqual({
    prompt: 'Card “Revenue”: none of the options work, build it again. шрифт крупнее',
    period_type: 'day',
  });
  await expect(page.getByTestId('variant-carousel')).toHaveCount(0);
});

test('after a redraw the design from before it can be restored', async ({ page, service }) => {
  // This replaces the offer made before the test, and the reload lets the page, which is already
  // open, pick it up.
  offerDesigns(service.control, 'edit');
  await page.reload();
  await button(page, 'Choose a design').click();
  const description = page.getByRole('button', { name: /Before the change/ });
  await description.press('Enter');
  await expect(description).toHaveAttribute('aria-expanded', 'true');
  // Whoever unfolded it by keyboard can go on from there.
  await expect(description).toBeFocused();
  await button(page, 'Restore').click();
  await expect(card(page)).toBeVisible();
});
