/*
 * Opens links into the client at awkward moments: before a sign-in, after a session has ended, and
 * while a form holds unsaved text. The client's code is patched before the page is opened, so that
 * it takes the test service's addresses for report links. A link has to survive the sign-in and
 * then be used once, whereas a form with typed text has to make the browser ask before it is left.
 */
import type { Page } from '@playwright/test';
import { press } from '../support/buttons.ts';
import { expect, fillSignIn, skipTour, test } from '../support/client.ts';
import { patchCode } from '../support/patchCode.ts';
import { openSignedIn } from '../support/signedIn.ts';

test.use({ options: { scene: { widgets: 1 } } });

type Service = Parameters<typeof openSignedIn>[1];

const REPORT = '/r/mindal/daily-report';

/** As if the client had been built for the host that serves it. */
const takeReportLinks = (page: Page, { url }: Service) =>
  patchCode(page, 'pelmora://report/', `${url}/r/`);

const report = (page: Page) => page.getByRole('button', { name: 'Close presentation' });

test('a link waits for the sign-in, also when the page reloads meanwhile', async ({
  page,
  service,
}) => {
  // Has to come before the navigation, since code that the page has already loaded would keep the
  // old prefix.
  await takeReportLinks(page, service);
  await page.goto(service.url + REPORT);
  await skipTour(page);
  await expect(page.getByRole('textbox', { name: 'Email' })).toBeVisible();
  // The link has not been followed yet, so it has to outlast this reload as well as the sign-in.
  await page.reload();
  await skipTour(page);
  await fillSignIn(page, service);
  await expect(report(page)).toBeVisible();
  // The report has been shown once, so a further reload leads to the dashboard and doesn't open it
  // again.
  await page.reload();
  await expect(page.getByRole('button', { name: 'Choose dashboard' })).toBeVisible();
  await expect(report(page)).toHaveCount(0);
});

test('a link outlives a session that has expired', async ({ page, service }) => {
  await takeReportLinks(page, service);
  await openSignedIn(page, service);
  await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
  // The page still holds its session while the service no longer accepts it, so the client learns
  // of the end only when it opens the link.
  service.control.endSessions();
  await page.goto(service.url + REPORT);
  await fillSignIn(page, service);
  await expect(report(page)).toBeVisible();
});

test('the code that changes one’s address has its field after a reload', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  // Walks the whole way from the tab to the button, because it is used again after a reload, when
  // the form has to be opened anew.
  async function askForCode() {
    await page.getByRole('tab', { name: 'Profile' }).click();
    await press(page, /^Personal data/, /aigerim@mindal\.example/);
    await page.getByRole('textbox', { name: 'Email' }).fill('aigerim@tal.example');
    await press(page, 'Send code');
  }
  await askForCode();
  const code = page.getByRole('textbox', { name: 'Code from email' });
  await expect(code).toBeVisible();
  await page.reload();
  await askForCode();
  // The code is looked up under the new address, not the one that the user signed in with. Filling
  // it in is enough: no button is pressed afterwards.
  await code.fill(service.control.code('aigerim@tal.example') ?? '');
  await expect(page.getByText('Email changed')).toBeVisible();
});

/**
 * Each entry holds the words for the test's title, the buttons to press in order, and the label of
 * the field to type into.
 */
const FORMS: [string, string[], string][] = [
  ['one’s own name', ['Personal data'], 'Name'],
  ['an invitation’s name', ['Team', 'Invite a teammate'], 'Who is the link for'],
  ['a memory entry', ['Organization memory', 'New entry'], 'New entry'],
];

for (const [form, path, field] of FORMS) {
  test(`the browser asks before a link replaces ${form}`, async ({ page, service }) => {
    await openSignedIn(page, service);
    await page.getByRole('tab', { name: 'Profile' }).click();
    // The patterns are tied to the start of a name only, so “Team” also finds a button whose name
    // goes on with further text.
    await press(page, ...path.map((name) => new RegExp(`^${name}`)));
    const input = page.getByRole('textbox', { name: field });
    // A real click and real key presses matter here: browsers may leave out the beforeunload
    // question on a page that nobody has interacted with.
    await input.click();
    await input.pressSequentially('Typed');
    const asked = page.waitForEvent('dialog');
    // Not awaited yet, because the navigation can't end before the question is answered.
    // Dismissing the question makes goto fail, which is the expected outcome, so the error is
    // swallowed.
    const leaving = page.goto(service.url + REPORT).catch(() => {});
    const question = await asked;
    expect(question.type()).toBe('beforeunload');
    await question.dismiss();
    await leaving;
    // Only the end is compared, since a field such as one's own name may have held text before the
    // typing.
    await expect(input).toHaveValue(/Typed$/);
  });
}
