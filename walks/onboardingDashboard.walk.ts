/*
 * Takes a new organisation from its name to its first dashboard while the owner keeps being led
 * away. At each long stage, loading, planning and building, the walk leaves for another
 * organisation, returns, and expects the same stage on the screen. The service's jobs advance only
 * when the walk steps them, which fixes the order of events.
 */
import { act } from '@testing-library/react-native';
import { setCurrentOrg } from '@/session/currentOrg';
import { launch } from './harness/app';
import { page } from './harness/device/webView';
import { eventually, gone, see } from './harness/screen';
import { fill, press } from './harness/user';

test('a new organisation ends with a dashboard, though its owner leaves midway and replies are lost', async () => {
  const { control } = await launch();
  // At an infinite pace no job finishes by itself, so a stage cannot pass while the walk is away
  // from it.
  control.paceJobs(Infinity);

  /** A push leads to another organisation; the set-up waits where it was. */
  async function leaveAndReturn(shown: string) {
    await act(async () => setCurrentOrg('mindal'));
    await gone(shown);
    await press({ role: 'tab', name: 'Profile' });
    await press(/^Switch organization/);
    await press('Create organization');
    await see(shown);
  }

  await press({ role: 'tab', name: 'Profile' });
  await press(/^Switch organization/);
  await press('Create organization');
  await fill('Organization name', 'Samsa House');
  await press('Continue');
  await fill('Location name', 'Chorsu');
  await press('Continue');
  await press(/^iiko$/);
  for (const name of ['Server', 'Login', 'Password']) await fill(name, 'samsa.example');
  await press({ role: 'button', name: 'Connect' });
  await see('Connected: iiko');
  await press('Continue');

  await see('Loading your data');
  await leaveAndReturn('Loading your data');
  control.stepJobs('history', 6);
  await see(/^Loading history since \d{4}$/);
  await press('Continue');

  const startPlan = /^POST .*\/first-dashboard\/plans$/;
  // The connections are dropped after the request has arrived but before its answer. The set-up
  // must still reach the planning stage, and the count at the end must stay at one, so the plan is
  // not asked for twice.
  const release = control.hold(startPlan, 1);
  await fill('Describe your task…', 'Sales and guests');
  await press('Send');
  await eventually(() => expect(control.requests(startPlan)).toHaveLength(1));
  control.dropConnections();
  release();
  await see('Planning your dashboard');
  await leaveAndReturn('Planning your dashboard');
  control.stepJobs('first-plan', 3);
  await press('Build');
  await see('Building your dashboard');
  await leaveAndReturn('Building your dashboard');
  control.stepJobs('first-build', 9);
  await press('Open the dashboard');
  await page('Revenue');
  await see('The day at a glance');
  expect(control.requests(startPlan)).toHaveLength(1);
});
