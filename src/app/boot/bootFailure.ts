import { isTransientError } from '@/api/errors';
import { errorCodeOf } from '@/lib/errorCode';

export const BOOT_DEADLINE_FAILURE = 'deadline';

type Loaded = PromiseSettledResult<unknown>;

/** "me TIMEOUT · orgs NETWORK": what support needs to know, in one line. */
export function describeBootFailure(user: Loaded, organisations: Loaded): string {
  return [describe('me', user), describe('orgs', organisations)].filter(Boolean).join(' · ');
}

/** Whether every failure is transient, so that signing in again wouldn't help. */
export function isTransientBootFailure(...results: Loaded[]): boolean {
  const failures = results.filter((result) => result.status === 'rejected');
  return failures.length > 0 && failures.every(({ reason }) => isTransientError(reason));
}

function describe(name: string, result: Loaded): string {
  return result.status === 'rejected' ? `${name} ${errorCodeOf(result.reason)}` : '';
}
