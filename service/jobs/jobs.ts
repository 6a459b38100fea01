import type { Clock } from '../world/clock.ts';
import type { JobKind } from './job.ts';
import { createJobQueue, type JobDriver } from './jobQueue.ts';

const STEP_SECONDS = 2;

export type Jobs = ReturnType<typeof createJobs>;

/** Long-running work. There are no timers: jobs catch up with the clock before every request. */
export function createJobs(clock: Clock) {
  const drivers = new Map<string, JobDriver>();
  let stepSeconds = STEP_SECONDS;

  function driverOf(name: string): JobDriver {
    const driver = drivers.get(name);
    if (!driver) throw new Error(`No job kind "${name}" among ${[...drivers.keys()].join(', ')}`);
    return driver;
  }

  return {
    /** Registers a kind of job and gives its queue; call it once, while the group is set up. */
    define<Input, Result>(kind: JobKind<Input, Result>) {
      if (drivers.has(kind.name)) throw new Error(`Job kind "${kind.name}" is defined twice`);
      const { queue, driver } = createJobQueue(kind, clock);
      drivers.set(kind.name, driver);
      return queue;
    },

    catchUp() {
      for (const driver of drivers.values()) driver.catchUp(stepSeconds * 1000);
    },

    controls: {
      /** Seconds per step: 0 ends jobs by the next request, Infinity holds them for `stepJobs`. */
      paceJobs(seconds: number) {
        stepSeconds = seconds;
      },

      /** Moves every running job of a kind on by so many steps. */
      stepJobs(name: string, steps = 1) {
        for (let done = 0; done < steps; done += 1) driverOf(name).step();
      },

      /** The next job of a kind to reach its end fails instead of succeeding. */
      failNextJob(name: string, code = 'JOB_FAILED', message = '') {
        driverOf(name).failNext({ code, text: { ru: message, en: message } });
      },
    },
  };
}
