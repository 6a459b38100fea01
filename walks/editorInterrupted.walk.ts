/*
 * Interrupts the editor screens while their requests are held on the service: twice by switching
 * organisation and once by ending the session. Each time the order is the same: hold, press, wait
 * until the request has arrived, interrupt, release. Releasing earlier would let the request
 * finish before the interruption.
 */
import { act, screen } from '@testing-library/react-native';
import { openRoute } from '@/lib/navigation';
import { setCurrentOrgById } from '@/session/currentOrg';
import { launch } from './harness/app';
import { eventually, gone, see } from './harness/screen';
import { fill, press } from './harness/user';

/** Only a push or a link can do this to a pushed screen, so no browser test can. */
const switchTo = (org: string) => act(() => setCurrentOrgById(org));

test('the editor screens outlast a switch of organisation and a lost session in mid-request', async () => {
  const { control } = await launch({ scene: { widgets: 1 } });
  // Waits for an exact number of matching requests, so a repeated one fails as well.
  const arrived = (requests: string | RegExp, count = 1) =>
    eventually(() => expect(control.requests(requests)).toHaveLength(count));
  control.paceJobs(Infinity);

  await press('AI editor');
  let release = control.hold('/change-jobs');
  // Refuses just one request, and its reply comes after the switch. The typed text must still be
  // there on returning to 'mindal'.
  control.refuse('/change-jobs', {}, 1);
  await fill('What would you like to add?', 'Add Average check');
  await press('Send');
  await arrived('/change-jobs');
  await switchTo('tal');
  await gone('AI widget editor');
  release();
  await switchTo('mindal');
  await see('All restaurants');
  await press('AI editor');
  await eventually(() => screen.getByDisplayValue('Add Average check'));
  await press('Back');

  openRoute('dash-ai');
  await press('Select all');
  await press('Continue');
  await fill('Describe your task…', 'Morning sales review');
  await press('Send');
  release = control.hold(/POST .*dashboards$/);
  await press('Create dashboard');
  await arrived(/POST .*dashboards$/);
  await switchTo('tal');
  release();
  // The request waits for the new organisation's locations.
  await press('Select all');
  await press('Continue');
  await eventually(() => screen.getByDisplayValue('Morning sales review'));
  // The one request is from the first editor, so the interrupted creation has started no job.
  expect(control.requests('/change-jobs')).toHaveLength(1);

  await press('Send');
  release = control.hold('POST /orgs/tal/dashboards');
  await press('Create dashboard');
  await arrived('POST /orgs/tal/dashboards');
  // The session ends before the held request is released, so the app must lead to the sign-in
  // rather than to an error.
  control.endSessions();
  release();
  await see('Send code');
  await gone(/An unexpected error/);
}, 120_000);
