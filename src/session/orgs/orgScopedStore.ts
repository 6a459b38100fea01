import { createReplyOrder } from '@/lib/async/replyOrder';
import { failedState, refreshingState, type LoadState } from '@/lib/state/loadState';
import { onSessionReset } from '@/lib/state/sessionReset';
import { createStore } from '@/lib/state/store';
import { apiEnabled } from '@/platform/network/service';
import { currentOrgId } from './orgStores';

type Options<T> = {
  load: (orgId: string) => Promise<T>;
  /** The value until the first reply. */
  empty: T;
  /** The value in the offline demo. */
  demo?: T;
  /** Whether a failed refresh has nothing to keep on screen; by default `empty` or a list without items. */
  isEmpty?: (value: T) => boolean;
};

type Edit<T> = (value: T) => T;

const NOTHING_LOADED: LoadState = { orgId: null, status: 'idle' };

/**
 * Data of the current organisation. It never shows another organisation's value, ignores replies that a newer
 * request, a switch or a logout has made stale, and resets itself at logout.
 */
export function createOrgScopedStore<T>({ load, empty, demo = empty, isEmpty }: Options<T>) {
  const initial = { orgId: null as string | null, value: apiEnabled ? empty : demo };
  /** What screens see: `confirmed` with the optimistic edits on top. */
  const shown = createStore(initial);
  const loadState = createStore(NOTHING_LOADED);
  const refreshing = createStore(false);
  const replies = createReplyOrder();
  let confirmed = initial.value;
  /** Replaced whenever the store changes hands, so its identity tells a mutation whether it still applies. */
  let optimisticEdits: Edit<T>[] = [];
  /** Counts local changes: a reply requested before the last one may not contain it. */
  let changes = 0;
  let newestRefresh = Promise.resolve();

  const withEdits = () => optimisticEdits.reduce((value, edit) => edit(value), confirmed);
  const hasNothing = (value: T) =>
    isEmpty?.(value) ?? (value === empty || (Array.isArray(value) && value.length === 0));

  function valueOf(orgId: string | null, held: typeof initial): T {
    return held.orgId === orgId || !apiEnabled ? held.value : empty;
  }

  function loadStateOf(orgId: string | null, state: LoadState): LoadState {
    if (!apiEnabled) return { orgId, status: 'ready' };
    return state.orgId === orgId ? state : { orgId, status: 'idle' };
  }

  function startOver(orgId: string | null) {
    changes += 1;
    replies.dropAll();
    optimisticEdits = [];
    confirmed = empty;
    shown.set({ orgId, value: empty });
    loadState.set(NOTHING_LOADED);
    refreshing.set(false);
  }

  /** Hands the store to an organisation; null when there is no service or no organisation. */
  function claim(orgId = currentOrgId.get()) {
    if (!apiEnabled || !orgId) return null;
    if (shown.get().orgId !== orgId) startOver(orgId);
    const edits = optimisticEdits;
    return {
      orgId,
      ownsStore: () => edits === optimisticEdits,
      // No organisation is current yet during a prefetch.
      isCurrent: () => edits === optimisticEdits && [orgId, null].includes(currentOrgId.get()),
    };
  }

  function commit(edit: Edit<T>) {
    changes += 1;
    confirmed = edit(confirmed);
    shown.set({ ...shown.get(), value: withEdits() });
  }

  async function reload(ofOrg?: string | null): Promise<void> {
    const owner = claim(ofOrg);
    if (!owner) return;
    const { orgId } = owner;
    const own = replies.begin();
    const known = changes;
    loadState.set(refreshingState(loadState.get(), orgId));
    refreshing.set(true);
    try {
      const value = await load(orgId);
      // Changed here meanwhile, the value may lack the change.
      if (known !== changes) return own.giveUp() ? await reload(orgId) : undefined;
      if (!own.accept()) return;
      const before = shown.get().value;
      confirmed = value;
      shown.setIfChanged({ orgId, value: withEdits() });
      // An unchanged reply keeps the objects that are rendered already.
      if (shown.get().value === before && optimisticEdits.length === 0) confirmed = before;
      loadState.setIfChanged({ orgId, status: 'ready' });
    } catch (error) {
      const hasData = !hasNothing(shown.get().value);
      if (own.giveUp()) loadState.set(failedState(loadState.get(), orgId, hasData));
      throw error;
    } finally {
      if (replies.isIdle()) refreshing.set(false);
    }
  }

  /** Loads the current organisation's value, or prefetches that of `orgId` at start-up. Rejects on failure. */
  function refresh(orgId?: string | null): Promise<void> {
    newestRefresh = reload(orgId);
    return newestRefresh;
  }

  /**
   * Sends a change and applies it once the service has accepted it. Resolves to undefined when the user has
   * switched organisation or signed out meanwhile, and in the offline demo, where nothing is sent.
   */
  async function mutate<Reply>(
    send: (orgId: string) => Promise<Reply>,
    apply: (value: T, reply: Reply) => T,
  ): Promise<Reply | undefined> {
    const owner = claim();
    if (!owner) return undefined;
    const known = changes;
    const reply = await send(owner.orgId);
    if (shown.get().orgId === owner.orgId) {
      // Whatever else was changed or loaded meanwhile, the reply may lack it, or it the change.
      const isOutdated = known !== changes;
      commit((value) => (owner.ownsStore() ? apply(value, reply) : value));
      // A refresh that is under way begins anew by itself.
      if (isOutdated && !refreshing.get()) refresh().catch(() => {});
    }
    return owner.isCurrent() ? reply : undefined;
  }

  /** Changes the value locally. */
  function update(edit: Edit<T>): void {
    if (!apiEnabled || claim()) commit(edit);
  }

  function reset() {
    if (apiEnabled) startOver(null);
  }
  onSessionReset(reset);

  return {
    useValue: () => valueOf(currentOrgId.useValue(), shown.useValue()),
    get: () => valueOf(currentOrgId.get(), shown.get()),
    useLoadState: () => loadStateOf(currentOrgId.useValue(), loadState.useValue()),
    getLoadState: () => loadStateOf(currentOrgId.get(), loadState.get()),
    /** Whether a request is in flight, also behind data that is on screen. */
    useRefreshing: refreshing.useValue,
    isRefreshing: refreshing.get,
    subscribe: shown.subscribe,
    refresh,
    mutate,
    update,
    reset,

    /** Waits for the newest refresh, including any that starts meanwhile. Never rejects. */
    async settled(): Promise<void> {
      for (let awaited; awaited !== newestRefresh;) {
        awaited = newestRefresh;
        await awaited.catch(() => {});
      }
    },

    /**
     * `mutate`, then a refresh whose failure is ignored: told that the change failed, people would repeat it.
     * The offline demo applies the change with a null reply.
     */
    async mutateAndRefresh<Reply>(
      send: (orgId: string) => Promise<Reply>,
      apply: (value: T, reply: Reply | null) => T,
    ): Promise<void> {
      if (!apiEnabled) return commit((value) => apply(value, null));
      const owner = claim();
      await mutate(send, apply);
      if (owner?.isCurrent()) await refresh().catch(() => {});
    },

    /**
     * Shows a change at once; rolls it back and rejects when `send` does. `edit` is also applied to replies that
     * arrive meanwhile and may contain the change already, so it should set a value, not toggle or append one. `apply`
     * takes over a reply that tells more than `edit` knew.
     */
    async mutateOptimistically<Reply>(
      send: (orgId: string) => Promise<Reply>,
      edit: Edit<T>,
      apply: (value: T, reply: Reply) => T = edit,
    ): Promise<void> {
      const owner = claim();
      if (!owner) return update(edit);
      const edits = optimisticEdits;
      edits.push(edit);
      commit(unchanged);
      try {
        await mutate(send, apply);
      } finally {
        edits.splice(edits.indexOf(edit), 1);
        if (owner.ownsStore()) commit(unchanged);
      }
    },
  };
}

function unchanged<T>(value: T): T {
  return value;
}
