/*
 * Holds the journal in one store together with the pages of runs per day and filter. refresh
 * replaces the journal, then reloads the opened days whose entry differs from before. loadDay
 * starts a day over and loadMore appends the page behind its cursor; both go through fetchRuns,
 * which patches progress, result or failure into the state. The loading flag keeps a second
 * request for the same key from starting, and stale remembers a reload asked for in the meantime.
 */
import { agent } from '@/api/agent/agent';
import type { AssignmentRun, RunJournal } from '@/api/agent/run';
import { createStore, sameJson } from '@/lib/state/store';
import type { JournalFilter } from './journalSections';

const FIRST_RUNS = 5;
const PAGE_RUNS = 50;

export type DayRuns = {
  pages: AssignmentRun[][];
  cursor: string | null;
  loading: boolean;
  /** The last load failed, with nothing loaded. */
  failed: boolean;
  /** A reload failed: the runs shown may be older than the day's counts. */
  outdated: boolean;
};

type State = {
  journal: RunJournal | null;
  failed: boolean;
  runs: Partial<Record<string, DayRuns>>;
};

const NO_RUNS: DayRuns = {
  pages: [],
  cursor: null,
  loading: false,
  failed: false,
  outdated: false,
};

export const runsOf = ({ runs }: State, date: string, filter: JournalFilter) =>
  runs[keyOf(date, filter)] ?? NO_RUNS;

export const hasOutdatedRuns = ({ runs }: State) =>
  Object.values(runs).some((day) => day?.outdated);

/**
 * The filter comes first and contains no bar, so refresh can split a key such as
 * "problems|2026-03-05" back into its two parts.
 */
const keyOf = (date: string, filter: JournalFilter) => `${filter}|${date}`;

export type JournalStore = ReturnType<typeof createJournalStore>;

/** One assignment's journal, and the runs of the days that were opened. No method rejects. */
export function createJournalStore(orgId: string, assignmentId: string) {
  const state = createStore<State>({ journal: null, failed: false, runs: {} });
  /** Days whose counts changed while their runs were loading: that reply may be from before the change. */
  const stale = new Set<string>();
  let requested = 0;
  let answered = 0;

  function patch(date: string, filter: JournalFilter, fields: Partial<DayRuns>) {
    const old = state.get();
    state.set({
      ...old,
      runs: { ...old.runs, [keyOf(date, filter)]: { ...runsOf(old, date, filter), ...fields } },
    });
  }

  /** Loads from the start without a cursor, else the next page. */
  async function fetchRuns(date: string, filter: JournalFilter, limit: number, cursor?: string) {
    const { pages } = runsOf(state.get(), date, filter);
    const only = filter === 'problems' ? filter : undefined;
    patch(date, filter, { loading: true, failed: false });
    try {
      const { runs, next_cursor } = await agent.assignments.journalDay(orgId, assignmentId, date, {
        limit,
        cursor,
        only,
      });
      // A first load is cut after five runs: 12 runs become pages of 5 and 7. An empty later page
      // is dropped, but the first page stays even when empty, so zero pages means that nothing has
      // loaded yet.
      const all = cursor ? [...pages, runs] : [runs.slice(0, FIRST_RUNS), runs.slice(FIRST_RUNS)];
      patch(date, filter, {
        pages: all.filter((page, index) => index === 0 || page.length > 0),
        cursor: next_cursor,
        loading: false,
        ...(!cursor && { outdated: false }),
      });
    } catch {
      // Pages already held survive a failure: a failed reload marks them outdated, while a failed
      // next page leaves that mark as it was.
      const failed = pages.length === 0;
      patch(date, filter, { loading: false, failed, ...(!cursor && { outdated: !failed }) });
    }
    // loading is false again by now, so the forced reload isn't turned away.
    if (stale.delete(keyOf(date, filter))) await loadDay(date, filter, true);
  }

  async function loadDay(date: string, filter: JournalFilter, force = false): Promise<void> {
    const { pages, loading } = runsOf(state.get(), date, filter);
    if (loading && force) stale.add(keyOf(date, filter));
    if (loading || (!force && pages.length > 0)) return;
    // A reload asks for as many runs as are held, between 5 and 50: 12 held runs ask for 12, 55
    // ask for 50.
    await fetchRuns(date, filter, Math.min(PAGE_RUNS, Math.max(FIRST_RUNS, pages.flat().length)));
  }

  async function loadMore(date: string, filter: JournalFilter) {
    const { loading, cursor } = runsOf(state.get(), date, filter);
    if (!loading && cursor) await fetchRuns(date, filter, PAGE_RUNS, cursor);
  }

  async function refresh() {
    const request = ++requested;
    const fresh = await agent.assignments.journal(orgId, assignmentId).catch(() => null);
    // If request 2 has been answered before request 1, answered is 2 and the late reply to 1 is
    // dropped, so older counts can't replace newer ones.
    if (request < answered) return;
    const { journal: old, runs } = state.get();
    if (!fresh) return state.set({ journal: old, runs, failed: old === null });
    answered = request;
    if (!sameJson(old, fresh)) state.set({ journal: fresh, runs, failed: false });

    for (const [key, held] of Object.entries(runs)) {
      const [filter, date] = key.split('|') as [JournalFilter, string];
      const dayIn = (journal: RunJournal | null) => journal?.days.find((day) => day.date === date);
      // Unchanged counts alone would leave an outdated day as it is, so it gets another try with
      // each successful refresh.
      const retry = held?.outdated && !held.loading;
      if (retry || !sameJson(dayIn(old), dayIn(fresh))) void loadDay(date, filter, true);
    }
  }

  return { state, refresh, loadDay, loadMore };
}
