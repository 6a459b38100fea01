/*
 * Follows a visitor without a session through the product tour, a code sent by email, Telegram,
 * and an invitation to an organisation. Every test but the first begins with `openSignIn`, which
 * gets the tour out of the way. The service's `control` then supplies what a visitor would get
 * elsewhere, such as the current code or an invitation, and causes the failures.
 */
import { expect, fillSignIn, skipTour } from '../support/client.ts';
import { field } from '../support/uncovered.ts';
import { test, type Tour } from './screenTour.ts';

test.use({ options: { scene: { widgets: 1 } } });

/**
 * Waits until the tour's skip button has left the document, so that a tour still on its way out
 * does not mix its texts into the first `look`.
 */
async function openSignIn({ page, service }: Tour) {
  await page.goto(service.url);
  await skipTour(page);
  await page.getByTestId('tour-skip').waitFor({ state: 'detached' });
}

test('the product tour', async ({ tour }) => {
  const { page, service, press, text, look } = tour;
  // Each scene then shows its last frame at once.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.goto(service.url);
  await look('tour-orbit', text('trn.orbit.titleTop'));
  await press('trn.orbit.start');
  // These scenes are left by their last button, whatever it says, so the loop needs no text key
  // for them.
  for (const scene of ['overview', 'widget', 'chat']) {
    const next = page.getByTestId(`tour-${scene}`).getByRole('button').last();
    await look(`tour-${scene}`, next);
    await next.click();
  }
});

test('signing in by a code', async ({ tour }) => {
  const { page, control, press, text, look, leave } = tour;
  await openSignIn(tour);
  await look('sign-in', text('onb.auth.title'));

  await page.getByText(tour.t('onb.auth.aiMore'), { exact: true }).click();
  await look('sign-in-consent', text('onb.auth.aiSheetTitle'));
  await leave(text('onb.auth.aiSheetTitle'));
  await press('profile.language');
  // Each language is named in itself.
  await look('sign-in-language', page.getByRole('dialog'), { allow: /Русский|Қазақша|Кыргызча/ });
  await leave(page.getByRole('dialog'));

  // Consent starts out given, so this click withdraws it and sending must stay on the sign-in
  // screen. The click after the `look` gives it back.
  await page.getByRole('checkbox').click();
  await page.getByRole('textbox').fill(control.user.email);
  await press('onb.auth.sendCode');
  await look('sign-in-no-consent', text('onb.auth.title'));
  await page.getByRole('checkbox').click();

  await press('onb.auth.sendCode');
  await look('sign-in-code', text('onb.auth.resendIn'));
  // Picks a code that is sure to be wrong: 222222 if the real one is 111111, otherwise 111111. A
  // fixed guess could match and sign in.
  await field(page).fill(control.code() === '111111' ? '222222' : '111111');
  await look('sign-in-wrong-code', text('onb.auth.codeWrong'));
  await leave(text('onb.auth.codeTitle'));
});

test('signing in through Telegram', async ({ tour }) => {
  const { control, press, text, look, leave } = tour;
  await openSignIn(tour);
  await press('onb.auth.telegram');
  await look('telegram', text('onb.auth.telegramWaiting'));
  // The waiting screen keeps polling, so this cut and the later refusal show up without a press.
  // The cut has to end first, or the 410 would not arrive.
  const heal = control.cut('/auth/telegram/poll');
  await look('telegram-offline', text('onb.auth.telegramNetwork'));
  heal();
  control.refuse('/auth/telegram/poll', { code: 'TELEGRAM_AUTH_EXPIRED', status: 410 });
  await look('telegram-expired', text('onb.auth.telegramExpired'));
  await leave(text('onb.auth.telegramTitle'));
});

test('joining an organisation', async ({ tour }) => {
  const { page, service, control, press, text, look, leave } = tour;
  const body = { role: 'master_user', dashboard_ids: [], label: null };
  // Created through the API before the guest signs in, so that there is a real link to enter
  // later.
  const invite = await control.callAs(control.user.id, 'POST', '/orgs/mindal/invites', body);
  await openSignIn(tour);
  await fillSignIn(page, service, 'guest@example.com');
  await look('join', text('onb.orgStart.joinSub'));

  const field = page.getByRole('textbox', { name: tour.t('onb.orgStart.codeLabel') });
  await field.fill('no-such-invitation');
  await press('onb.orgStart.continue');
  await look('join-not-found', page.getByRole('alert'));

  // The whole link goes into the field here, not just a code.
  await field.fill((invite as { data: { url: string } }).data.url);
  await press('onb.orgStart.continue');
  await look('invitation', text('onb.invited.accept'));
  await leave(text('onb.invited.accept'));

  // In the narrowest window a wider field would make the page slide sideways.
  await page.setViewportSize({ width: 280, height: 640 });
  const end = () => field.evaluate((element) => element.getBoundingClientRect().right);
  // The field's right edge must stay below 256, leaving 24 pixels of the 280 free. It is polled
  // because the layout may settle after the resize.
  await expect.poll(end).toBeLessThan(280 - 24);
});
