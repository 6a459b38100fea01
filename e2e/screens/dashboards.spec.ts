/*
 * Tours the screens around dashboards: both pickers, creating a dashboard from a copy, public
 * links and the home-screen preview. The tests differ in how they enter: `open` takes the default
 * user or `marina`, who gets the support team's picker, while the preview is a gallery page with a
 * URL of its own. Within a test, sheets lie on top of one another and are left from the innermost
 * outwards, each by a text that it shows. Server states are prepared through `control` before the
 * step that needs them.
 */
import { holdFor, pickFromMenu } from '../support/dashboardScreen.ts';
import { test } from './screenTour.ts';

test.use({ options: { scene: { widgets: 1 } } });

/** Icons are named in Russian and English only. */
const ICON_NAMES = { allow: /^English/ };

test('the classic picker', async ({ tour }) => {
  const { page, control, open, press, button, text, look, leave } = tour;
  // The hidden section needs a hidden dashboard, so one is hidden through the API before the app
  // opens and loads its list.
  await control.callAs(control.user.id, 'PUT', '/orgs/mindal/dashboards/month/hidden', {
    hidden: true,
  });
  await open();
  await press('dash.pickerTitle', 'dash.hiddenSection');
  await look('picker-classic', text('dash.hiddenSection'));

  // The dashboard's name is translated, hence a spelling for each language. A locator is resolved
  // anew at each use, so the same constant finds the row in the picker and later in the list of
  // sources; `last` prefers the topmost one if the name is also on a screen below.
  const almaty = page.getByRole('button', { name: /^(Almat[yı]|Алматы|Olmaota)$/ }).last();
  await holdFor(almaty, text('dash.deleteAction'));
  await look('picker-classic-actions', text('dash.deleteAction'));
  await press('dash.renameAction');
  await look('picker-classic-rename', text('dash.renameTitle'));
  await leave(text('dash.renameTitle'));

  await press('dash.newDashboard');
  await look('picker-classic-new', text('dash.newTitle'));
  await press('dash.newFromExisting');
  await look('picker-classic-source', text('dash.newFromHint'));
  await almaty.click();
  await look('picker-classic-copy', button('dash.newCreateBtn'));
  await leave(text('dash.newFromTitle'));
  await leave(text('dash.hiddenSection'));
});

test('the support team’s picker', async ({ tour }) => {
  const { page, control, open, press, text, look, leave } = tour;
  await open({ as: 'marina' });
  await press('dash.pickerTitle');
  await look('picker', text('dlist.mineHint'));
  // Test ids find the rows of this picker in any language, with no pattern for their names.
  await holdFor(page.getByTestId('dash-row-checks'), text('dlist.menuPublish'));
  await look('picker-menu', text('dlist.menuPublish'));
  await page.getByTestId('hold-menu-publish').click();
  await look('picker-publish', text('dlist.publishLead'));
  await leave(text('dlist.publishLead'));

  // Has to come before the sheet is opened, since opening it requests the grants. `heal` then lets
  // the retry succeed, and the same sheet is seen both failed and loaded.
  const heal = control.cut('/grants');
  await pickFromMenu(page, 'dash-row-kitchen', 'access');
  await look('picker-access-failed', text('dlist.peopleFailed'));
  heal();
  await text('dash.retry').click();
  await look('picker-access', text('dlist.showAlso'));
  await leave(text('dlist.accessLead'));

  await pickFromMenu(page, 'dash-row-kitchen', 'move');
  await look('picker-move', text('dlist.newFolderRow'));
  await press('dlist.newFolderRow');
  await look('picker-new-folder', text('dlist.newFolderShared'));
  // The new folder's sheet was opened from the one for moving, so two are left here, the inner one
  // first.
  await leave(text('dlist.newFolderShared'));
  await leave(text('dlist.newFolderRow'));

  await pickFromMenu(page, 'dash-row-kitchen', 'delete');
  await look('picker-delete', text('dlist.deleteTitle'));
  await leave(text('dlist.deleteTitle'));

  await pickFromMenu(page, 'dash-row-kitchen', 'icon');
  // The icon grid carries names that aren't translated into every language, so the looks with the
  // grid on the screen pass `ICON_NAMES`. The letters further down do without it.
  await look('picker-icon', page.getByTestId('icon-hive'), ICON_NAMES);
  await press('agent.iconOwnColor');
  await look('picker-own-colour', text('agent.iconOwnHint'), ICON_NAMES);
  await press('agent.iconOwnClose', 'dlist.kindLetters');
  await look('picker-letters', text('dlist.lettersHint'));
  await leave(text('dlist.lettersHint'));

  // Matches no dashboard, which is what brings up the empty result. A new dashboard whose name
  // contains these letters would break this step.
  await page.getByRole('searchbox').fill('zz');
  await look('picker-nothing', text('dlist.nothing'));
  await leave(text('dlist.nothing'));
});

