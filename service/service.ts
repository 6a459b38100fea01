import type { Route } from './http/routes.ts';
import type { Clock } from './world/clock.ts';
import type { Codes } from './world/codes.ts';
import type { Jobs } from './world/jobs.ts';
import type { World } from './world/records.ts';
import type { Sessions } from './world/sessions.ts';

/** What every endpoint group works with. */
export type Service = {
  world: World;
  clock: Clock;
  codes: Codes;
  sessions: Sessions;
  jobs: Jobs;
  /** The address under which the service is reached, for links that it hands out. */
  address(): string;
};

/** The endpoints of one group; what only this group remembers lives in its own variables. */
export type Group = (service: Service) => Route[];
