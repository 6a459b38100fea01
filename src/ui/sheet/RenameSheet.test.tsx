/*
 * Tests renaming through the text field, as a user would: type, submit, then let the save succeed
 * or fail. The save is a promise that the tests settle by hand, so they can act while it is
 * pending. Unmounting and opening the sheet again shows which names outlive it.
 */
import './sheet.testing';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { RenameSheet } from './RenameSheet';

/**
 * Given up front, since no native side measures the insets in a test and the provider would render
 * nothing without them.
 */
const METRICS = {
  frame: { x: 0, y: 0, width: 402, height: 874 },
  insets: { top: 24, right: 0, bottom: 24, left: 0 },
};

/**
 * Belongs to the latest `onSave` call; an earlier promise can no longer be settled.
 */
let answer: { resolve: () => void; reject: (error: Error) => void };
const onSave = jest.fn(
  () => new Promise<void>((resolve, reject) => (answer = { resolve, reject })),
);
const onClose = jest.fn();
// Clears the recorded calls but keeps the implementation of `onSave`; a reset would remove it.
beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

const sheet = (subjectId: string, initialName: string) => (
  <SafeAreaProvider initialMetrics={METRICS}>
    <RenameSheet visible title="Имя" {...{ subjectId, initialName, onSave, onClose }} />
  </SafeAreaProvider>
);
const open = (subjectId = 'kitchen') => render(sheet(subjectId, 'Кухня'));

/**
 * Returns the submit step. It finds the field by the typed text, so submitting also proves that
 * the text is still there, spaces included.
 */
async function type(name: string) {
  await open();
  await fireEvent.changeText(screen.getByDisplayValue('Кухня'), name);
  return () => fireEvent(screen.getByDisplayValue(name), 'submitEditing');
}

test('a new name is sent once, and stays to be changed when it could not be saved', async () => {
  const save = await type(' Бар ');
  await save();
  // The first save is still pending here, so this submit must be ignored.
  await save();
  expect(onSave.mock.calls).toEqual([['Бар']]);

  await act(async () => answer.reject(new Error('No connection')));
  expect(onClose).not.toHaveBeenCalled();
  // Accepted again, because the failure has ended the pending state.
  await save();
  await act(async () => answer.resolve());
  expect(onClose).toHaveBeenCalledTimes(1);
});

test.each(['', ' Кухня '])('"%s" closes without a save', async (name) => {
  const save = await type(name);
  await save();
  expect(onSave).not.toHaveBeenCalled();
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a name whose save fails after the sheet has gone returns to its subject only', async () => {
  const save = await type('Бар');
  await save();
  await screen.unmount();
  await act(async () => answer.reject(new Error('No connection')));

  // Has the same initial name, so the subject's id alone tells the two apart.
  await open('namesake');
  expect(screen.getByDisplayValue('Кухня')).toBeTruthy();
  await open();
  expect(screen.getByDisplayValue('Бар')).toBeTruthy();
});

test('what is typed stays when a colleague gives another name meanwhile', async () => {
  await type('Бар');
  await screen.rerender(sheet('kitchen', 'Зал'));
  expect(screen.getByDisplayValue('Бар')).toBeTruthy();
});
