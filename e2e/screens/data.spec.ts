/*
 * Walks through the data section of the sample organisation `mindal`: its points and tills, the
 * connecting of new sources, and the pages of sources in different states. Each test starts from a
 * shared helper that opens the profile and returns the tour with a `look` that carries this file's
 * allowed texts. From there a test is one long path, in which a press opens a layer, `look` names
 * the state by an element that shows it, and `leave` gets an element of the layer to close. Layers
 * are left in the reverse order of opening, so a step added in the middle has to close what it
 * opens.
 */
import type { Locator } from '@playwright/test';
import { press as pressNamed } from '../support/buttons.ts';
import { test, type Tour } from './screenTour.ts';

test.use({ options: { scene: { widgets: 1 } } });

/**
 * Each alternative carries its own `^`, because `|` binds loosest and an anchor on the first would
 * not hold for the second. A message such as `Russian: "2ГИС"` passes by the first: it begins with
 * the language and has a listed name further on. The second passes just the message that starts
 * with that one truncated name.
 */
const ALLOWED = new RegExp(
  [
    // Two systems' own names, the som's sign, the SQL to copy, and what a sample person typed into a spreadsheet.
    '^(Russian|English).*(Яндекс Карты|2ГИС|сом|CREATE ROLE|Plan|plan by|budgets)',
    // A dashboard's name, in the covered header.
    '^truncated: "All restaurants"',
  ].join('|'),
);

/** A tour that starts on the profile, and can press rows by the names that the service gives them. */
async function fromProfile(tour: Tour, as?: 'marina') {
  await tour.open({ as, org: 'mindal' });
  await tour.tab('tab.profile');
  // A local function, because both the returned `look` and `lookAt` need the allowed texts.
  // Calling `tour.look` straight from `lookAt` would lose them.
  async function look(name: string, shown: Locator) {
    await tour.look(name, shown, { allow: ALLOWED });
  }
  // The spread comes first so that the `look` after it replaces the tour's own. With the spread
  // last, the tests would get the one without `ALLOWED`.
  return {
    ...tour,
    look,
    // `press` is given text keys, while names such as "Mindal Abay" come from the service's data
    // and have no key, so they go to the button helper as they are.
    row: (...names: (string | RegExp)[]) => pressNamed(tour.page, ...names),
    /** For what is below the fold. */
    async lookAt(name: string, shown: Locator) {
      // `nearest` scrolls by the least distance that brings the element into view, and not at all
      // if it is there already.
      await shown.evaluate((element) => element.scrollIntoView({ block: 'nearest' }));
      await look(name, shown);
    },
  };
}

test('the data screen, a new point and its tills', async ({ tour }) => {
  const { page, control, t, press, row, text, look, lookAt, leave } = await fromProfile(
    tour,
    'marina',
  );
  // Set before the section is opened, so that its first load gets the broken reply. `heal` then
  // has to run before the failure text is pressed, since that press is the retry.
  const heal = control.garble('GET /orgs/mindal/ingestion-progress');
  await press('org.groupData');
  await look('data-failed', text('mng.data.healthFailed'));
  heal();
  await press('mng.data.healthFailed');
  await look('data', text('mng.data.attention'));
  await press('mng.data.filterAttention');
  await lookAt('data-attention', text('org.footerDataSources'));
  await press('mng.data.attention');
  await look('data-status', text('mng.data.sheetTitle'));
  await lookAt('data-status-end', text('mng.data.sheetSyncNote'));
  await leave(text('mng.data.sheetTitle'));
  await press('mng.kassa.agentRelink');
  await look('data-agent-client', text('mng.kassa.agentPrompt'));
  await leave(text('mng.kassa.agentPrompt'));

  await press('mng.pt.addRow');
  await look('data-new-point', text('onb.points.name'));
  await press('onb.points.currency');
  await look('data-currency', text('onb.points.currencyTitle'));
  await leave(text('onb.points.currencyTitle'));
  await press('onb.points.city');
  await look('data-countries', text('onb.points.cityNone'));
  await press('onb.country.kz');
  // Matches the city in Latin or Cyrillic letters, with either vowel in the Latin form, so that
  // one pattern serves the tour's languages. The comma ties the match to the whole name.
  await look('data-cities', page.getByRole('button', { name: /^(Tar[ao]z|Тараз),/ }));
  await page.getByPlaceholder(t('onb.points.citySearch')).fill('qq');
  await look('data-cities-none', text('mng.geo.emptyCityHint'));
  // Three layers lie on one another here: the city list, the countries and the form of the new
  // point. They are left from the top down.
  await leave(text('mng.geo.emptyCityHint'));
  await leave(text('onb.points.cityNone'));
  await leave(text('onb.points.name'));

  // Lifts the attention filter that was pressed earlier, so that the point is looked for in the
  // full list.
  await press('mng.data.filterAll');
  await row(/^Mindal Abay/);
  await look('data-point', page.getByText('PostgreSQL'));
  await press('mng.obj.title');
  await look('data-object', text('mng.kassa.section'));
  await row(/^POS-4/);
  await look('data-till-department', text('mng.kassa.departmentTitle'));
  await leave(text('mng.kassa.departmentTitle'));
  // `exact` is needed because a label is otherwise matched by any part of it. The new name is left
  // unsaved on purpose: it is what makes Escape ask about discarding.
  await page.getByLabel(t('mng.obj.name'), { exact: true }).fill('Abay');
  await page.keyboard.press('Escape');
  await look('data-object-unsaved', text('common.discardTitle'));
  await press('dash.discardChanges');
  // The question has to be gone before the next `leave`, which is meant for the page beneath it.
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
  await leave(text('mng.src.pointFooter'));
  await leave(text('org.pointsSectionTitle'));
});

