/*
 * Opens a widget's detail from its card, then checks how it closes, where the focus goes and what
 * becomes of the feed's frames. The first group runs the signed-in app; the second runs the
 * gallery build, where a finger on the screen's edge drags the detail away. In every test the
 * focused close button is the sign that the detail is open, and the steps after it rely on that.
 */
import { button } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedInSection } from '../support/gallerySession.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { fingerOn } from '../support/touch.ts';

test.describe('over the feed', () => {
  test.use({ options: { scene: { widgets: 2 } } });

  test('a widget opens in full and closes, offline too, without reloading the feed', async ({
    page,
    service,
  }) => {
    await openSignedIn(page, service);
    const card = button(page, '“Revenue”. Open details');
    await expect(page.getByRole('button', { name: /Open details/ })).toHaveCount(2);
    // The page's main frame comes first, so the slice keeps the frames under it. The detail's own
    // frame is made later and is not in this list, so its load is not counted.
    const feedPages = page.frames().slice(1);
    let reloads = 0;
    page.on('framenavigated', (frame) => (reloads += Number(feedPages.includes(frame))));
    const detail = page.getByTestId('widget-detail');
    const close = button(page, 'Close “Revenue” details');

    await card.tap();
    await expect(close).toBeFocused();
    await expect(detail.frameLocator('iframe').getByText('By location')).toBeVisible();
    await close.tap();
    await expect(detail).toHaveCount(0);
    await expect(card).toBeFocused();

    service.control.cut('/api/');
    await card.dblclick();
    await expect(close).toBeFocused();
    await page.goBack();
    await expect(detail).toHaveCount(0);

    // A frame taken out of the page fires no navigation, so detached frames are added to the
    // count. Zero means the feed's frames neither loaded again nor were replaced.
    expect(reloads + feedPages.filter((frame) => frame.isDetached()).length).toBe(0);
    // The tab bar takes touches again.
    await page.getByRole('tab', { name: 'Profile' }).tap();
  });

  test('an open detail follows an edit, and closes when its widget is removed', async ({
    page,
    service,
  }) => {
    service.control.paceJobs(0);
    await openSignedIn(page, service, { as: 'marina' });
    await button(page, '“Revenue”. Open details').tap();
    await expect(button(page, 'Close “Revenue” details')).toBeFocused();
    const detail = page.getByTestId('widget-detail');
    async function ask(prompt: string) {
      await detail.getByRole('textbox').fill(prompt);
      await detail.getByRole('button', { name: 'Send' }).click();
    }

    await detail.getByRole('button', { name: 'AI editor' }).tap();
    await ask('Rename Revenue to "Takings"');
    await expect(detail.locator('iframe').last().contentFrame().getByText('Takings')).toBeVisible();
    await ask('Remove Takings');
    await expect(detail).toHaveCount(0);
  });
});

test.describe('as a zoom', () => {
  test.use({ options: { staticDir: 'build/gallery' } });

  test('a short swipe from the edge springs back, a long one closes', async ({ page, service }) => {
    await openSignedInSection(page, service, 'WidgetZoom');
    await button(page, '“Revenue”. Open details').tap();
    await expect(button(page, 'Close “Revenue” details')).toBeFocused();
    const edge = page.getByTestId('widget-zoom-edge');
    // Without a box this gives NaN, which fits neither poll below, so the polls go on waiting.
    const left = async () => Math.round((await edge.boundingBox())?.x ?? NaN);

    const unsure = await fingerOn(edge);
    await unsure.moveBy(24, 'x');
    await unsure.moveBy(24, 'x');
    // The finger is still down here, 48 along in two moves, so this proves that the page follows
    // it before the lift lets it spring back.
    await expect.poll(left).toBeGreaterThan(0);
    await unsure.lift();
    await expect.poll(left).toBe(0);

    const sure = await fingerOn(edge);
    await sure.moveBy(160, 'x');
    await sure.lift();
    await expect(page.getByTestId('widget-zoom')).toHaveCount(0);
  });
});
