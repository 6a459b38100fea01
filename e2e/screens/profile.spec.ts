/*
 * Goes through what the profile tab leads to: settings, personal data, the brand, routes without a
 * row of their own, the setting up of an organisation and, in an offline build, the subscription.
 * The sample world is changed before the app is opened, so that the first load already shows the
 * change. Loading and failure are produced by faults on single requests, each lifted before the
 * retry that should succeed. The setup test is the longest chain, where every step relies on what
 * the one before it created.
 */
import { choosePicture } from '../support/choosePicture.ts';
import { expect } from '../support/client.ts';
import { openOfflineDemo } from '../support/offlineDemo.ts';
import { openHiddenRoute } from '../support/openHiddenRoute.ts';
import { test } from './screenTour.ts';

test.use({ options: { scene: { widgets: 1 } } });

/** Each language is listed under its own name. */
const LANGUAGE_NAMES = /"(Русский|Қазақша|Кыргызча|English)/;
/** Two systems' own names, and the SQL to copy. */
const UNTRANSLATED = /Яндекс Карты|2ГИС|CREATE ROLE/;

test('the profile and its settings', async ({ tour }) => {
  const { page, control, open, tab, press, button, text, look, leave } = tour;
  // Enough of them for the switcher to offer its search.
  const { organisations } = control.world;
  // The copies are made from one existing organisation and need their own ids and names:
  // `branch-1` is called "Samsa 1", and so on up to 5. The loop runs over a fixed list and not
  // over the array it adds to. `first` can be undefined by its type, hence the check.
  const [first] = organisations;
  for (const n of [1, 2, 3, 4, 5])
    if (first) organisations.push({ ...first, id: `branch-${n}`, name: `Samsa ${n}` });
  await open({ org: 'mindal' });
  await tab('tab.profile');
  await look('profile', text('profile.settings'));

  await press('profile.switchOrg');
  await look('profile-organisations', text('org.listTitle'));
  await press('dash.renameAction');
  await look('profile-rename-organisation', text('org.renameTitle'));
  // The rename sheet was opened from the list, so it is left before the list.
  await leave(text('org.renameTitle'));
  await leave(text('org.listTitle'));

  const heal = control.garble('GET /orgs/mindal/notification-settings');
  await press('screen.notif-settings');
  await look('profile-notifications-failed', text('nset.loadFailed'));
  heal();
  // The broken reply is healed first and the request is then held, so the retry rests in loading
  // instead of failing again. `release` lets the same request through to the final state.
  const release = control.hold('GET /orgs/mindal/notification-settings');
  await press('dash.retry');
  await look('profile-notifications-loading', text('nset.about'));
  release();
  await look('profile-notifications', text('nset.telegram'));
  await leave(text('nset.about'));

  await press('profile.language');
  await look('profile-language', page.getByRole('dialog'), { allow: LANGUAGE_NAMES });
  await leave(page.getByRole('dialog'));
  await press('profile.logout');
  await look('profile-sign-out', text('profile.logoutQuestion'));
  await leave(text('profile.logoutQuestion'));
  // Scrolls far enough to reach the end of the page, where the sign-out button is looked at.
  await page.mouse.wheel(0, 2000);
  await look('profile-end', button('profile.logout'));
});

test('personal data', async ({ tour }) => {
  const { page, control, t, open, tab, press, button, text, look, leave } = tour;
  // Set before the app is opened, so that the row shows its failure on the first visit to personal
  // data. The press of the row after `heal` is the retry.
  const heal = control.gateway('GET /push/telegram');
  await open({ org: 'mindal' });
  await tab('tab.profile');
  await press('profile.personalData');
  await look('personal-telegram-failed', text('profile.telegramLoadFailed'));
  heal();
  // Matched by its beginning, because the rest of the row's name depends on its state.
  await page.getByRole('button', { name: /^Telegram/ }).click();
  await look('personal', page.getByText('@aigerim_s'));

  // The press is handed over as a function, so that `choosePicture` decides when it happens.
  // Called here directly, it would open the chooser before the helper had started.
  await choosePicture(page, () => press('common.profilePhoto'));
  await look('personal-photo-crop', text('profile.cropHint'));
  await press('common.done');
  await look('personal-photo', text('profile.photoSaved'));
  // The same button as before, but with a photo in place it opens a menu with removal instead of
  // the picture chooser.
  await press('common.profilePhoto');
  await look('personal-photo-menu', button('profile.photoRemove'));
  await leave(button('profile.photoRemove'));

  await press('profile.email');
  await look('personal-email', text('profile.newEmailHint'));
  await page.getByRole('textbox', { name: t('profile.email') }).fill('new@mindal.example');
  await press('onb.auth.sendCode');
  await look('personal-code', text('onb.auth.codeSpamHint'));
  // A code that the sample service turns down, which is the state wanted here.
  await page.getByRole('textbox', { name: t('onb.auth.codeTitle') }).fill('000000');
  await look('personal-code-wrong', text('onb.auth.codeWrong'));
});

