import { test as base, expect, type Page } from '@playwright/test';
import { startService, type RunningService, type ServiceOptions } from '../../service/start.ts';

type Fixtures = {
  /** The options of the test's service; set them with `test.use({ options: … })`. */
  options: ServiceOptions;
  service: RunningService;
  /** A page in another browser, with storage of its own: a colleague, or the same person's other phone. */
  secondPage: Page;
};

/** A test with a service of its own, which also serves the client to the browser. */
export const test = base.extend<Fixtures>({
  options: [{}, { option: true }],
  service: async ({ browser, options }, provide) => {
    const service = await startService({ staticDir: 'build/web', ...options });
    await provide(service);
    // A page may still be loading scripts: a `route.fetch()` that the service no longer answers fails the test.
    const pages = browser.contexts().flatMap((context) => context.pages());
    await Promise.all(pages.map((page) => page.unrouteAll({ behavior: 'ignoreErrors' })));
    await service.close();
  },
  secondPage: async ({ browser }, provide) => {
    const context = await browser.newContext();
    await provide(await context.newPage());
    await context.close();
  },
});

export { expect };

/** Signs in with an e-mail code, as a person does. Tests of anything else use `openSignedIn`. */
export async function signIn(page: Page, service: RunningService) {
  await page.goto(service.url);
  await skipTour(page);
  await fillSignIn(page, service);
}

/** The tour comes before the sign-in on every start without a session, and after a sign-out. */
export async function skipTour(page: Page) {
  await page.getByTestId('tour-skip').click();
}

export async function fillSignIn(
  page: Page,
  service: RunningService,
  email = service.control.user.email,
) {
  await page.getByRole('textbox').first().fill(email);
  await page.keyboard.press('Enter');
  await expect.poll(() => service.control.code(email)).toBeTruthy();
  await page
    .getByRole('textbox')
    .last()
    .fill(service.control.code(email) ?? '');
}