test('creating a dashboard in the support team’s picker', async ({ tour }) => {
  const { page, open, press, text, look, leave, t } = tour;
  await open({ as: 'marina' });
  await press('dash.pickerTitle', 'dash.newDashboard');
  await look('create-start', text('dlist.howTitle'));
  await press('dlist.copy');
  await look('create-source', text('dash.newFromOtherOrg'));
  await press('dash.newFromOtherOrg');
  // An organisation's name comes from the service as it is, so one literal serves all languages.
  await page.getByRole('button', { name: 'Tal Market' }).click();
  await look('create-other-organisation', page.getByTestId('dash-row-shops'));
  await page.getByTestId('dash-row-shops').click();
  await look('create-name', text('dlist.who'));
  // The choice of a folder belongs to a team's dashboard, so this has to be picked before the
  // folder row is looked for.
  await page.getByRole('radio', { name: t('dlist.teamText') }).click();
  await text('dlist.folderNew').scrollIntoViewIfNeeded();
  await look('create-team', text('dlist.folderNew'));
  await press('dlist.next');
  await look('create-icon', page.getByTestId('icon-hive'), ICON_NAMES);
  await leave(text('dlist.lookSource'));
});

test('public links', async ({ tour }) => {
  const { page, open, press, button, text, look, leave, t } = tour;
  await open();
  await page.getByTestId('dashboard-header-menu').click();
  await look('dashboard-menu', text('dash.menuSettings'));
  await text('dash.menuShare').click();
  await look('share', button('dash.shareOpenStats'));

  await press('dash.sharePeriodChange');
  await look('share-day', text('dash.sharePeriodTitle'));
  // Changes the period in the open sheet, so the same title serves as the landmark of both looks.
  await press('period.week');
  await look('share-week', text('dash.sharePeriodTitle'));
  await leave(text('dash.sharePeriodTitle'));

  await page.getByRole('radio', { name: t('dash.shareExpiryCustom') }).click();
  await look('share-custom', text('dash.shareUntilLabel'));
  await text('dash.shareUntilLabel').click();
  await look('share-expiry', text('dash.shareExpiryTime'));
  await leave(text('dash.shareExpiryTime'));

  await press('dash.shareOpenStats');
  await look('share-visits', page.getByTestId('link-visit').first());
  await press('dash.shareRevoke');
  await look('share-revoke', text('dash.shareRevokeConfirm'));
  // The confirmation is left without being accepted, so the link survives and the tour can go on
  // from the same sheet.
  await leave(text('dash.shareRevokeConfirm'));
  await leave(text('dash.shareInfoTitle'));

  await press('dash.shareCreate');
  await look('share-created', text('dash.shareReadyLead'));
  await leave(text('dash.shareReadyLead'));

  await page.getByTestId('dashboard-header-menu').click();
  await text('dash.menuShare').click();
  // With the link just created there can be several buttons for statistics, and their labels vary,
  // hence a pattern and `first`. The one taken has to be a link that nobody has opened, or the
  // text about no visits wouldn't show.
  await page
    .getByRole('button', { name: tour.pattern('dash.shareOpenStats') })
    .first()
    .click();
  await look('share-no-visits', text('dash.shareNoVisits'));
});

test.describe('in the gallery, as only a phone with home-screen widgets has it', () => {
  test.use({ options: { staticDir: 'build/gallery' } });

  test('the home-screen preview', async ({ tour }) => {
    const { page, service, language, text, look, leave } = tour;
    await page.goto(`${service.url}/?section=HomescreenPreview&locale=${language}`);
    // Maps the name of a gallery button to a text that its state shows. `as const` keeps the
    // values as literal keys, which `text` can check; a further state needs just a row here.
    const states = {
      processing: 'dash.hsPreparingStep',
      error: 'dash.hsPrepareErrorTitle',
      capturing: 'dash.hsCapturingHint',
      ready: 'dash.hsAndroidPreviewHint',
    } as const;
    for (const [state, key] of Object.entries(states)) {
      await page.getByRole('button', { name: state }).click();
      // The gallery's own buttons are in English.
      await look(`homescreen-${state}`, text(key), { allow: /"processing"/ });
      // Each state is left before the next round, which needs the gallery's buttons again.
      await leave(text(key));
    }
  });
});