test('the brand of an organisation', async ({ tour }) => {
  const { page, control, t, open, tab, press, button, text, look, leave } = tour;
  // The sample one describes itself in English.
  for (const org of control.world.organisations) org.about = null;
  await open({ as: 'marina', org: 'mindal' });
  await tab('tab.profile');
  await press('org.brand.title');
  await look('brand', text('org.brand.aboutHint'));
  await choosePicture(page, () => press('org.brand.logo'));
  await look('brand-logo', text('org.brand.savedToast'));
  await press('org.brand.logo');
  await look('brand-logo-menu', button('org.brand.remove'));
  await leave(button('org.brand.remove'));

  // Refuses one PATCH while both the name and the description have been changed, which leads to
  // the alert on a half-saved brand. The form still has something unsaved afterwards, so closing
  // it brings up the question about discarding.
  control.refuse('PATCH /orgs/mindal', {}, 1);
  await page.getByRole('textbox', { name: t('org.renameTitle') }).fill('Samsa');
  await page.getByRole('textbox', { name: t('org.brand.about') }).fill('Samsa, Almaty');
  await press('common.save');
  await look('brand-half-saved', page.getByRole('alert'));
  await press('common.close');
  await look('brand-unsaved', text('common.discardTitle'));
});

test('the screens that no row of the profile opens', async ({ tour }) => {
  const { page, control, t, open, tab, press, text, look, leave } = tour;
  const orgId = 'mindal';
  await open();
  await tab('tab.profile');
  // No row leads to these screens, so the route is opened directly with the parameters it needs.
  // Each is left again before the next is opened.
  await openHiddenRoute(page, 'pass', { orgId, mode: 'view' });
  await look('profile-pass', text('profile.passUnavailable'));
  await leave(text('profile.passUnavailable'));
  await openHiddenRoute(page, 'tariff', { orgId });
  await look('profile-tariff', text('profile.tariffUnavailable'));
  await leave(text('profile.tariffUnavailable'));

  const heal = control.garble('GET /orgs/mindal/business-context');
  await openHiddenRoute(page, 'metric-rules', { orgId });
  // The failure is awaited but not made a checkpoint. The wait is still needed, as the retry
  // button belongs to that state.
  await expect(text('mng.rules.loadFailed')).toBeVisible();
  heal();
  await press('dash.retry');
  await look('profile-metric-rules', text('mng.rules.factsSection'));
  await leave(text('mng.rules.factsSection'));

  await openHiddenRoute(page, 'help-chat');
  await look('profile-help', text('help.askSub'));
  // The question is built from a translated label, so it is in the tour's language. The answer is
  // then recognised by its arrow, which does not depend on the language.
  await page.getByPlaceholder(t('help.chatPlaceholder')).fill(`${t('org.groupTeam')}?`);
  await press('reportEditor.send');
  await look('profile-help-answer', page.getByText('→'));
  await leave(page.getByText('→'));
});

