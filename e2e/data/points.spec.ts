/*
 * Walks through adding, editing and deleting locations, called points in the requests, and through
 * binding a till to a kind of sale. Several scenarios look at what happens to open screens when a
 * save fails, arrives late or removes the thing being shown. Others cover the suggested currency
 * and a malformed list of sources. Each signs in afresh and reaches its screen through openData.
 */
import { button, press } from '../support/buttons.ts';
import { expect, test } from '../support/client.ts';
import { openSignedIn } from '../support/signedIn.ts';
import { openData } from './dataScreens.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('edits an object, binds a till, and lands on the data screen after deleting it', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await openData(page, /^Mindal Abay/, /^About the location/, /^POS-4/, 'Delivery');
  await expect(button(page, /^POS-4.*Delivery/)).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();

  // The spaces around the name are deliberate: after saving, the field is expected to hold "Mindal
  // Centre" without them.
  await page.getByLabel('Name', { exact: true }).fill(' Mindal Centre ');
  // No count is given, so saves keep being refused until heal is called.
  const heal = service.control.refuse('PATCH /orgs/mindal/points');
  await press(page, 'Back', 'Save changes');
  await expect(page.getByText('An unexpected error occurred').last()).toBeVisible();
  // After the failed save the question closes but the form stays open with its edits, which is why
  // Back and Save changes can be repeated.
  await expect(page.getByRole('dialog')).toBeHidden();
  heal();
  await press(page, 'Back', 'Save changes');
  await expect(page.getByLabel('Name', { exact: true })).toBeHidden();

  // Unsaved edits must not hold the screen back once its point is gone.
  await press(page, /^About the location/);
  await expect(page.getByLabel('Name', { exact: true })).toHaveValue('Mindal Centre');
  await page.getByLabel('Name', { exact: true }).fill('Other');
  await press(page, 'Delete location');
  // The page and the dialog both have a button with this label, so the search is limited to the
  // dialog to reach the confirming one.
  await page.getByRole('dialog').getByRole('button', { name: 'Delete location' }).click();
  await expect(page.getByText('Location deleted').last()).toBeVisible();
  await expect(page.getByText('About the location')).toHaveCount(0);
  await expect(button(page, /5 locations/)).toBeVisible();
});

test('deleting a point from the settings of its source closes that source too', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service);
  await openData(page, /^Mindal Abay/, /^Weather/, 'Settings');
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /location/ })
    .click();
  await press(page, 'Delete location');
  await page.getByRole('dialog').getByRole('button', { name: 'Delete location' }).click();
  // The point was opened from the settings of a weather source. With the point gone, that screen
  // must go too, as it would show a source that no longer has a place.
  await expect(page.getByText('Disconnect system')).toHaveCount(0);
  await expect(button(page, /5 locations/)).toBeVisible();
});

test('a slow save of one point leaves the next one in the form', async ({ page, service }) => {
  const save = Promise.withResolvers<void>();
  await openSignedIn(page, service, { as: 'marina', org: 'mindal' });
  await page.route('**/orgs/mindal/points*', async (route) => {
    // Holds back the saving request alone. Loading the list uses the same address and must go on,
    // or the screen would never be ready.
    if (route.request().method() === 'POST') await save.promise;
    await route.continue();
  });
  const name = page.getByLabel('Location name');
  await openData(page, '+ Add location');
  await name.fill('First');
  await press(page, 'Add location');
  // The locked field shows that the save is under way. Escape then leaves the form while the
  // request is still waiting.
  await expect(name).not.toBeEditable();
  await page.keyboard.press('Escape');
  await expect(name).toBeHidden();

  await press(page, '+ Add location');
  await name.fill('Second');
  // The first save completes with "Second" already typed in a new form. If its completion closed
  // or cleared that form, the next press could not add the second point.
  save.resolve();
  await expect(page.getByText('Location added').last()).toBeVisible();
  await press(page, 'Add location');
  await expect(button(page, /^Second\./)).toBeAttached();
});

test('the support team adds a point whose city suggests its currency', async ({
  page,
  service,
}) => {
  await openSignedIn(page, service, { as: 'marina', org: 'mindal' });
  await openData(page, '+ Add location');
  await page.getByLabel('Location name').fill('Mindal Registan');
  await press(page, 'City, Not set');
  await page.getByPlaceholder('Find a country…').fill('uz');
  await press(page, 'Uzbekistan');
  await page.getByPlaceholder('Find a city…').fill('sam');
  // Choosing Samarkand sets the currency to UZS without any input. Opening that row and picking
  // USD shows the suggestion can be overridden, and the final label confirms that USD was kept.
  await press(page, /^Samarkand/, /^Currency, UZS/, 'USD · $', 'Add location');
  await expect(
    button(page, 'Mindal Registan. Samarkand · USD. No sources connected'),
  ).toBeAttached();
});

test('bindings of the wrong shape leave the points listed and offer a retry', async ({
  page,
  service,
}) => {
  // Answers once with items as a number where a list belongs, though the status says OK. Later
  // requests reach the service, so the retry can succeed.
  await page.route(
    '**/orgs/mindal/connections',
    (route) => route.fulfill({ json: { status: 'OK', data: { items: 1 } } }),
    { times: 1 },
  );
  await openSignedIn(page, service);
  await openData(page);
  await expect(button(page, 'Mindal Abay. Almaty · KZT')).toBeVisible();
  await press(page, /^Could not load the state of your sources/, 'Need attention');
  // The filter hides the location without problems and keeps the one that needs a permission,
  // which requires the sources to have loaded properly on the retry.
  await expect(button(page, /^Mindal Abay/)).toBeHidden();
  await expect(button(page, /^Mindal Chuy.*Permission needed: iiko$/)).toBeVisible();
});
