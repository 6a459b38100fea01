/*
 * Walks through the pages that create a dashboard, checks the request they add up to, and then
 * moves the new dashboard into a new folder through its menu.
 */
import { launch } from './harness/app';
import { see } from './harness/screen';
import { back, drag, fill, longPress, press } from './harness/user';

test('support creates a dashboard with a look, and files it', async () => {
  const { control } = await launch({ as: 'marina', scene: { widgets: 1 } });
  await press('Choose dashboard');
  await press('New dashboard');
  await press(/^From scratch/);
  await fill('Dashboard name', 'Pizza nights');
  await press('Next');
  await see('Hamburger');
  await drag('Hamburger', { y: 120 });
  await press('Custom color');
  await press('Close palette');
  await press('Amber');

  // The back key turns one page, and the chosen look survives it.
  await back();
  await press('Next');
  await press('Create');
  await see('Dashboard created');
  // The drag from Hamburger has to end on the pizza, and Amber has to win over the custom colour
  // opened before it.
  expect(control.requests('POST /orgs/mindal/dashboards')[0]?.body).toMatchObject({
    personal: true,
    icon: '3d:pizza',
    color: 'amber',
  });

  await longPress(/^Pizza nights, /);
  await press('Move to folder');
  await press('New folder…');
  await fill('Name', 'Evenings');
  await press('Create');
  // The label carries the folder's count, so 1 means the dashboard was filed.
  await see('Evenings, 1');
});