test('setting up an organisation', async ({ tour }) => {
  const { page, control, t, open, tab, press, text, look, leave } = tour;
  await open();
  await tab('tab.profile');
  await press('profile.switchOrg');
  // No organisations are added here, so this is the short list, in contrast to the long one of the
  // first test.
  await look('profile-few-organisations', text('org.listTitle'));
  await press('dash.createOrg');
  await look('setup-organisation', text('onb.org.title'));
  await page.getByLabel(t('org.renameTitle')).fill('Samsa');
  await press('onb.next');
  await look('setup-point', text('onb.points.title'));
  // Going back from the points returns to the organisation, which exists by now and is shown as
  // fixed. Pressing next leads on to the points again without creating another.
  await leave(text('onb.points.title'));
  await look('setup-organisation-exists', text('onb.org.fixed'));
  await press('onb.next');
  await page.getByLabel(t('onb.points.name')).fill('Chorsu');
  // Empties the form for a second point. The first one folds into a button whose name starts with
  // "Chorsu.", and that is what the look below waits for.
  await press('onb.points.another');
  await page.getByLabel(t('onb.points.name')).fill('Bazaar');
  await look('setup-points', page.getByRole('button', { name: /^Chorsu\./ }));
  await press('onb.next');
  await look('setup-sources', text('mng.pt.needCity'), { allow: UNTRANSLATED });

  await page.getByRole('button', { name: /PostgreSQL/ }).click();
  await look('setup-database', text('csrc.pg.ip'), { allow: UNTRANSLATED });
  await leave(text('csrc.pg.ip'));

  // Has to precede the connecting, so that the loading of the history is held and its progress can
  // be looked at.
  control.paceJobs(Infinity);
  await page.getByRole('button', { name: /^iiko (?!Cloud)/ }).click();
  for (const [key, value] of Object.entries({ server: 'a.kz', login: 'api', password: 'secret' }))
    await page.getByTestId(`cred-${key}`).fill(value);
  await press('onb.connect.connect');
  // The form closes only after the connection is accepted. Pressing next earlier could hit the
  // step while the form still covers it.
  await page.getByTestId('cred-server').waitFor({ state: 'hidden' });
  await press('onb.next');
  await look('setup-load', page.getByRole('progressbar').first());
  control.stepJobs('history', 6);
  await look('setup-history', text('mng.src.syncCardFresh'));

  await press('onb.next');
  await look('setup-goal', text('editor.bulkIntroTitle'));
  // Arranged once, outside the loop, so that it is used up by the first round and the second
  // succeeds.
  control.failNextJob('first-plan');
  // The outcome is both the end of the checkpoint's name and part of the text key. The first round
  // types the goal, sends it and ends at `onb.dash.failedTitle`; the second sends again without
  // typing and ends at `onb.dash.readyTitle`.
  for (const outcome of ['failed', 'ready'] as const) {
    if (outcome === 'failed') await page.getByRole('textbox').fill('2026');
    await press('reportEditor.send');
    await look(`setup-planning-${outcome}`, text('onb.dash.planningTitle'));
    control.stepJobs('first-plan', 3);
    await look(`setup-plan-${outcome}`, text(`onb.dash.${outcome}Title`));
  }
  await press('onb.dash.build');
  // Four steps leave the build under way, and the call with nine below brings it to its end.
  control.stepJobs('first-build', 4);
  await look('setup-building', text('onb.dash.buildingTitle'));
  control.stepJobs('first-build', 9);
  await look('setup-done', text('onb.dash.doneTitle'));
  await press('common.close');
  await look('setup-quit', text('onb.quitTitle'), { allow: UNTRANSLATED });
  await leave(text('onb.quitTitle'));
});

test.describe('without a service', () => {
  // Serves a different build and sets no scene, since the demo brings its own data.
  test.use({ options: { staticDir: 'build/offline' } });

  // The demo's own texts are Russian in every language.
  const allow = /^Russian: /;

  test('the subscription', async ({ tour }) => {
    const { page, service, tab, press, text, look, leave } = tour;
    await openOfflineDemo(page, service);
    await tab('tab.profile');
    await openHiddenRoute(page, 'tariff', { orgId: 'demo-cafe' });
    await look('tariff', text('empty.paymentsSub'), { allow });
    await press('mng.trf.payBtn');
    await look('tariff-pay', text('mng.trf.payNote'), { allow });
    await press('mng.trf.optInvoice');
    await look('tariff-invoiced', text('mng.trf.awaitingNote'), { allow });
    await leave(text('mng.trf.awaitingNote'));
    // The first organisation now awaits its invoice, so paying by card is shown on another one.
    await openHiddenRoute(page, 'tariff', { orgId: 'demo-shop' });
    await press('mng.trf.payBtn', 'mng.trf.optCard');
    await look('tariff-renewed', text('mng.trf.recCaption'), { allow });
    // The test ends on the question, without confirming it.
    await press('mng.trf.cancelRec');
    await look('tariff-turn-off', text('mng.trf.cancelRecConfirm'), { allow });
  });
});
