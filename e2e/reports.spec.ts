/*
 * Drives the reports' stories, editor, schedule and preparation through a real page and a running
 * service. Tests enter through openReport and then work the page with fingers from fingerOn and
 * with buttons found by name, while service.control cuts connections, refuses requests or acts as
 * another user behind the page's back. Where a test skips time, it installs the page's clock
 * before opening the report, so that the timers are the controllable ones from the start.
 */
import type { Page } from '@playwright/test';
import { readFile } from 'node:fs/promises';
import { PDFDocument } from 'pdf-lib';
import { notificationFeed } from '../service/groups/assistant/notificationFeed.ts';
import { sampleDeck } from '../service/groups/assistant/sampleNotifications.ts';
import type { RunningService } from '../service/start.ts';
import { button } from './support/buttons.ts';
import { expect, test } from './support/client.ts';
import { openSignedIn, type Visit } from './support/signedIn.ts';
import { fingerOn } from './support/touch.ts';

test.use({ options: { scene: { widgets: 1 } } });

/**
 * Signs in, as the visit says if one is given, and goes to the notification through the Pulse tab.
 * The title may be on the page more than once, and first() keeps the click from failing on several
 * matches.
 */
async function openReport(page: Page, service: RunningService, title: string, visit?: Visit) {
  await openSignedIn(page, service, visit);
  await page.getByRole('tab', { name: /Pulse/ }).click();
  await page.getByText(title).first().click();
}

test('plays, pauses and swipes a story, and saves its PDF', async ({ page, service }) => {
  await page.clock.install();
  await openReport(page, service, 'Yesterday in numbers');
  const story = page.getByRole('slider');
  const slides = page.frameLocator('[data-testid=story-webview]');
  await expect(slides.getByText('Average check')).toBeVisible();
  await expect(story).toHaveAccessibleName('Slide 1 of 5');

  // The slide's timer starts a moment after it shows; time skipped before that doesn't count.
  await expect(async () => {
    // When the skip comes too early the name stays at slide 1, the inner wait gives up after two
    // seconds and toPass skips another ten.
    await page.clock.fastForward(10_000);
    await expect(story).toHaveAccessibleName('Slide 2 of 5', { timeout: 2000 });
  }).toPass({ timeout: 20_000 });
  await expect(slides.getByText('BUSY TIMES')).toBeVisible();

  // The finger stays down from here to lift. The 20 seconds skipped meanwhile are twice what
  // turned the first slide, so still being on slide 2 proves the pause. The drag of 100 to the
  // left changes nothing by itself either; the slide turns on release.
  const finger = await fingerOn(story);
  await expect(slides.locator('.viewer-paused')).toBeAttached();
  await page.clock.fastForward(20_000);
  await finger.moveBy(-100, 'x');
  await expect(story).toHaveAccessibleName('Slide 2 of 5');
  await finger.lift();
  await expect(story).toHaveAccessibleName('Slide 3 of 5');
  // A tap near the left edge, at x = 40, goes back from slide 3 to 2, and the arrow key then goes
  // forward to 3 again.
  await page.touchscreen.tap(40, 400);
  await expect(story).toHaveAccessibleName('Slide 2 of 5');
  await story.press('ArrowRight');
  await expect(story).toHaveAccessibleName('Slide 3 of 5');

  // The wait starts before the click and is awaited after it; awaiting it here would block the
  // click that causes the download.
  const saved = page.waitForEvent('download');
  await button(page, 'Share PDF').click();
  const pdf = await PDFDocument.load(await readFile(await (await saved).path()));
  // The PDF carries the report's title and one page for each of the five slides.
  expect([pdf.getTitle(), pdf.getPageCount()]).toEqual(['Yesterday in numbers', 5]);

  // This drag names no axis, unlike the slide swipes with 'x', and its release closes the story.
  const down = await fingerOn(story);
  await down.moveBy(160);
  await down.lift();
  await expect(story).toBeHidden();
});

