/*
 * Covers invitations that overlap, using a held service that replies only when the test answers,
 * so the order of the replies is set by hand. One test answers two lookups in reverse, the other
 * opens a second invitation in the middle of an acceptance.
 */
import { resetSessionState } from '@/lib/state/sessionReset';
import { getCurrentOrgId } from '@/session/currentOrg';
import { answer, forgetRequests } from '@/session/testing/heldService';
import { finishAcceptInvite, resolveInvite } from './invitation';
import { invitation } from './openInvitation';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({ apiEnabled: true }));
jest.mock('@/analytics/analytics');

const invite = (name: string) => ({ org_name: name, role: 'user', invited_by: null });
const card = () => invitation.get()?.orgName;

beforeEach(() => {
  resetSessionState();
  forgetRequests();
  // The session reset drops only an invitation that has already been joined, so any other is
  // removed here.
  invitation.set(null);
});

test('the invitation opened last is shown, whichever reply is slower', async () => {
  void resolveInvite('first-token');
  void resolveInvite('second-token');
  await answer('GET /invites/second-token', invite('Second'));
  await answer('GET /invites/first-token', invite('First'));
  expect(card()).toBe('Second');
});

test('an invitation opened while another is being accepted waits for its answer', async () => {
  void resolveInvite('first-token');
  await answer('GET /invites/first-token', invite('First'));
  const accepted = finishAcceptInvite();
  void resolveInvite('second-token');
  await answer('GET /invites/second-token', invite('Second'));
  // What the user has belonged to before, in case the reply is lost.
  await answer('GET /orgs/', []);
  const joined = { org_id: 'a', org_name: 'First', already_member: false };
  await answer('POST /invites/first-token/accept', joined);
  await answer('GET /orgs/', [{ id: 'a', name: 'First', role: 'user' }]);
  await accepted;
  // The acceptance clears only the card with its own token, so 'Second' stays. Being no longer the
  // latest opening, it also skips setCurrentOrg, yet 'a' is current once the list has been
  // answered.
  expect([card(), getCurrentOrgId()]).toEqual(['Second', 'a']);
});
