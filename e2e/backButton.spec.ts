/*
 * Tests what the browser's back button closes in the client, and when it leaves the client for the
 * page before. The presses come from the browser through `pressBrowser`, not from a script in the
 * page. Several tests first visit the service's `favicon.ico`, so that a known address lies before
 * the client in the history and leaving can be recognised by the URL. `goBackTo` checks the
 * heading after each press, so a press that closes two things or none is noticed at once.
 */
import type { Page } from '@playwright/test';
import { button, press } from './support/buttons.ts';
import { expect } from './support/client.ts';
import { openFromProfile } from './support/profileTab.ts';
import { openSignedIn } from './support/signedIn.ts';
import { headingUntouched, pressBrowser, restoreTab, test } from './support/wholeBrowser.ts';

test.use({ options: { scene: { widgets: 1 } } });

/** Presses the browser's back button once for each heading, without touching the page in between. */
async function goBackTo(page: Page, ...headings: (string | undefined)[]) {
  // An `undefined` in the list means that no heading should be left. After Elena's page, `'Team',
  // undefined` therefore stands for two presses: one back to the team and one that closes it.
  for (const heading of headings) {
    await pressBrowser(page.context(), 'goBack');
    await expect.poll(() => headingUntouched(page)).toBe(heading);
    // Nobody presses again within milliseconds, while what has closed is still being cleaned up.
    await page.waitForTimeout(200);
  }
}

test('each press closes one thing, and the last one leaves', async ({ page, service }) => {
  const siteBefore = `${service.url}/favicon.ico`;
  await page.goto(siteBefore);
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Team/, 'Invite a teammate');
  // Closed with its own button and not with back. The dialog must not leave a step behind that
  // would cost an extra press later.
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await press(page, /^Elena/);
  await expect(page.getByRole('heading', { name: 'Elena Kim' })).toBeVisible();
  await goBackTo(page, 'Team', undefined);
  // Going forward after everything has closed must not upset the count: the team and its
  // invitation again take two presses to close.
  await pressBrowser(page.context(), 'goForward');
  await press(page, /^Team/, 'Invite a teammate');
  await goBackTo(page, 'Team', undefined);
  await pressBrowser(page.context(), 'goBack');
  await expect.poll(() => page.url()).toBe(siteBefore);
});

test('each press goes back one step of a set-up, also after a reload', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await page.getByRole('tab', { name: 'Profile' }).click();
  await press(page, /^Switch organization/, 'Create organization');
  await page.getByLabel('Organization name').fill('Samsa House');
  await press(page, 'Uzbekistan', 'Continue');
  await page.getByLabel('Location name').fill('Chorsu');
  await press(page, 'Continue');
  await expect(page.getByText(/^Step 3 of/)).toBeVisible();
  await page.reload();
  await expect(page.getByText(/^Step 3 of/)).toBeVisible();
  // From step 3 the presses lead to step 2, to step 1 and then to the question, although the
  // reload threw away the page's memory.
  await goBackTo(page, 'Add your locations', 'Tell us about your business', 'Stop setting up?');
});

for (const way of ['duplicate', 'discard'] as const) {
  test(`a tab starts the client once after a ${way}, and one press leaves it`, async ({
    page,
    service,
  }) => {
    const siteBefore = `${service.url}/favicon.ico`;
    await page.goto(siteBefore);
    await openSignedIn(page, service);
    await openFromProfile(page, /^Team/, 'Invite a teammate');
    await expect(button(page, 'Close')).toBeVisible();
    const restored = await restoreTab(page.context(), way);
    await expect(restored.getByRole('tab', { name: 'Profile' })).toBeVisible();
    // A single press must leave, although a dialog was open in the tab before it was restored.
    await pressBrowser(page.context(), 'goBack');
    await expect.poll(() => restored.url()).toBe(siteBefore);
    // One request comes from the first start and one from the restored tab. A third would mean
    // that the client had started twice there.
    expect(service.control.requests('GET /auth/me')).toHaveLength(2);
  });
}

test('works in a wide window, also after a reload', async ({ page, service }) => {
  const siteBefore = `${service.url}/favicon.ico`;
  await page.setViewportSize({ width: 1000, height: 900 });
  await page.goto(siteBefore);
  await openSignedIn(page, service);
  // In a wide window the client runs inside a frame. The locator is resolved anew at each use, so
  // it also works after the reload.
  const client = page.frameLocator('iframe').first();
  const openTeam = async () => {
    await client.getByRole('tab', { name: 'Profile' }).click();
    await client.getByRole('button', { name: /^Team/ }).click();
    await expect(client.getByRole('heading', { name: 'Team' })).toBeVisible();
  };
  await openTeam();
  await page.reload();
  await openTeam();
  // The first press closes the team that was opened after the reload, and the second leaves. The
  // team opened before it must not need a press of its own.
  await pressBrowser(page.context(), 'goBack');
  await expect(client.getByRole('heading', { name: 'Team' })).toBeHidden();
  await pressBrowser(page.context(), 'goBack');
  await expect.poll(() => page.url()).toBe(siteBefore);
});

test('whoever presses on gets out of what opens again and again', async ({ page, service }) => {
  const siteBefore = `${service.url}/favicon.ico`;
  await page.goto(siteBefore);
  await openSignedIn(page, service);
  await openFromProfile(page, /^Switch organization/, 'Create organization');
  const [step, question] = ['Tell us about your business', 'Stop setting up?'];
  await page.getByLabel('Organization name').fill('Samsa House');
  // The question and the step take turns for eight presses, as each press on the question returns
  // to the step. The ninth, below, must get out.
  await goBackTo(page, question, step, question, step, question, step, question, step);
  await pressBrowser(page.context(), 'goBack');
  await expect.poll(() => page.url()).toBe(siteBefore);
});

test('works while Safari takes no more entries', async ({ page, service }) => {
  // Has to be registered before the client is opened, because the script runs ahead of the page's
  // own code in each new document.
  await page.addInitScript(() => {
    const pushState = window.history.pushState.bind(window.history);
    // One entry goes through and the next attempt throws, so the client must close its menu on
    // back even when it can't add to the history.
    let left = 1;
    window.history.pushState = (...entry) => {
      if (left === 0) throw new DOMException('Too many entries', 'SecurityError');
      left -= 1;
      pushState(...entry);
    };
  });
  await openSignedIn(page, service);
  await press(page, 'Dashboard actions');
  const settings = page.getByRole('menuitem', { name: 'Settings' });
  await expect(settings).toBeVisible();
  await pressBrowser(page.context(), 'goBack');
  await expect(settings).toBeHidden();
});
