import type { RevisionComparison } from '@/api/dashboards/dashboardRevisions';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { patchStore } from '@/lib/state/patchStore';
import { createStore } from '@/lib/state/store';

export type ComparisonState =
  | { status: 'loading' | 'error' }
  | { status: 'ready'; comparison: RevisionComparison };

/** Each comparison renders a widget twice on the service. */
const AT_ONCE = 3;

/** Loads the comparisons of a revision's widgets in order, so that the first cards fill first. */
export function createComparisons(
  widgetIds: readonly string[],
  fetch: (widgetId: string) => Promise<RevisionComparison>,
) {
  const states = createStore<Record<string, ComparisonState | undefined>>({});
  const runs = createLatestRequest();
  let isRunning = () => false;

  async function load(widgetId: string) {
    const isCurrent = isRunning;
    if (!isCurrent() || states.get()[widgetId]?.status === 'loading') return;
    patchStore(states, { [widgetId]: { status: 'loading' } });
    const loaded = await fetch(widgetId).then<ComparisonState, ComparisonState>(
      (comparison) => ({ status: 'ready', comparison }),
      () => ({ status: 'error' }),
    );
    if (isCurrent()) patchStore(states, { [widgetId]: loaded });
  }

  /** Starts loading; returns the function that stops it. */
  function start() {
    const isCurrent = runs.begin();
    isRunning = isCurrent;
    states.set({});
    const waiting = [...widgetIds];
    async function work() {
      for (let next = waiting.shift(); next && isCurrent(); next = waiting.shift())
        await load(next);
    }
    for (let worker = 0; worker < AT_ONCE; worker += 1) void work();
    return runs.drop;
  }

  return { states, start, retry: load };
}
