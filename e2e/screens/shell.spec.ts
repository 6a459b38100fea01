/*
 * Covers the states around the app's ordinary screens: a start that fails, a screen that cannot
 * load offline, the release slides and the update notices. The first tests use the usual scene,
 * while the last block serves the gallery build and picks its pages by query.
 */
import { expect } from '../support/client.ts';
import { runAsAgentOnlyBuild } from '../support/patchCode.ts';
import { test } from './screenTour.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('a start that fails', async ({ tour }) => {
  const { control, open, press, text, look, leave } = tour;
  const heal = control.cut('/auth/me');
  await open();
  await look('boot-offline', text('boot.failedSub'));

  // The cut ends before the refusal is set, so the retry gets a real 403, which leads to signing
  // in again and not to the offline screen.
  heal();
  control.refuse('/auth/me', { status: 403 });
  await press('boot.retry');
  await look('boot-refused', text('boot.relogin'));
  await press('boot.relogin');
  await look('boot-sign-out', text('boot.reloginMessage'));
  await leave(text('boot.reloginMessage'));
});

test('a screen that does not load, and the training screen', async ({ tour }) => {
  const { page, open, tab, press, text, look, leave } = tour;
  await open();
  await tab('tab.profile');
  // Or the navigator's own code might be what fails to load.
  await press('screen.notif-settings');
  await expect(text('nset.about')).toBeVisible();
  await leave(text('nset.about'));
  await page.context().setOffline(true);
  await press('help.rowTitle');
  await look('screen-not-loaded', text('failure.loadTitle'));

  // No retry is pressed: the screen has to load by itself once the connection is back.
  await page.context().setOffline(false);
  await look('training', text('help.comingTitle'));
  await leave(text('help.comingTitle'));
});

test('what’s new', async ({ tour }) => {
  const { page, t, open, look } = tour;
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await runAsAgentOnlyBuild(page);
  await open({ updated: true });
  // The slides live in an iframe, which locators made from `page` do not search, so titles and
  // buttons are looked up through this frame.
  const slides = page.getByTestId('release-whatsnew').contentFrame();
  for (const slide of [1, 2, 3, 4] as const) {
    const title = slides.getByRole('heading', { name: t(`release.wn.s${slide}.title`) });
    await expect(title).toBeVisible({ timeout: 30_000 });
    await look(`whats-new-${slide}`, title);
    // The tab list beneath stays mounted but inert, out of reach of focus and clicks. This is
    // checked before the click, as the fourth slide's button ends the series.
    await expect(page.locator('[inert] [role=tablist]')).toBeAttached();
    const next = t(slide < 4 ? 'release.wn.next' : 'release.wn.start');
    await slides.getByRole('button', { name: next }).click();
  }
});

test.describe('what only Android reaches', () => {
  test.use({ options: { staticDir: 'build/gallery' } });

  test('the forced update and the update card', async ({ tour }) => {
    const { page, service, language, text, look } = tour;
    // The section enters the query unescaped, so it can bring parameters along:
    // `ForcedUpdate&plain&mode=failed` sets `section`, `plain` and `mode`.
    const show = (section: string) =>
      page.goto(`${service.url}/?locale=${language}&section=${section}`);
    // Not the 3D page: a busy machine misses its deadline, and gets the plain screen anyway.
    await show('ForcedUpdate&plain&mode=failed');
    await look('update-plain', text('release.update.title'));

    await show('OtaUpdateCard');
    // The gallery captions each card with the name of its status.
    const allow = /"current"/;
    await look('update-cards', text('profile.updateReadySub'), { allow });
    await text('profile.updateEmergencySub').scrollIntoViewIfNeeded();
    await look('update-cards-failed', text('profile.updateEmergencySub'), { allow });
  });
});
