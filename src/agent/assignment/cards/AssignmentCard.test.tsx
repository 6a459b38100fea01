/*
 * Renders the card against a stubbed assignments API and checks what the user sees and which
 * callbacks run. The session state is reset before each test, so a record stored by one test can't
 * satisfy the next. Launch tests go through showDraft, which serves a draft and hands back its
 * launch pill. The last test holds the server's reply open to look at the card between an old
 * record and the fresh one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { agent } from '@/api/agent/agent';
import type { Assignment } from '@/api/agent/assignment';
import { resetSessionState } from '@/lib/state/sessionReset';
import { openAppSettings } from '@/platform/system/pushPermission';
import { getAssignment, rememberAssignment } from '../../stores/assignments';
import { anAssignment } from '../../testing/records';
import { AssignmentCard } from './AssignmentCard';

// Permission is answered with false because PushOffNotice draws for exactly that value. The
// settings call is a bare mock, so pressing its pill can be observed without leaving the app.
jest.mock('@/platform/system/pushPermission', () => ({
  pushPermissionGranted: async () => false,
  openAppSettings: jest.fn(),
}));

const onActivated = jest.fn();

const showCard = (changeId: string | null) =>
  render(
    <AssignmentCard
      orgId="org"
      assignmentId="a"
      changeId={changeId}
      currentDialogId="d"
      onOpenThread={jest.fn()}
      onEdit={jest.fn()}
      onActivated={onActivated}
    />,
  );

/**
 * The draft arrives through the card's own load, so the pill has to be awaited with findBy rather
 * than read at once.
 */
async function showDraft() {
  jest.spyOn(agent.assignments, 'get').mockResolvedValue(anAssignment('a', { status: 'draft' }));
  await showCard(null);
  return screen.findByTestId('assignment-launch');
}

beforeEach(() => {
  resetSessionState();
  onActivated.mockClear();
});

test('a launched draft says that notifications are off, and leads to the settings', async () => {
  jest.spyOn(agent.assignments, 'activate').mockResolvedValue(anAssignment('a'));
  const launch = await showDraft();
  // The notice belongs to the active status, so it must be absent while the card still shows a
  // draft.
  expect(screen.queryByTestId('assignment-push-off')).toBeNull();
  await fireEvent.press(launch);
  await screen.findByTestId('assignment-push-off');
  // getByRole fails unless exactly one button matches. The launched pill has no onPress and is a
  // plain view, which leaves the settings pill.
  await fireEvent.press(screen.getByRole('button'));
  expect(openAppSettings).toHaveBeenCalled();
  expect(onActivated).toHaveBeenCalledTimes(1);
});

test('a launch that is answered after a sign-out reaches nobody', async () => {
  // The reset runs inside the request, before its answer, which puts the sign-out between the
  // press and the reply.
  jest.spyOn(agent.assignments, 'activate').mockImplementation(async () => {
    resetSessionState();
    return anAssignment('a');
  });
  await fireEvent.press(await showDraft());
  expect(getAssignment('a')).toBeNull();
  expect(onActivated).not.toHaveBeenCalled();
});

test('a new change isn’t called replaced while the record from before it is refreshed', async () => {
  // A promise resolved by hand keeps the refresh pending, so the loading state can be asserted
  // before the reply lands.
  const reply = Promise.withResolvers<Assignment>();
  jest.spyOn(agent.assignments, 'get').mockReturnValue(reply.promise);
  // This stored record doesn't carry change 'c', which is what makes it outdated for the card
  // shown next.
  rememberAssignment('org', anAssignment('a'));
  await showCard('c');
  expect(screen.getByTestId('assignment-card-loading')).toBeOnTheScreen();
  await act(async () => reply.resolve(anAssignment('a', { pending_change: { id: 'c' } })));
  expect(screen.getByTestId('assignment-apply')).toBeOnTheScreen();
});
