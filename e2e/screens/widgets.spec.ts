/*
 * Exercises the feed and what opens from it: a widget's detail and menu, the period sheets, the
 * empty and failed states, the choice between designs, and the library. `firstCard` serves both as
 * the thing to press and as proof that the feed has drawn. Faults are set before the action that
 * sends the request, so each state needs a fresh request, made by opening, retrying or changing
 * the period.
 */
import { holdFor, offerDesigns } from '../support/dashboardScreen.ts';
import { test, type Tour } from './screenTour.ts';

test.use({ options: { scene: { widgets: 2 } } });

/**
 * Matches the card by the wording around its title, so any widget fits. A locator is resolved anew
 * at each use, so one value stays good after the feed redraws.
 */
const firstCard = ({ page, pattern }: Tour) =>
  page.getByRole('button', { name: pattern('dash.openWidgetDetails') }).first();

test('the feed, its menu and a widget’s detail', async ({ tour }) => {
  const { page, open, press, button, text, look, leave } = tour;
  const card = firstCard(tour);
  await open();
  await look('feed', card);

  await card.click();
  const detail = page.getByTestId('widget-detail');
  await look('widget-detail', button('dash.closeWidgetDetails'));
  // The click moves the focus into the widget's own page.
  await detail.frameLocator('iframe').getByRole('heading').first().click();
  // Escape is now pressed inside the frame and must still close the detail that holds it.
  await leave(detail);

  await holdFor(card, text('dash.reorder'));
  await look('widget-menu', text('dash.reorder'));
  await text('dash.removeFromDash').click();
  await look('widget-remove', text('dash.removeWidgetConfirmTitle'));
  await leave(text('dash.removeWidgetConfirmTitle'));

  // Leaving the confirmation does not return to the menu, so it is opened again.
  await holdFor(card, text('dash.reorder'));
  await text('dash.reorder').click();
  await look('feed-reorder', button('dash.reorderDone'));
  await press('dash.reorderRemoveLabel');
  await look('feed-reorder-hide', text('dash.reorderRemoveConfirmTitle'));
  await leave(text('dash.reorderRemoveConfirmTitle'));
  // The earlier Escape closed only the question; this one ends the reordering.
  await leave(button('dash.reorderDone'));
});

test('the periods', async ({ tour }) => {
  const { page, open, press, button, text, look, leave } = tour;
  const period = page.getByTestId('dashboard-period');
  // One locator serves every sheet here. It is strict, so two dialogs open at once would fail the
  // step instead of picking either.
  const sheet = page.getByRole('dialog');
  await open();
  await period.click();
  await look('period-day', text('dash.dateTitle'));
  await leave(sheet);

  await press('period.week');
  await period.click();
  await look('period-week', sheet);
  await leave(sheet);

  await press('period.month');
  await period.click();
  // Brings the range button into view first, so that the screenshot shows it.
  await text('dash.chooseRangeInsteadOfMonth').scrollIntoViewIfNeeded();
  await look('period-month', sheet);
  await press('dash.chooseRangeInsteadOfMonth');
  await look('period-custom', text('dash.orPickRange'));
  await leave(sheet);
  await look('feed-custom', firstCard(tour));

  await press('dash.pickerTitle');
  // The dashboard's name is data, hence the list of spellings. There is no closing anchor, so a
  // caption may follow the name.
  await sheet
    .getByRole('button', { name: /^(Delivery|Доставка|Жеткирүү|Жеткізу|Yetkazish|Teslimat)/ })
    .click();
  await look('feed-range', button('dash.range.changeLabel'));
  await period.click();
  await look('period-range', text('dash.range.custom'));
  await leave(sheet);
});

