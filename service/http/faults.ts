/** Which requests: a piece of "METHOD /path?query", or an expression tried on it. */
export type Requests = string | RegExp;

export type Refusal = { code?: string; status?: number; message?: string; data?: unknown };

/** How an endpoint misbehaves. */
export type Fault =
  | { kind: 'slow'; ms: number }
  | { kind: 'refuse'; refusal: Refusal }
  /** An answer that is no envelope, as a gateway would send it. */
  | { kind: 'gateway'; status: number }
  /** The connection stays open and nothing ever comes. */
  | { kind: 'silent' }
  /** The connection breaks. */
  | { kind: 'cut' };

type Planned = { requests: Requests; fault: Fault; left: number };

export type Faults = ReturnType<typeof createFaults>;

export function createFaults() {
  let planned: Planned[] = [];

  return {
    /** Makes these requests misbehave, as often as given; returns the way to lift it early. */
    add(requests: Requests, fault: Fault, times = Infinity) {
      const plan: Planned = { requests, fault, left: times };
      planned.push(plan);
      return () => {
        planned = planned.filter((other) => other !== plan);
      };
    },

    clear() {
      planned = [];
    },

    /** What is to go wrong with this request; each plan is counted down once. */
    take(request: string): Fault[] {
      const due = planned.filter(({ requests, left }) => left > 0 && names(requests, request));
      for (const plan of due) plan.left -= 1;
      return due.map(({ fault }) => fault);
    },
  };
}

export function names(requests: Requests, request: string): boolean {
  return typeof requests === 'string' ? request.includes(requests) : requests.test(request);
}
