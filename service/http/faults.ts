/** A request matcher: a substring of "METHOD /path?query", or a RegExp tested on it. */
export type Requests = string | RegExp;

export type Refusal = { code?: string; status?: number; message?: string; data?: unknown };

/** How an endpoint misbehaves. */
export type Fault =
  | { kind: 'slow'; ms: number }
  /** The request waits, and is then answered as usual. */
  | { kind: 'held'; until: Promise<void> }
  | { kind: 'refuse'; refusal: Refusal }
  /** A success whose data is not what the endpoint promises. Nothing is saved. */
  | { kind: 'garbled'; data: unknown }
  /** A non-JSON response, as a gateway would send. */
  | { kind: 'gateway'; status: number }
  /** The request hangs. */
  | { kind: 'silent' }
  /** The connection breaks before the request is carried out. */
  | { kind: 'cut' }
  /** The request is carried out, but its reply is lost. */
  | { kind: 'unanswered' };

type Planned = { requests: Requests; fault: Fault; remaining: number };

export type Faults = ReturnType<typeof createFaults>;

export function createFaults() {
  let planned: Planned[] = [];

  return {
    /** Injects a fault into matching requests, so many times; returns a function that removes it. */
    add(requests: Requests, fault: Fault, times = Infinity) {
      const plan: Planned = { requests, fault, remaining: times };
      planned.push(plan);
      return () => {
        planned = planned.filter((other) => other !== plan);
      };
    },

    clear() {
      planned = [];
    },

    /** The faults for this request, each counted down once. */
    take(request: string): Fault[] {
      const due = planned.filter(
        ({ requests, remaining }) => remaining > 0 && matchesRequest(requests, request),
      );
      for (const plan of due) plan.remaining -= 1;
      return due.map(({ fault }) => fault);
    },
  };
}

export function matchesRequest(requests: Requests, request: string): boolean {
  return typeof requests === 'string' ? request.includes(requests) : requests.test(request);
}
