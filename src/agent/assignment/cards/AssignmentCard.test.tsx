import { fireEvent, render, screen } from '@testing-library/react-native';
import { agent } from '../../../api/agent/agent';
import { resetSessionState } from '../../../lib/state/sessionReset';
import { openAppSettings } from '../../../platform/system/pushPermission';
import { getAssignment } from '../../stores/assignments';
import { anAssignment } from '../../testing/records';
import { AssignmentCard } from './AssignmentCard';

jest.mock('../../../platform/system/pushPermission', () => ({
  pushPermissionGranted: async () => false,
  openAppSettings: jest.fn(),
}));

const onActivated = jest.fn();

async function showDraft() {
  jest.spyOn(agent.assignments, 'get').mockResolvedValue(anAssignment('a', { status: 'draft' }));
  await render(
    <AssignmentCard
      orgId="org"
      assignmentId="a"
      changeId={null}
      currentDialogId="d"
      onOpenThread={jest.fn()}
      onEdit={jest.fn()}
      onActivated={onActivated}
    />,
  );
  return screen.findByTestId('assignment-launch');
}

beforeEach(() => {
  resetSessionState();
  onActivated.mockClear();
});

test('a launched draft says that notifications are off, and leads to the settings', async () => {
  jest.spyOn(agent.assignments, 'activate').mockResolvedValue(anAssignment('a'));
  const launch = await showDraft();
  expect(screen.queryByTestId('assignment-push-off')).toBeNull();
  await fireEvent.press(launch);
  await screen.findByTestId('assignment-push-off');
  await fireEvent.press(screen.getByRole('button'));
  expect(openAppSettings).toHaveBeenCalled();
  expect(onActivated).toHaveBeenCalledTimes(1);
});

test('a launch that is answered after a sign-out reaches nobody', async () => {
  jest.spyOn(agent.assignments, 'activate').mockImplementation(async () => {
    resetSessionState();
    return anAssignment('a');
  });
  await fireEvent.press(await showDraft());
  expect(getAssignment('a')).toBeNull();
  expect(onActivated).not.toHaveBeenCalled();
});
