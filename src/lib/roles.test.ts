/*
 * Checks the permission table role by role, then the rules that depend on more than a role: who
 * owns a dashboard, and whether an organisation is known yet.
 */
import {
  canBindKassas,
  canDeleteDashboard,
  canInviteMembers,
  canManageDashboardContent,
  canManageGrants,
  canManageOperationalData,
  canManageTeam,
  canRenameOrganization,
  canUseAiChat,
  chatAccess,
  ORG_ROLES,
  pendingChatAction,
  type OrgRole,
} from './roles';

/**
 * Values that must be granted nothing: no role yet, and a string outside `ORG_ROLES`, which needs
 * the cast to compile.
 */
const NOBODY = [undefined, null, 'owner' as OrgRole];

test.each([
  [canManageTeam, 'admin'],
  [canRenameOrganization, 'admin'],
  [canBindKassas, 'admin'],
  [canManageOperationalData, 'master_user admin'],
  [canManageGrants, 'master_user admin'],
  [canInviteMembers, 'master_user admin'],
  [canManageDashboardContent, 'regular master_user admin'],
  [canUseAiChat, 'user regular master_user admin'],
])('%p: %s', (allows, expected) => {
  // The filter keeps the order of `ORG_ROLES`, so expected names run from the least rights to the
  // most. A wrongly allowed undefined or null joins as an empty string, and the extra space fails
  // the comparison.
  const allowed = [...ORG_ROLES, ...NOBODY].filter((role) => allows(role));
  expect(allowed.join(' ')).toBe(expected);
});

test('an editor deletes only dashboards of their own', () => {
  expect(canDeleteDashboard('regular', true)).toBe(true);
  expect(canDeleteDashboard('regular', false)).toBe(false);
  expect(canDeleteDashboard('master_user', false)).toBe(true);
});

test('the chat before an organisation is known, and for a reader', () => {
  // With no organisation the chat is offered but not allowed; a known reader loses both.
  expect(chatAccess(null)).toEqual({ chatEnabled: true, chatAllowed: false });
  expect(chatAccess({ role: 'reader' })).toEqual({ chatEnabled: false, chatAllowed: false });
  expect([undefined, 'reader', 'user'].map((role) => pendingChatAction(role as OrgRole))).toEqual([
    'wait',
    'discard',
    'open',
  ]);
});
