import type { Faults, Refusal, Requests } from './http/faults.ts';
import type { LoggedRequest } from './http/server.ts';
import type { Service } from './service.ts';
import type { Person } from './world/records.ts';

type Parts = {
  service: Service;
  user: Person;
  faults: Faults;
  requestLog: { requests(which?: Requests): LoggedRequest[]; forgetRequests(): void };
  url: string;
  dropConnections(): void;
};

export type Control = ReturnType<typeof createControl>;

/** A test's controls over a running service. */
export function createControl({ service, user, faults, requestLog, url, dropConnections }: Parts) {
  const { world, codes, sessions, jobs } = service;
  return {
    /** The scene's user; sign in with their e-mail address. */
    user,
    /** The shared records; changes show in the next response. */
    world,

    /** A token pair, skipping the sign-in. */
    session: (person = user.id) => sessions.issue(person),

    /** The code last sent to an address. */
    code: (email = user.email) => codes.last(email),

    /** Fault injection. Each returns a function that removes the fault. */
    slow: (which: Requests, ms: number, times?: number) =>
      faults.add(which, { kind: 'slow', ms }, times),
    refuse: (which: Requests, refusal: Refusal = {}, times?: number) =>
      faults.add(which, { kind: 'refuse', refusal }, times),
    gateway: (which: Requests, status = 502, times?: number) =>
      faults.add(which, { kind: 'gateway', status }, times),
    silence: (which: Requests, times?: number) => faults.add(which, { kind: 'silent' }, times),
    cut: (which: Requests, times?: number) => faults.add(which, { kind: 'cut' }, times),
    /** Carries requests out, but loses their replies. */
    loseReply: (which: Requests, times?: number) =>
      faults.add(which, { kind: 'unanswered' }, times),
    garble: (which: Requests, data: unknown = { unexpected: true }, times?: number) =>
      faults.add(which, { kind: 'garbled', data }, times),
    /** Keeps requests in flight until the returned function lets them through. */
    hold(which: Requests, times?: number) {
      const { promise: until, resolve } = Promise.withResolvers<void>();
      const remove = faults.add(which, { kind: 'held', until }, times);
      return () => {
        remove();
        resolve();
      };
    },
    /** Breaks every open connection now, also one that is still sending its request. */
    dropConnections,
    /** Removes all faults. */
    heal: faults.clear,

    /** Expires all access tokens: the client has to refresh. */
    expireTokens: sessions.expire,
    /** Revokes all sessions: the client has to sign in again. */
    endSessions: sessions.revoke,

    ...jobs.controls,

    /** A feature's own state and test controls, as in `stateOf(notificationFeed).deliver(…)`. */
    stateOf: service.stateOf,

    ...requestLog,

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
