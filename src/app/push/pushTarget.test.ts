/*
 * Pins down how payloads become targets, which organisation each must have current first, and
 * which payloads open nothing. The last two rows of the first table belong together: a trigger
 * with a dialog opens its thread, one without falls back to the notification, whose organisation
 * travels in the intent and is therefore null here.
 */
import { organisationOf, pushOpenTarget, pushTarget } from './pushTarget';

test.each([
  [{ kind: 'dashboard', dash: 'd1', org_id: 'o1' }, { opens: 'dashboard', id: 'd1' }, 'o1'],
  [{ kind: 'dashboard-change', dash: 'd1' }, { opens: 'dashboardEditor', id: 'd1' }, null],
  [{ kind: 'conversation', id: 'c1' }, { opens: 'conversation', id: 'c1' }, null],
  [
    { kind: 'trigger', payload: { dialog_id: 'a1' }, org_id: 'o1', notification_id: 'n1' },
    { opens: 'agentThread', thread: { dialogId: 'a1', assignmentId: null, messageId: null } },
    'o1',
  ],
  [
    { kind: 'trigger', org_id: 'o1', notification_id: 'n1' },
    { opens: 'notification', intent: { orgId: 'o1', notificationId: 'n1' } },
    null,
  ],
])('%j', (data, target, organisation) => {
  const found = pushTarget(data);
  expect(found).toEqual(target);
  expect(found && organisationOf(data, found)).toBe(organisation);
});

// An empty id is refused like an absent one, and nothing may be recorded where nothing opens.
test.each([
  { kind: 'dashboard' },
  { kind: 'conversation', id: '' },
  { kind: 'weather' },
  { kind: 'pass', org_id: 'o1' },
  {},
])('%j opens nothing', (data) => {
  expect(pushTarget(data)).toBeNull();
  expect(pushOpenTarget(data)).toBeNull();
});
