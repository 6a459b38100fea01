/*
 * Checks when the tour of what's new appears, how it can be left and that it does not return. The
 * tour and the picture of the merge are frames inside the page, so their content is reached
 * through `contentFrame`, while their presence is checked on the page itself.
 * `runAsAgentOnlyBuild` is applied before signing in and makes the difference: with it an updated
 * client gets the tour, without it neither frame appears.
 */
import { expect, test } from './support/client.ts';
import { runAsAgentOnlyBuild } from './support/patchCode.ts';
import { openSignedIn } from './support/signedIn.ts';
import { tapRepeatedly } from './support/touch.ts';

test.use({ options: { scene: { widgets: 1 } } });

/** The tour's films play frame by frame, which takes a busy machine several times as long. */
const FILM = { timeout: 90_000 };

test('what’s new plays once after an update, and only its last slide ends it', async ({
  page,
  service,
}) => {
  // Triples the time limit of the whole test, which the long waits for single slides would
  // otherwise exceed.
  test.slow();
  await runAsAgentOnlyBuild(page);
  await openSignedIn(page, service, { updated: true });
  const frame = page.getByTestId('release-whatsnew');
  const tour = frame.contentFrame();
  const title = tour.getByRole('heading');
  await expect(title).toHaveText('Chat and Pulse are now one section', FILM);
  // After an update there is no Close button, and Escape must not end the tour either: the next
  // steps still find it open.
  await expect(tour.getByRole('button', { name: 'Close' })).toHaveCount(0);
  await page.keyboard.press('Escape');

  await tour.getByRole('button', { name: 'Next' }).click();
  await expect(tour.getByText('First issue — tomorrow at 9:00')).toBeAttached(FILM);
  // Drags 180 pixels to the left, in steps so that the slide sees movement, and so turns the page
  // without the button.
  await page.mouse.move(380, 120);
  await page.mouse.down();
  await page.mouse.move(200, 120, { steps: 3 });
  await page.mouse.up();
  await expect(title).toHaveText('Swipe through reports and listen');
  await tour.getByRole('button', { name: 'Next' }).click();
  // A text that the host does not send would show as its key.
  await expect(tour.locator('#app')).not.toContainText(/\b(ui|wn)\.\w/);
  // The button lies over the tab bar.
  await tapRepeatedly(tour.getByRole('button', { name: 'Get started' }), 300);
  await expect(frame).toHaveCount(0);
  await expect(page.getByRole('tab', { name: 'Dashboards' })).toHaveAttribute(
    'aria-selected',
    'true',
  );

  // Closing steps back in the browser's history, which cancels a reload that starts meanwhile.
  await expect(() => page.reload()).toPass();
  // The profile is opened to show that the client has fully started, since a missing tour would
  // prove nothing while it is still loading.
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(page.getByRole('button', { name: 'Sign out' })).toBeVisible();
  await expect(frame).toHaveCount(0);
});

test('the news of the service shows the merge and opens a tour that can be closed', async ({
  page,
  service,
}) => {
  await runAsAgentOnlyBuild(page);
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Agents' }).click();
  await page.getByRole('button', { name: /^Pelmora/ }).click();
  await expect(page.getByTestId('release-merge').contentFrame().getByText('Pulse')).toBeAttached();

  await page.getByRole('button', { name: 'See what’s new' }).click();
  const frame = page.getByTestId('release-whatsnew');
  // Opened by hand from the news, the same tour does have a Close button.
  await frame.contentFrame().getByRole('button', { name: 'Close' }).click();
  await expect(frame).toHaveCount(0);
});

test('a browser keeps all tabs, and nothing says that they were merged', async ({
  page,
  service,
}) => {
  // The same updated client as in the first test, but without the agent-only build.
  await openSignedIn(page, service, { updated: true });
  await page.getByRole('tab', { name: 'Agents' }).click();
  await page.getByRole('button', { name: /^Pelmora/ }).click();
  await expect(page.getByText('Ask and assign in one place').last()).toBeVisible();
  await expect(page.getByRole('button', { name: 'See what’s new' })).toHaveCount(0);
  // The pattern covers the tour and the merge picture alike.
  await expect(page.getByTestId(/^release-/)).toHaveCount(0);
});
