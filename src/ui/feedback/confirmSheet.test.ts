/*
 * Checks where a question is shown, which buttons it gets and which answers count. The system
 * alert is replaced by a mock, so that a test can press its recorded buttons, and the clock is set
 * by hand, as an answer that comes too early is not accepted.
 */
import { Alert } from 'react-native';
import { currentOrgId } from '@/session/orgs/orgStores';
import { confirmSheet, setWebConfirmPresenter } from './confirmSheet';

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const clock = jest.spyOn(performance, 'now');
// `mockClear` forgets the calls but keeps the empty implementation, so no real dialog opens.
beforeEach(() => {
  alert.mockClear();
  clock.mockReturnValue(0);
});

const actions = ['Save', 'Copy', 'Delete', 'Archive'].map((label) => ({
  label,
  onPress: jest.fn(),
}));

// Actions are passed on in reverse, with Cancel first while there is room. Three actions fill the
// dialog, so Cancel is left out.
test.each([
  [1, ['Отмена', 'Save']],
  [2, ['Отмена', 'Copy', 'Save']],
  [3, ['Delete', 'Copy', 'Save']],
])('%i actions fit the system dialog', (count, labels) => {
  confirmSheet({ title: 'Leave?', message: 'Changes get lost', actions: actions.slice(0, count) });
  const [, text, buttons] = alert.mock.calls[0] ?? [];
  expect(text).toBe('Leave?\n\nChanges get lost');
  expect(buttons?.map(({ text: label }) => label)).toEqual(labels);
});

test('more actions go to the own list, and to nobody’s harm when there is none', () => {
  const onCancel = jest.fn();
  const present = jest.fn();
  const remove = setWebConfirmPresenter(present);
  const confirmation = { title: 'What now?', actions, onCancel };

  confirmSheet(confirmation);
  expect(present).toHaveBeenCalledWith(expect.objectContaining({ title: 'What now?' }));
  expect(onCancel).not.toHaveBeenCalled();

  // With no presenter left, four actions have nowhere to go, and the question is cancelled instead
  // of staying unanswered.
  remove();
  confirmSheet(confirmation);
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(alert).not.toHaveBeenCalled();
});

/** Presses the last button of the newest question, at this time. */
function answer(at: number) {
  clock.mockReturnValue(at);
  alert.mock.lastCall?.[2]?.at(-1)?.onPress?.();
}

test('an answer given after an organisation switch cancels', () => {
  const [onPress, onCancel] = [jest.fn(), jest.fn()];
  confirmSheet({ title: 'Delete?', actions: [{ label: 'Delete', onPress }], onCancel });
  // The question remembers the organisation it was asked in, so the switch has to come between
  // asking and answering.
  currentOrgId.set('another');
  answer(1000);
  expect(onPress).not.toHaveBeenCalled();
  expect(onCancel).toHaveBeenCalledTimes(1);
});

test('a question that a double tap has answered is asked again, unless another has replaced it', () => {
  const [onPress, onCancel] = [jest.fn(), jest.fn()];
  const question = {
    title: 'Delete?',
    actions: [{ label: 'Delete', destructive: true, onPress }],
    onCancel,
  };
  confirmSheet(question);
  // The presses at 600 and 1300 don't delete, the one at 2100 does: counted from the press before,
  // that is 700 ms against 800.
  answer(600);
  answer(1300);
  expect(onPress).not.toHaveBeenCalled();
  answer(2100);
  expect(onPress).toHaveBeenCalledTimes(1);

  confirmSheet(question);
  const replaced = alert.mock.lastCall?.[3];
  confirmSheet({ title: 'Leave?', actions: [] });
  // Cleared after the second question, so that the last check would see the first one being shown
  // again.
  alert.mockClear();
  replaced?.onDismiss?.();
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(alert).not.toHaveBeenCalled();
});

test.each([
  [300, 0],
  [450, 1],
])('what does no harm, picked after %d ms, acts %d times', (at, times) => {
  const onPress = jest.fn();
  confirmSheet({ title: 'Morning', actions: [{ label: 'Rename', onPress }] });
  answer(at);
  expect(onPress).toHaveBeenCalledTimes(times);
});
