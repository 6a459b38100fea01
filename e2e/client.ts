import { test as base, expect, type Page } from '@playwright/test';
import { startService } from '../service/start.ts';

type Service = Awaited<ReturnType<typeof startService>>;
type Options = NonNullable<Parameters<typeof startService>[0]>;

type Fixtures = {
  /** What the service of a test knows; set it with `test.use({ options: … })`. */
  options: Options;
  service: Service;
};

/** A test with a service of its own, which also serves the client to the browser. */
export const test = base.extend<Fixtures>({
  options: [{}, { option: true }],
  service: async ({ options }, provide) => {
    const service = await startService({ staticDir: 'build/web', ...options });
    await provide(service);
    await service.close();
  },
});

export { expect };

/** Signs in with an e-mail code, as a person does. */
export async function signIn(page: Page, service: Service) {
  await page.goto(service.url);
  await fillSignIn(page, service);
}

export async function fillSignIn(page: Page, service: Service, email = service.control.user.email) {
  await page.getByRole('textbox').first().fill(email);
  await page.keyboard.press('Enter');
  await expect.poll(() => service.control.code(email)).toBeTruthy();
  await page
    .getByRole('textbox')
    .last()
    .fill(service.control.code(email) ?? '');
}
