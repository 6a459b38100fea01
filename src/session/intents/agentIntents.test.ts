/*
 * Covers how ids are read from untyped push data and how the visible dialog steers requests and
 * pushes. The visible dialog and the listeners live in the module, so the steps of the second test
 * build on each other.
 */
import {
  agentThreadTarget,
  isVisibleAgentDialogPush,
  onAgentThreadReopened,
  releaseVisibleAgentDialog,
  requestAgentThread,
  setVisibleAgentDialog,
  visibleAgentDialogId,
} from './agentIntents';

const target = (
  dialogId: string | null,
  assignmentId: string | null,
  messageId: string | null,
) => ({
  dialogId,
  assignmentId,
  messageId,
});

// An empty string gives way to the payload's id, and the number 7 counts as no id. A message id
// alone yields null, as it names no thread.
test.each([
  ['its own ids', { dialog_id: 'd', message_id: 'm' }, target('d', null, 'm')],
  ['ids of the payload', { dialog_id: '', payload: { dialog_id: 'd' } }, target('d', null, null)],
  ['an assignment', { assignment_id: 'a', dialog_id: 7 }, target(null, 'a', null)],
  ['a message alone', { message_id: 'm' }, null],
  ['no record', 'd', null],
])('%s', (_, data, expected) => expect(agentThreadTarget(data)).toEqual(expected));

test('the dialog on screen hears of requests for it and shows its own pushes', () => {
  const reopened = jest.fn();
  onAgentThreadReopened(reopened);
  expect(isVisibleAgentDialogPush({ dialog_id: 'd' })).toBe(false);
  setVisibleAgentDialog('d');
  requestAgentThread(target('other', null, null));
  requestAgentThread(target('d', null, 'm'));
  expect(reopened.mock.calls).toEqual([[target('d', null, 'm')]]);
  expect(isVisibleAgentDialogPush({ dialog_id: 'd' })).toBe(true);
  // Releasing a dialog that is not the visible one must leave 'd' in place.
  releaseVisibleAgentDialog('other');
  expect(visibleAgentDialogId()).toBe('d');
});
