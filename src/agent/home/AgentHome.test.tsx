/*
 * Renders the agent home against held requests, which each test answers or refuses itself. The
 * cases cover how many rows are rendered and mounted, and what remains usable when one of the
 * lists fails to load.
 */
import '@/ui/sheet/sheet.testing';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { t } from '@/i18n/translate';
import { answer, refuse } from '@/session/testing/heldService';
import { AgentRow } from '../kit/AgentRow';
import { refreshAssignments } from '../stores/assignments';
import { refreshDialogs } from '../stores/dialogList';
import { aDialog, anAssignment } from '../testing/records';
import { AgentHome } from './AgentHome';

// The later spread wins, so the held service replaces the client's exports of the same name and
// the rest stay real.
jest.mock('@/api/client', () => ({
  ...jest.requireActual<object>('@/api/client'),
  ...jest.requireActual<object>('@/session/testing/heldService'),
}));
// The mock wraps the real row: the output is unchanged, but its renders can be counted.
jest.mock('../kit/AgentRow', () => ({
  AgentRow: jest.fn(jest.requireActual('../kit/AgentRow').AgentRow),
}));

beforeEach(() => jest.useFakeTimers());

/**
 * Fills the home of org 'o' with one assignment and the given number of dialogs, d0 onwards. It
 * starts both refreshes itself and then answers their requests.
 */
async function open(dialogs: number) {
  await render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <GestureHandlerRootView>
        <AgentHome tenant={{ orgId: 'o', userId: 'u' }} active />
      </GestureHandlerRootView>
    </SafeAreaInsetsContext>,
  );
  await act(async () => {
    void refreshDialogs('o');
    void refreshAssignments('o');
    await answer('GET /orgs/o/agent/jobs', []);
    await answer('GET /orgs/o/agent/assignments', [anAssignment('a')]);
    const listed = Array.from({ length: dialogs }, (_, n) => aDialog(`d${n}`));
    await answer('GET /orgs/o/agent/dialogs', listed);
  });
}

test('writing renders no row', async () => {
  await open(3);
  expect(AgentRow).toHaveBeenCalled();
  // Drops the calls of the first render, so that only focusing and typing are measured.
  jest.mocked(AgentRow).mockClear();
  const field = screen.getByPlaceholderText(t('agent.composerPlaceholder'));
  await fireEvent(field, 'focus');
  await fireEvent.changeText(field, 'Sales');
  expect(AgentRow).not.toHaveBeenCalled();
});

test('a long history mounts only the rows near the view', async () => {
  await open(300);
  // The rows of these dialogs share one label, which makes them countable: of 300, between 11 and
  // 49 may be mounted.
  const rows = screen.getAllByRole('button', { name: t('agent.newDialog') });
  expect(rows.length).toBeGreaterThan(10);
  expect(rows.length).toBeLessThan(50);
});

test('without the assignments the conversations are there all the same', async () => {
  // Nothing here calls a refresh, so the requests have to come from the screen itself.
  AppState.currentState = 'active';
  await render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <GestureHandlerRootView>
        <AgentHome tenant={{ orgId: 'other', userId: 'u' }} active />
      </GestureHandlerRootView>
    </SafeAreaInsetsContext>,
  );
  await act(async () => {
    await answer('GET /orgs/other/agent/jobs', []);
    await answer('GET /orgs/other/agent/dialogs', [aDialog('d')]);
    await refuse('GET /orgs/other/agent/assignments');
  });
  // The dialogs have arrived and the assignments have failed, so the row and the banner must show
  // together.
  expect(screen.getByRole('button', { name: t('agent.newDialog') })).toBeTruthy();
  // A pattern matches the title even if the button's name holds more than that.
  const banner = screen.getByRole('button', { name: new RegExp(t('agent.loadFailedTitle')) });
  await fireEvent.press(banner);
  // A retry asks for all three again, including the two that had succeeded.
  await act(async () => {
    await answer('GET /orgs/other/agent/jobs', []);
    await answer('GET /orgs/other/agent/dialogs', [aDialog('d')]);
    await answer('GET /orgs/other/agent/assignments', [anAssignment('a')]);
  });
  expect(screen.queryByText(t('agent.loadFailedTitle'))).toBeNull();
});
