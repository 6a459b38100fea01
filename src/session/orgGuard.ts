import { sessionGuard } from '@/lib/state/sessionReset';
import { currentOrgId } from './orgs/orgStores';

/** Call before an `await`; afterwards the result tells whether the same user is still in the same organisation. */
export function orgGuard(): () => boolean {
  const isSameSession = sessionGuard();
  const startedIn = currentOrgId.get();
  return () => isSameSession() && currentOrgId.get() === startedIn;
}