test('edits a deck through a conflict, reorders it and restores the original', async ({
  page,
  service,
}) => {
  const { control } = service;
  control.paceJobs(0);
  await openReport(page, service, 'Yesterday in numbers');
  // A story that has only just appeared may miss the first swipe.
  await expect(async () => {
    // Two moves, 120 in all, make up the swipe that opens the editor, and its Shorter text button
    // is the proof. Each retry lifts the old finger and starts the whole gesture anew.
    const up = await fingerOn(page.getByRole('slider'));
    await up.moveBy(-115);
    await up.moveBy(-5);
    await up.lift();
    await expect(button(page, 'Shorter text')).toBeVisible({ timeout: 5_000 });
  }).toPass();

  // Another phone changes the deck, and this one doesn't hear of it.
  const reconnect = control.cut(/GET .*\/editor$/);
  // The restore is based on revision 1 and produces revision 2 on the service, while the page
  // still believes that revision 1 is current. Its next message is therefore sent against an
  // outdated base and refused as a conflict.
  await control.callAs(
    'aigerim',
    'POST',
    '/orgs/mindal/notifications/daily-report/artifacts/day-deck/editor/restore',
    {
      revision: 1,
      base_revision: 1,
      request_id: 'other',
    },
  );
  const field = page.getByPlaceholder('What should change in the report?');
  await field.fill('Call it "A fine day"');
  // Listening begins before the click so that a quick refusal can't slip past.
  const refused = page.waitForResponse(/editor\/messages$/);
  await button(page, 'Send').click();
  expect(await (await refused).json()).toMatchObject({ code: 'REPORT_EDIT_CONFLICT' });
  await expect(button(page, /unexpected error/)).toBeVisible();
  // The refused text must stay in the field, because the second Send below posts it again without
  // retyping. The field empties once the edit has succeeded.
  await expect(field).toHaveValue('Call it "A fine day"');
  reconnect();
  await expect(page.getByText('v2 · History')).toBeVisible();
  await button(page, 'Send').click();
  await expect(page.getByText('I changed the slide’s headline.')).toBeVisible();
  await expect(field).toHaveValue('');
  const slides = page.frameLocator('[data-testid=story-webview]');
  await expect(slides.getByText('A fine day')).toBeAttached();

  // Holding for 600 ms before moving picks the card up; the same sideways drag without the hold
  // scrolls the carousel, as the swipe further down does. One place to the right takes Summary
  // from 1 of 5 to 2 of 5. The versions add up: 2 is the other phone's restore, 3 the headline, 4
  // this move.
  const card = await fingerOn(page.getByTestId('report-carousel'));
  await card.hold(600);
  await card.moveBy(100, 'x');
  await card.lift();
  await expect(page.getByText('v4 · History')).toBeVisible();
  await expect(page.getByText('2 of 5 · Summary')).toBeVisible();

  await button(page, 'Version history').click();
  await page.getByRole('tab', { name: 'Version 1' }).click();
  await button(page, 'Restore this version').click();
  await button(page, 'Roll back').click();
  await expect(page.getByText('Version restored')).toBeVisible();
  // Version 1 had the original order, so Summary is back in the first place.
  await expect(page.getByText('1 of 5 · Summary')).toBeVisible();
  await expect(page.getByText('All changes')).toBeHidden();

  const swipe = await fingerOn(page.getByTestId('report-carousel'));
  await swipe.moveBy(-80, 'x');
  await swipe.lift();
  await expect(page.getByText('1 of 5 · Summary')).toBeHidden();
  // Opening a card leads to the story at that card's slide, here the third. The headline must be
  // gone from the story's frame too, not just from the editor.
  await button(page, 'Locations').click();
  await expect(page.getByRole('slider')).toHaveAccessibleName('Slide 3 of 5');
  await expect(slides.getByText('A fine day')).not.toBeAttached();
});

