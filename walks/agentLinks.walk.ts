/*
 * Drives one launched app through a chain of agent pushes and links, so each step starts from the
 * organisation, open thread and typed text that the step before left. The handlers are called
 * directly inside act, and the waits that follow watch the screen, the current organisation and
 * the requests the service received. A thread's draft has to outlive its screen, while the help
 * chat has to ask before it loses one.
 */
import { act, screen } from '@testing-library/react-native';
import { routeUrl } from '@/app/links/followLinks';
import { routePushData } from '@/app/push/pushRouting';
import { openRoute, topRoute } from '@/lib/navigation';
import { getCurrentOrgId, switchOrg } from '@/session/currentOrg';
import { agentState } from '../service/groups/agent/agentState';
import { launch } from './harness/app';
import { answerAlert } from './harness/device/system';
import { eventually, gone, see } from './harness/screen';
import { back, fill } from './harness/user';

jest.mock('expo-gl', () => ({ GLView: () => null }));

test('pushes and a link open their threads, in their organisation and each on one screen', async () => {
  const { control } = await launch({ scene: { widgets: 1 } });
  await see({ role: 'tab', name: /Agents/ });
  // Starting from another organisation is what gives the later check for 'mindal' its meaning: the
  // push itself has to switch.
  await act(async () => switchOrg('tal'));
  const [release] = control.stateOf(agentState).release('mindal', 'voids', 'Tea', 'Tea deleted');
  const push = { kind: 'trigger', org_id: 'mindal', assignment_id: 'voids' };

  // The tab has not been opened yet, so only the assignment's id is known.
  await act(() => routePushData(push));
  await see('Ask about “Register”…');
  expect(getCurrentOrgId()).toBe('mindal');
  // The push named only 'voids', so a read request for 'voids-aigerim' shows that the app found
  // the dialog by itself.
  await eventually(() => expect(control.requests(/voids-aigerim\/read/)).not.toHaveLength(0));

  await act(() => routePushData({ ...push, dialog_id: 'voids-aigerim', message_id: release?.id }));
  await act(() => routeUrl('pelmora://live/agent/mindal/delivery-aigerim/job'));
  await see('Conversation');
  // Three arrivals, but two steps back reach home: both pushes for 'voids' share one screen, under
  // the delivery thread.
  await back();
  await gone('Conversation');
  await back();
  await eventually(() => expect(topRoute.get()).toBe('home'));
  await see('5 agents running');

  // A push for a tab closes the thread, where the question waits for the user's return.
  const openDashboard = () => routePushData({ kind: 'dashboard', dash: 'network' });
  await act(() => routePushData(push));
  await fill('Ask about “Register”…', 'Who deleted it?');
  await act(openDashboard);
  await see('All restaurants');
  expect(topRoute.get()).toBe('home');
  await act(() => routePushData(push));
  await eventually(() => screen.getByDisplayValue('Who deleted it?'));
  await act(async () => switchOrg('tal'));
  await gone('Ask about “Register”…');
  await act(() => routePushData(push));
  await eventually(() => screen.getByDisplayValue('Who deleted it?'));

  // Nothing keeps what is typed here, so a push asks before it closes the screen.
  await act(async () => openRoute('help-chat'));
  await fill('How do I…', 'How do I invite someone?');
  await act(openDashboard);
  await answerAlert('Cancel');
  // getByDisplayValue throws when nothing matches, so the bare call is the check that Cancel kept
  // the text.
  screen.getByDisplayValue('How do I invite someone?');
  await act(openDashboard);
  await answerAlert('Discard changes');
  await see('All restaurants');
  expect(topRoute.get()).toBe('home');
});
