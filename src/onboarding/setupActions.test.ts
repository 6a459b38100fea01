/*
 * Checks that a submission still waiting for the service stops once the session is reset, so its
 * late reply can't write into the next draft.
 */
import { resetSessionState } from '@/lib/state/sessionReset';
import { answer } from '@/session/testing/heldService';
import { editDraft, getDraft } from './draft';
import { submitOrganisation } from './setupActions';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/platform/network/service', () => ({ apiEnabled: true }));

test('a set-up that is tried again ends with its session, not in the next user’s draft', async () => {
  // The attempt makes `submitOrganisation` refresh the organisations first; the reset falls into
  // that wait.
  editDraft({ active: true, name: 'Cafe', orgAttempt: { before: [], names: ['Cafe'] } });
  void submitOrganisation();
  resetSessionState();
  editDraft({ active: true, name: 'Bar' });
  await answer('GET /orgs/', []);
  expect(getDraft()).toMatchObject({ name: 'Bar', orgAttempt: null });
});
