import { createControl, type Control } from './control.ts';
import { GROUPS } from './groups/all.ts';
import { createFaults } from './http/faults.ts';
import { createHttpServer, listen } from './http/server.ts';
import { createJobs } from './jobs/jobs.ts';
import { createService } from './service.ts';
import { createClock } from './world/clock.ts';
import { createCodes } from './world/codes.ts';
import { createScene, type Scene } from './world/scene.ts';
import { createSessions } from './world/sessions.ts';

export type ServiceOptions = {
  /** A free one by default. */
  port?: number;
  scene?: Scene;
  /** An exported web build to serve from the same address. */
  staticDir?: string;
  now?: () => Date;
  /** Called with each sign-in code in place of an e-mail. */
  onCode?: (email: string, code: string) => void;
};

export type RunningService = {
  /** Where it listens; its API is below "/api/v1". */
  url: string;
  close(): Promise<void>;
  control: Control;
};

/** Starts a service of its own: nothing is shared with another one, and nothing outlives it. */
export async function startService(options: ServiceOptions = {}): Promise<RunningService> {
  const clock = createClock(options.now);
  const { world, user } = createScene(options.scene ?? {}, clock);
  let url = '';
  const service = createService({
    world,
    clock,
    codes: createCodes(clock, options.onCode ?? (() => {})),
    sessions: createSessions(clock),
    jobs: createJobs(clock),
    address: () => `${url}/api/v1`,
  });
  const faults = createFaults();
  const { server, ...requestLog } = createHttpServer({
    routes: GROUPS.flatMap((group) => group(service)),
    faults,
    personOf: service.sessions.personOf,
    beforeHandler: service.jobs.catchUp,
    staticDir: options.staticDir,
    clock,
  });
  url = `http://127.0.0.1:${await listen(server, options.port ?? 0)}`;
  return {
    url,
    control: createControl({
      service,
      user,
      faults,
      requestLog,
      url,
      dropConnections: () => server.closeAllConnections(),
    }),
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}
