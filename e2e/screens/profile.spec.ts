import { test } from './screenTour.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('the profile and its settings', async ({ tour }) => {
  const { open, tab, press, text, look, leave } = tour;
  await open();
  await tab('tab.profile');
  await look('profile', text('profile.settings'));

  await press('profile.switchOrg');
  await look('profile-organisations', text('org.listTitle'));
  await leave(text('org.listTitle'));

  await press('screen.notif-settings');
  await look('profile-notifications', text('nset.about'));
  await press('nset.quietTime');
  await look('profile-quiet-hours', text('nset.from'));
  await leave(text('nset.from'));
  await leave(text('nset.about'));
});
