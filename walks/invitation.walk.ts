/*
 * Follows an invitation link from the admin's call that creates it to the dashboards of the person
 * who accepts it, once in a live session and once after the service has ended that session. The
 * service's control object creates the link, ends the sessions, supplies the login code and logs
 * the requests, so the walk sees both sides.
 */
import { act } from '@testing-library/react-native';
import { routeUrl } from '@/app/links/followLinks';
import type { Control } from '../service/control';
import { launch } from './harness/app';
import { eventually, see } from './harness/screen';
import { fill, press, submit } from './harness/user';

async function openInvitation({ callAs }: Control) {
  const body = { role: 'user', dashboard_ids: [], label: null };
  const reply = await callAs('aigerim', 'POST', '/orgs/mindal/invites', body);
  const { url } = (reply as { data: { url: string } }).data;
  await act(() => routeUrl(url));
  await press('Accept invite');
}

test('an accepted invitation leads to the dashboards, also when the session has expired meanwhile', async () => {
  const { control } = await launch({ as: 'azamat' });
  await press({ role: 'tab', name: 'Profile' });
  await see('Sign out');
  await openInvitation(control);
  await see('Choose dashboard');

  control.endSessions();
  await openInvitation(control);
  await fill('Email', 'azamat@mindal.example');
  await submit('Email');
  const code = await eventually(() => {
    const sent = control.code('azamat@mindal.example');
    if (!sent) throw new Error('No code yet');
    return sent;
  });
  // Drops the first invitation's acceptance and whatever the last press sent before the login. The
  // single request counted below must therefore come after the code, with no second press on the
  // invitation.
  control.forgetRequests();
  await fill(/code/i, code);
  await eventually(() => expect(control.requests(/\/accept$/)).toHaveLength(1));
  await see('Choose dashboard');
});
