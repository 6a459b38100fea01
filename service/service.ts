import type { Route } from './http/routes.ts';
import type { Jobs } from './jobs/jobs.ts';
import type { Clock } from './world/clock.ts';
import type { Codes } from './world/codes.ts';
import type { World } from './world/records.ts';
import type { Sessions } from './world/sessions.ts';

/** What every endpoint group works with. */
export type Service = {
  /** People, organisations and dashboards: what every access check needs. */
  world: World;
  clock: Clock;
  codes: Codes;
  sessions: Sessions;
  jobs: Jobs;
  /** The API base, for links that the service hands out. */
  address(): string;
  /**
   * This service's one instance of a feature's state, created on first use. Other groups and tests
   * (`control.stateOf`) reach the same instance by passing the same function.
   */
  stateOf<State>(create: (service: Service) => State): State;
};

/** The endpoints of one feature. State that nobody else needs lives in the group's own variables. */
export type Group = (service: Service) => Route[];

export function createService(parts: Omit<Service, 'stateOf'>): Service {
  const states = new Map<unknown, unknown>();
  const service: Service = {
    ...parts,
    stateOf<State>(create: (service: Service) => State) {
      if (!states.has(create)) states.set(create, create(service));
      return states.get(create) as State;
    },
  };
  return service;
}
