/*
 * Runs the gallery's WidgetLibrary section through adding, removing and previewing a widget, and
 * through choosing a variant. Every test starts from the same freshly opened section. The feed
 * behind the sheet and the badge on the tile are checked in turn, since both have to follow an
 * addition or a removal.
 */
import { button, buttons } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedInSection } from '../support/gallerySession.ts';

test.use({ options: { staticDir: 'build/gallery' } });
test.beforeEach(({ page, service }) => openSignedInSection(page, service, 'WidgetLibrary'));

test('a widget is added and taken back, although every request fails once', async ({
  page,
  service: { control },
}) => {
  const feed = page.getByTestId('feed');
  const tile = page.getByRole('button', { name: /^Average check/ });
  // Each refusal is good for one request. The catalogue, the copy and the removal therefore fail
  // on the first try and pass on the second, which is why each action below is done twice.
  control.refuse('/widget-catalog', {}, 1);
  control.refuse('/copy', {}, 1);
  control.refuse('DELETE', {}, 1);
  await button(page, 'Library').click();
  await button(page, 'Retry').click();
  await page.getByText('System', { exact: true }).click();
  await page.getByPlaceholder('Search widgets…').fill('average');
  await tile.click();
  await button(page, 'Add to dashboard').click();
  await expect(page.getByText('An unexpected error occurred')).toBeVisible();
  // The slow answer leaves the first click's request under way when the second click of the pair
  // lands. Two requests in all are the refused one and one from the double click; a third would
  // mean that both clicks were sent.
  control.slow('/copy', 300);
  await button(page, 'Add to dashboard').dblclick();
  await expect(feed).toContainText('Average check');
  expect(control.requests('/copy')).toHaveLength(2);

  await button(page, 'Library').click();
  await expect(tile).toContainText('On the dashboard');
  await tile.click();
  await button(page, 'Remove from dashboard').click();
  await expect(page.getByText('An unexpected error occurred')).toBeVisible();
  await button(page, 'Remove from dashboard').click();
  await expect(feed).not.toContainText('Average check');

  // A removal from outside the sheet takes the badge off too.
  await tile.click();
  await button(page, 'Add to dashboard').click();
  await button(page, 'Undo Average check').click();
  await expect(feed).not.toContainText('Average check');
  await button(page, 'Library').click();
  await expect(tile).not.toContainText('On the dashboard');
});

test('a live preview opens in full, and the list is where it was on return', async ({ page }) => {
  const list = page.getByTestId('library-list');
  const offset = () => list.evaluate((element) => element.scrollTop);
  await button(page, 'Library').click();
  const tile = buttons(page, 'Average check').first();
  // A tap that comes before the sheet is at rest would scroll the list itself.
  await tile.click({ trial: true });
  await tile.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  const before = await offset();
  // A list near its top would pass the last check even if its place had been lost, so the test
  // insists on a real distance first.
  expect(before).toBeGreaterThan(500);
  await tile.click();
  await button(page, 'Open “Average check” in full').click();
  await expect(page.locator('iframe').last().contentFrame().getByText('By location')).toBeVisible();
  // The first step back leaves the full view, the second leaves the widget's preview for the list.
  await button(page, 'Back').click();
  await button(page, 'Back').click();
  await expect.poll(offset).toBe(before);
});

test('the variants sheet shows a detail over itself, then takes the choice', async ({ page }) => {
  await button(page, 'Variants').click();
  await button(page, 'Option 3').click();
  await page.getByRole('button', { name: /Open details/ }).click();
  await expect(page.getByRole('button', { name: /^Close “/ })).toBeFocused();
  // Escape has to close only the detail: the sheet below must still be there for its Choose button
  // to be pressed.
  await page.keyboard.press('Escape');
  await button(page, 'Choose').click();
  await expect(button(page, 'Variants')).toHaveCount(0);
});