test('a feed without widgets to show', async ({ tour }) => {
  const { page, control, open, press, text, look } = tour;
  // Holding the reply keeps the skeleton on screen until `release`; a quick reply could replace it
  // before `look` has finished.
  const release = control.hold('/widgets?');
  await open();
  await look('feed-loading', page.getByTestId('widget-skeleton-chart').first());
  release();

  const heal = control.cut('/widgets?');
  // Changing the period asks for the widgets again, which is what runs into the cut.
  await press('period.week');
  await look('feed-failed', text('dash.widgetsLoadError'));
  heal();

  // The reply succeeds, but this one widget carries an error, so the feed must still draw a card
  // for it.
  const broken = { id: 'broken', title: 'Mindal', error: 'timeout' };
  control.garble('/widgets?', { widgets: [broken] }, 1);
  await text('dash.retry').click();
  await look('feed-broken-widget', firstCard(tour));

  control.garble('/widgets?', { widgets: [] });
  await press('period.month');
  await look('feed-empty', text('dash.emptyBtn'));

  // The list of dashboards becomes empty only now, as the states above needed one to belong to.
  // Opening the picker reads the list again, and the feed behind it then changes too.
  control.garble(/\/dashboards$/, []);
  await press('dash.pickerTitle');
  await look('picker-empty', page.getByRole('dialog').getByText(tour.t('empty.dashTitle')));
  await tour.leave(page.getByRole('dialog'));
  await look('feed-no-dashboards', text('dash.newWithAi'));
});

test('a widget’s designs', async ({ tour }) => {
  const { page, control, open, press, button, text, look, leave } = tour;
  // Comes before `open`, so that the first feed already has a choice waiting.
  offerDesigns(control);
  await open();
  await look('feed-choice', button('dash.choicePendingAction'));
  const heal = control.cut(/variants$/);
  await press('dash.choicePendingAction');
  await look('variants-failed', text('editor.variantsLoadError'));
  heal();
  await text('dash.retry').click();
  const carousel = page.getByTestId('variant-carousel');
  // Feed cards have buttons with the same name, so the search stays within the carousel.
  const preview = carousel.getByRole('button', { name: tour.pattern('dash.openWidgetDetails') });
  await look('variants', preview.first());

  await press('editor.variantsNext');
  // `force` skips Playwright's checks before clicking, including the one that nothing else would
  // receive the click.
  await text('editor.variantsDirectorPick').click({ force: true });
  await look('variants-why', text('editor.variantWhy'));
  await press('editor.variantEditAction');
  await look('variants-edit', text('editor.variantScopeHintAll'));
  await leave(text('editor.variantEditTitle'));
  await leave(carousel);
});

test('the widget library', async ({ tour }) => {
  const { page, control, open, press, button, text, look, leave, t } = tour;
  const list = page.getByTestId('library-list');
  await open({ as: 'marina' });
  await look('feed-support', firstCard(tour));
  await press('dash.aiEditorFab');
  const heal = control.cut('/widget-catalog');
  await press('editor.templatesTitle');
  await look('library-failed', button('dash.retry'));
  heal();
  await press('dash.retry');
  // Only buttons that contain an image count as tiles, which leaves out the list's other buttons.
  const tile = list.getByRole('button').filter({ has: page.locator('img') });
  await look('library', tile.first());

  // The first one is hidden on this dashboard, and has no live preview.
  await tile.nth(1).click();
  await look('library-preview', button('editor.openWidgetFull'));
  await press('editor.openWidgetFull');
  // Waiting for the button to go makes sure that the full view has taken over before its frame is
  // looked for.
  await button('editor.openWidgetFull').waitFor({ state: 'hidden' });
  // The preview below shows the same widget, untitled.
  const full = page.getByRole('dialog').locator('iframe:not([title=""])');
  await look('library-detail', full);
  await full.contentFrame().getByRole('heading').first().click();
  await page.keyboard.press('Escape');
  // The button's return shows that Escape closed the full view alone. Without this wait the next
  // Escape could come too early.
  await button('editor.openWidgetFull').waitFor();
  await leave(text('editor.widgetPreviewTitle'));

  await press('dashEditor.lib.tabSystem', 'dashEditor.lib.topic.finance');
  await look('library-system', text('dashEditor.lib.unavailable'));
  await text('dashEditor.lib.unavailable').click();
  await look('library-unavailable', button('dashEditor.lib.connect'));
  await leave(text('editor.widgetPreviewTitle'));

  // `zz` is a search without matches, which brings up the empty result.
  await page.getByPlaceholder(t('editor.searchPlaceholder')).fill('zz');
  await look('library-nothing', text('editor.libraryNoResults'));
  await leave(list);
});
