/*
 * Pins down how notification data maps to a destination. A missing `org_id` becomes null, and a
 * trigger with a dialog opens the agent's thread even though it also has a notification id.
 */
import { pushDestination, pushOpenTarget } from './pushDestination';

test.each([
  [
    { kind: 'dashboard', dash: 'd1', org_id: 'o1' },
    { opens: 'dashboard', id: 'd1', orgId: 'o1' },
  ],
  [
    { kind: 'dashboard-change', dash: 'd1' },
    { opens: 'dashboardEditor', id: 'd1', orgId: null },
  ],
  [
    { kind: 'conversation', id: 'c1' },
    { opens: 'conversation', id: 'c1', orgId: null },
  ],
  [
    { kind: 'trigger', payload: { dialog_id: 'a1' }, org_id: 'o1', notification_id: 'n1' },
    {
      opens: 'agentThread',
      thread: { dialogId: 'a1', assignmentId: null, messageId: null },
      orgId: 'o1',
    },
  ],
  [
    { kind: 'trigger', org_id: 'o1', notification_id: 'n1' },
    { opens: 'notification', notificationId: 'n1', orgId: 'o1' },
  ],
])('%j', (data, destination) => expect(pushDestination(data)).toEqual(destination));

// Covers a missing id, an empty one and unknown kinds. Both functions must give null, so that
// nothing is recorded for a tap that leads nowhere.
test.each([
  { kind: 'dashboard' },
  { kind: 'conversation', id: '' },
  { kind: 'weather' },
  { kind: 'pass', org_id: 'o1' },
  {},
])('%j opens nothing', (data) => {
  expect(pushDestination(data)).toBeNull();
  expect(pushOpenTarget(data)).toBeNull();
});
