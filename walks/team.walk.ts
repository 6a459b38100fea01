/*
 * Walks through managing a team in one session: an invitation made and withdrawn, a member's
 * access, history and role, a dashboard renamed and deleted, and last the user's own account. Most
 * steps are confirmed by the text on screen; the final one also looks into the service's data.
 * Deleting the account has to come last because it ends the session.
 */
import { launch } from './harness/app';
import { answerAlert } from './harness/device/system';
import { eventually, gone, see } from './harness/screen';
import { back, fill, press, submit } from './harness/user';

test('invites, manages a member and a dashboard, and deletes the account', async () => {
  const { control } = await launch();
  await press('Profile');
  await press('Team');
  await press('Invite a teammate');
  await fill({ role: 'textbox' }, 'Timur');
  await press('Continue');
  await press({ role: 'checkbox', name: 'Almaty' });
  await press('Create');
  await press('Done');
  await press(/^Delete link: /);
  await answerAlert('Delete link');
  await gone('Timur');

  await press(/^Daniyar/);
  await press('Select all');
  await see('Sees 4 of 4');
  await press('Usage history');
  await press({ role: 'button', name: 'Show more' });
  await gone('Show more');
  await press({ role: 'button', name: 'AI chat' });
  await press('Question to the AI chat');
  await see('AI answer');
  // The first back closes just the answer; the second leaves the history for the member's page.
  await back();
  await gone('AI answer');
  await back();
  await press('Role, Supervisor');
  await press({ role: 'radio', name: 'Director' });
  // The new role replaces the count “4 of 4” with access that follows from the role.
  await see('Sees all dashboards by role');
  await press('Remove from organization');
  await answerAlert('Remove');
  await see('6 members');
  await back();

  await press({ role: 'button', name: /^Dashboards/ });
  await press({ role: 'button', name: 'Almaty' });
  await fill('Dashboard name', 'South');
  await submit('Dashboard name');
  await see('Name saved');
  await press('Built from these locations');
  await press(/^Mindal Esil, /);
  await press('Done');
  await see('Locations saved');
  await press('Delete dashboard');
  await answerAlert('Delete dashboard');
  // The dashboard was renamed from Almaty, so it is the new name that must disappear.
  await gone('South');
  await back();

  await press('Team');
  await press('Delete account');
  await answerAlert('Delete permanently');
  await see('Skip');
  // The first screen may return before the service has dropped the person, hence the wait.
  await eventually(() => expect(control.world.people.map(({ id }) => id)).not.toContain('aigerim'));
});