test('connecting a source', async ({ tour }) => {
  const { page, control, t, press, button, row, text, look, lookAt, leave } =
    await fromProfile(tour);
  // `let`, because the variable holds the undo of one fault at a time: first for the points, then
  // for the connections. The first is called before the second is assigned, or its undo would be
  // lost. The `[]` makes the reply an empty list, which leads to the empty state and not to the
  // failure.
  let heal = control.garble('GET /orgs/mindal/points', []);
  await press('org.groupData');
  await look('data-empty', text('empty.pointsSub'));
  await leave(text('empty.pointsSub'));
  heal();
  heal = control.garble('GET /orgs/mindal/connections', []);
  await press('org.groupData', 'mng.data.allGood');
  await look('data-status-calm', text('mng.data.sheetAllGoodSub'));
  await leave(text('mng.data.sheetAllGoodSub'));
  heal();
  await row(/^Mindal Navoi/);
  await look('data-point-empty', text('mng.src.pointFooter'));
  await press('mng.src.addRow');
  await look('data-catalogue', text('mng.cat.groupSales'));
  await lookAt('data-catalogue-end', text('mng.src.footer'));
  await row(/^2ГИС/);
  await look('data-connect-link', text('pp.willCome'));
  await leave(text('pp.willCome'));
  // The lookahead skips the row that continues with "Cloud" and takes the other one that starts
  // with "iiko ".
  await row(/^iiko (?!Cloud)/);
  await look('data-connect', text('mng.conn.encryptedNote'));
  // Each key completes a test id, so `server` fills `cred-server`. The password is the value that
  // matters: this one leads to the refusal looked at below.
  for (const [key, value] of Object.entries({ server: 'a.kz', login: 'api', password: 'wrong' }))
    await page.getByTestId(`cred-${key}`).fill(value);
  await press('onb.connect.connect');
  await look('data-connect-refused', text('mng.set.errAuth'));
  await leave(text('mng.set.errAuth'));
  await page.getByPlaceholder(t('mng.cat.search')).fill('qq');
  await look('data-catalogue-none', text('mng.cat.emptySub'));

  await page.getByPlaceholder(t('mng.cat.search')).fill('google');
  await row(/^Google Sheets/);
  await look('data-sheets', text('csrc.copy'));
  // The end of the address decides what the sample service finds: `xlsx` leads to the advice on
  // office files, and `plan`, filled in next, leads to the list of tabs.
  await page.getByLabel(t('csrc.gs.link')).fill('https://sheets.example/spreadsheets/d/xlsx');
  await press('csrc.check');
  await lookAt('data-sheets-excel', text('csrc.gs.officePaste'));
  await page.getByLabel(t('csrc.gs.link')).fill('https://sheets.example/spreadsheets/d/plan');
  await press('csrc.check');
  await page.getByRole('checkbox').first().click();
  await lookAt('data-sheets-tabs', text('srcTabs.descsMissing'));
  // The wizard is half filled, so Escape brings up a question instead of closing it.
  await page.keyboard.press('Escape');
  await look('data-wizard-leave', text('csrc.leaveTitle'));
  await press('csrc.leave');
  await text('csrc.copy').waitFor({ state: 'hidden' });

  await press('mng.src.addRow');
  await row(/^PostgreSQL/);
  await look('data-database', text('csrc.pg.ip'));
  // `as const` keeps the keys as literal types; a plain array would widen them to `string`. All
  // four fields get the same value, and the check is still expected to pass.
  for (const key of [
    'csrc.pg.host',
    'csrc.pg.database',
    'csrc.pg.user',
    'onb.cred.password',
  ] as const)
    await page.getByLabel(t(key), { exact: true }).fill('db.example.com');
  await press('csrc.check');
  await press('csrc.pg.preview');
  await lookAt('data-database-rows', page.getByText('updated_at'));
  await page.getByRole('checkbox').first().click();
  await press('onb.connect.connect');
  await lookAt('data-database-connected', button('csrc.done'));
});