test('under reduced motion a story keeps its pace, and a card held at the edge travels to the end', async ({
  page,
  service,
}) => {
  // Set before the report opens, so that the story starts with the preference already in force;
  // the viewer-reduced class shows that it reached the frame.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await openReport(page, service, 'Yesterday in numbers');
  await expect(
    page.frameLocator('[data-testid=story-webview]').locator('.viewer-reduced'),
  ).toBeAttached();
  await button(page, 'Edit with AI').click();
  // A timer that honoured the setting would have raced to the last slide.
  await expect(page.getByText(/^[1-4] of 5 · /)).toBeVisible();

  const carousel = page.getByTestId('report-carousel');
  const card = await fingerOn(carousel);
  await card.hold(600);
  // The card is carried 180 to the right and kept there, and the carousel goes on scrolling under
  // the resting finger. Once the left side of Next steps has passed x = 0 the card can be dropped
  // in the last place. Lifting sooner would drop it partway.
  await card.moveBy(180, 'x');
  const passed = carousel.getByRole('button', { name: 'Next steps' });
  await expect.poll(async () => (await passed.boundingBox())?.x).toBeLessThan(0);
  await card.lift();
  await expect(page.getByText(/^5 of 5 · /)).toBeVisible();
  // However many places the card travelled, the move counts as one change: version 1 becomes 2.
  await expect(page.getByText('v2 · History')).toBeVisible();
});

test('changes a report’s schedule from its editor, and leaves no file after signing out', async ({
  page,
  service,
}) => {
  await openReport(page, service, 'The week in numbers');
  await button(page, 'Edit with AI').click();
  const field = page.getByPlaceholder('What should change in the report?');
  // An unsent draft, which has to survive the trip to the settings and, at the end, must not
  // outlive the session.
  await field.fill('Half a thought');
  await button(page, 'Settings').click();
  await page.getByRole('switch', { name: 'Schedule active' }).click();
  await button(page, 'Save changes').click();
  await expect(page.getByText('Settings for future reports')).toBeHidden();
  expect(service.control.requests(/PATCH .*week-schedule/)).toHaveLength(1);
  await expect(field).toHaveValue('Half a thought');

  const slide = await page
    .getByTestId('report-carousel')
    .locator('img')
    .first()
    .getAttribute('src');
  // Fetches the slide's image from inside the page, where its address is valid. A fetch rejects
  // when nothing can be loaded at all; an error status would still count as true.
  const canLoad = () =>
    page.evaluate(
      (url) =>
        fetch(url).then(
          () => true,
          () => false,
        ),
      slide ?? '',
    );
  // Without this check the false after signing out would prove nothing, since the address might
  // never have worked.
  expect(await canLoad()).toBe(true);
  await page.keyboard.press('Escape');
  await button(page, 'Close presentation').click();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Sign out').click();
  // Narrowed to the dialog, because the button that opened it has the same name.
  await page.getByRole('dialog').getByRole('button', { name: 'Sign out' }).click();
  // Polled, since the files may go a little after the click.
  await expect.poll(canLoad).toBe(false);
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('Half a thought');
});

test('a report in preparation turns into its slides, and a reader cannot edit them', async ({
  page,
  service,
}) => {
  const { control } = service;
  // One text for both languages, so the title is found whichever the page shows.
  const texts = { title: 'Fresh report', body: '' };
  const report = control.stateOf(notificationFeed).deliver('mindal', {
    kind: 'ai_report',
    texts: { ru: texts, en: texts },
    preparation: { stage: 'data_ready' },
  });
  await page.clock.install();
  await openReport(page, service, 'Fresh report', { as: 'sofia' });
  await expect(page.getByText('Analyzing results')).toBeVisible();

  const reconnect = control.cut(/notifications$/);
  // Skips five seconds at a time until a status check has failed on the cut connection and the
  // page says so.
  await expect(async () => {
    await page.clock.fastForward(5000);
    await expect(page.getByText(/Unable to refresh the status/)).toBeVisible({ timeout: 500 });
  }).toPass();
  // The deck is added and the refusal set while the page is still cut off. The first request for
  // slide 2 is then sure to meet the refusal, which is good for one request, and the retry gets
  // through.
  report.deck = sampleDeck('week', Date.now());
  control.refuse('/slides/2', {}, 1);
  reconnect();
  await page.clock.fastForward(30_000);

  await button(page, 'Retry loading slide').click();
  await expect(button(page, 'Open slide 2 of 5')).toBeEnabled();
  await expect(button(page, 'Edit with AI')).toBeHidden();
  // Hiding the button isn't enough: the reader's page must not have asked for the editor at all.
  expect(control.requests('/editor')).toEqual([]);
});
