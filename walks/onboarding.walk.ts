/*
 * Takes the set-up of an organisation forwards, backwards, out and in again, and then visits the
 * profile, the rules and the help chat in the same running app. The service's control object is
 * used both to count requests and to interfere, by storing a draft as another device would or by
 * holding back a reply. The steps form one chain: later ones rely on the organisation, the
 * locations and the request counts left by earlier ones.
 */
import { act } from '@testing-library/react-native';
import { openRoute } from '@/lib/navigation';
import { getCurrentOrgId, setCurrentOrg } from '@/session/currentOrg';
import { launch } from './harness/app';
import { answerAlert, setAppState } from './harness/device/system';
import { eventually, gone, see } from './harness/screen';
import { back, fill, press } from './harness/user';

test('sets up an organisation, then goes through the profile', async () => {
  const { control } = await launch();
  await press({ role: 'tab', name: 'Profile' });
  await press(/^Switch organization/);
  await press('Create organization');
  await fill('Organization name', 'Samsa House');
  await press('Continue');
  await see(/^Step 2 of/);
  await back();
  await see(/only its name can be changed/);
  await press('Continue');
  await fill('Location name', 'Chorsu');
  await press('Add another location');
  await see(/^Chorsu\. No city/);
  await fill('Location name', 'Old town');
  await press('Continue');

  await press('Google Sheets');
  await fill('Spreadsheet link', 'https://sheets.example/spreadsheets/d/plan.xlsx');
  await press('Check access');
  await see(/^This is an Excel file/);
  await back();
  await answerAlert('Leave');
  await gone('Check access');
  await press('Skip for now');
  await see('Build with AI from scratch');
  // Step 1 was continued twice, before and after the way back from step 2, yet the organisation
  // may be created only once.
  expect(control.requests(/POST \/orgs\/$/)).toHaveLength(1);

  // A set-up that was continued on another device is picked up on return.
  const orgId = control.world.organisations.at(-1)?.id;
  // The app's own write of the inactive draft has to land first, or it could overwrite the one
  // that is put below.
  const emptied = { data: { active: false } };
  const stored = () => control.callAs(control.user.id, 'GET', '/onboarding/draft');
  await eventually(async () => expect(await stored()).toMatchObject(emptied));
  const draft = { active: true, step: 2, state: { orgId, name: 'Samsa House' } };
  await control.callAs(control.user.id, 'PUT', '/onboarding/draft', draft);
  await setAppState('background');
  await setAppState('active');
  await see(/^Step 2 of/);
  await press('Add another location');

  // A push moves to another organisation during a save. The set-up waits, and then finds its point.
  const createPoint = `POST /orgs/${orgId}/points`;
  const release = control.hold(createPoint);
  await fill('Location name', 'Bazaar');
  await press('Continue');
  // Chorsu and Old town took one request each, so the held one for Bazaar is the third.
  await eventually(() => expect(control.requests(createPoint)).toHaveLength(3));
  // The organisation changes while the request is still held, so its reply arrives when another
  // organisation is current.
  await act(async () => setCurrentOrg('mindal'));
  release();
  await gone(/^Step 2 of/);
  await press({ role: 'tab', name: 'Profile' });
  await press(/^Switch organization/);
  await press('Create organization');
  await press('Continue');
  await see(/^Step 3 of/);
  // Still three: the set-up went on to step 3 without creating Bazaar again.
  expect(control.requests(createPoint)).toHaveLength(3);
  await press('Close');
  await answerAlert('Stop');

  // The new organisation is current here, as the switch button pressed further down shows, so it
  // has no rules yet.
  await act(async () => openRoute('metric-rules', { orgId: getCurrentOrgId() ?? '' }));
  await press('Open AI chat');
  await gone('No confirmed rules yet');
  await see('Attach');

  await press({ role: 'tab', name: 'Profile' });
  await press('Switch organization: Samsa House');
  await press(/^Mindal,/);
  await press('Notifications');
  await see('Quiet hours');
  await back();

  await act(async () => openRoute('metric-rules', { orgId: 'mindal' }));
  await press(/^Forget fact: The terrace/);
  await answerAlert('Forget fact');
  await gone(/^Forget fact: The terrace/);
  await back();

  await act(async () => openRoute('help-chat'));
  await fill('How do I…', 'How do I invite someone?');
  await press('Send');
  await see(/create an invitation link/);
});
