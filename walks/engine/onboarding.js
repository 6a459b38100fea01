/*
 * Creates an organization with a location, connects a data source and builds a first dashboard
 * from a typed request. Each step starts on the screen that the one before it leaves, so their
 * order is fixed.
 */
import { press, see, type } from 'engine';

export default async function () {
  await press('Profile');
  await press(/^Switch organization/);
  await press('Create organization');
  await type('Organization name', 'Samsa House');
  await press('Continue');
  await type('Location name', 'Chorsu');
  await press('Continue');

  await press('iiko');
  for (const field of ['Server', 'Login', 'Password']) await type(field, 'samsa.example');
  await press('Connect');
  await press('Continue');

  await see(/^Loading history since /, 60);
  await press('Continue');
  await type('Describe your task…', 'Sales and guests');
  await press('Send');
  await press('Build', 60);
  await press('Open the dashboard', 120);
  await see('The day at a glance');
}
