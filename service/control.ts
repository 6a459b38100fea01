import type { Faults, Refusal, Requests } from './http/faults.ts';
import type { SeenRequest } from './http/server.ts';
import type { Service } from './service.ts';
import type { Person } from './world/records.ts';

type Parts = {
  service: Service;
  user: Person;
  faults: Faults;
  seen: { requests(which?: Requests): SeenRequest[]; forgetRequests(): void };
  url: string;
};

export type Control = ReturnType<typeof createControl>;

/** What a test may do to a running service besides calling it as the client does. */
export function createControl({ service, user, faults, seen, url }: Parts) {
  const { world, codes, sessions, jobs } = service;
  return {
    /** The person whom the scene is about; sign in with their e-mail address. */
    user,
    /** Everything the service holds; changes show in its next answers. */
    world,

    /** A token pair without the way through a sign-in. */
    session: (person = user.id) => sessions.issue(person),

    /** The code last sent to an address. */
    code: (email = user.email) => codes.last(email),

    /** Each of these returns the way to lift it again. */
    slow: (which: Requests, ms: number, times?: number) =>
      faults.add(which, { kind: 'slow', ms }, times),
    refuse: (which: Requests, refusal: Refusal = {}, times?: number) =>
      faults.add(which, { kind: 'refuse', refusal }, times),
    gateway: (which: Requests, status = 502, times?: number) =>
      faults.add(which, { kind: 'gateway', status }, times),
    silence: (which: Requests, times?: number) => faults.add(which, { kind: 'silent' }, times),
    cut: (which: Requests, times?: number) => faults.add(which, { kind: 'cut' }, times),
    /** Lifts all of them. */
    heal: faults.clear,

    /** Access tokens run out now: the client has to renew its pair. */
    expireTokens: sessions.expire,
    /** Sessions end now: the client has to sign in again. */
    endSessions: sessions.revoke,

    ...jobs.controls,

    /** A feature's own state and test controls, as in `stateOf(notificationFeed).deliver(…)`. */
    stateOf: service.stateOf,

    ...seen,

    /** Calls the API as a second client of this person would; resolves with the envelope. */
    async callAs(person: string, method: string, path: string, body?: unknown): Promise<unknown> {
      const { access_token } = sessions.issue(person);
      const reply = await fetch(`${url}/api/v1${path}`, {
        method,
        headers: { Authorization: `Bearer ${access_token}`, 'Content-Type': 'application/json' },
        body: body === undefined ? null : JSON.stringify(body),
      });
      return reply.json();
    },
  };
}