test('a source in each state, and its sheets', async ({ tour }) => {
  const { page, control, press, button, row, text, look, lookAt, leave } = await fromProfile(tour);
  const back = () => leave(text('mng.src.manageSection'));
  await press('org.groupData');
  // Each entry gives the point to open, the end of the checkpoint's name and the text that proves
  // the state. The first one opens Mindal Dostyk and is looked at as `data-source-sign-in` by its
  // `mng.src.reauth`.
  for (const [point, name, key] of [
    [/^Mindal Dostyk/, 'sign-in', 'mng.src.reauth'],
    [/^Mindal Esil/, 'history', 'mng.src.syncCardFresh'],
    [/^Mindal Chuy/, 'rights', 'mng.src.feedsSection'],
  ] as const) {
    await row(point, /^iiko\./);
    // The state's own text differs from round to round, so this common section is awaited as the
    // sign that the page is open. `back` leaves by the same text.
    await text('mng.src.manageSection').waitFor();
    await look(`data-source-${name}`, text(key));
    await back();
    await leave(text('mng.src.pointFooter'));
  }

  await row(/^Mindal Abay/, /^iiko\./);
  await page.getByRole('button', { expanded: false }).first().click();
  await look('data-source', text('pp.reconciled').first());
  await lookAt('data-source-end', text('mng.rec.explain'));
  await press('mng.src.settings');
  await look('data-source-settings', text('mng.set.savedNote'));
  await leave(text('mng.set.savedNote'));
  await press('mng.src.refreshNow');
  await look('data-refresh', text('mng.ref.period'));
  await page.getByRole('radio').last().click();
  await lookAt('data-refresh-calendar', text('mng.ref.pickHint'));
  await leave(text('mng.ref.period'));
  await press('mng.src.disconnect');
  await look('data-disconnect', button('common.cancel'));
  // Leaving the question does not confirm it, so the source page is still there for `back`.
  await leave(page.getByRole('dialog'));
  await back();

  await row(/^PostgreSQL/);
  await look('data-source-schema', text('mng.src.schemaAccept'));
  await back();
  // The brackets hold a Latin C and a Cyrillic С, which look alike, so the row is found in either
  // spelling.
  await row(/^1[CС]/);
  await press('mng.onec.row');
  await look('data-upload', text('mng.onec.howTitle'));
  await lookAt('data-upload-end', text('mng.onec.historyTitle'));
  // Keeps the upload unanswered, so that the sending state lasts long enough to be looked at. The
  // release is not kept, as no later step needs the upload to end.
  control.hold(/^POST .*onecdt/);
  // The wait starts before the press and is awaited after it. Awaited at once it would block the
  // press, and started later it could miss the event.
  const chooser = page.waitForEvent('filechooser');
  await press('mng.onec.choose');
  const name = 'MINDAL_1C_2026_12_31_2359_00000001.dt';
  await (await chooser).setFiles({ name, mimeType: 'text/plain', buffer: Buffer.alloc(64) });
  await lookAt('data-upload-sending', page.getByText(name));
  await leave(text('mng.onec.howTitle'));
  await back();
  await row(/^Plan and budget/);
  await press('mng.src.settings');
  await look('data-sheets-settings', text('mng.set.sheetsFooter'));
  await press('mng.set.tabsLabel');
  await look('data-source-tabs', text('srcTabs.descLabel'));
  await leave(text('srcTabs.lead'));
});
