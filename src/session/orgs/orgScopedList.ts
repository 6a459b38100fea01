import { createLatestRequest } from '../../lib/latestRequest';
import { failedState, refreshingState, type LoadState } from '../../lib/loadState';
import { createStore } from '../../lib/store';
import { apiEnabled } from '../../platform/network/service';
import { currentOrgId } from './orgStores';

type Held<Item> = { orgId: string | null; items: Item[] };

const NOTHING_LOADED: LoadState = { orgId: null, status: 'idle' };

/** A list of the current organisation. One that belongs to another organisation is never shown. */
export function createOrgScopedList<Item>({
  load,
  demo,
}: {
  load: (orgId: string) => Promise<Item[]>;
  demo: Item[];
}) {
  const empty: Item[] = [];
  const held = createStore<Held<Item>>({ orgId: null, items: apiEnabled ? empty : demo });
  const loadState = createStore(NOTHING_LOADED);
  const requests = createLatestRequest();

  function itemsOf(orgId: string | null, { orgId: owner, items }: Held<Item>): Item[] {
    return owner === orgId || !apiEnabled ? items : empty;
  }

  function loadStateOf(orgId: string | null, state: LoadState): LoadState {
    if (!apiEnabled) return { orgId, status: 'ready' };
    return state.orgId === orgId ? state : { orgId, status: 'idle' };
  }

  async function refresh(): Promise<void> {
    const orgId = currentOrgId.get();
    if (!apiEnabled || !orgId) return;
    const isLatest = requests.begin();
    const isWanted = () => isLatest() && orgId === currentOrgId.get();
    if (held.get().orgId !== orgId) held.set({ orgId, items: empty });
    loadState.set(refreshingState(loadState.get(), orgId));
    try {
      const items = await load(orgId);
      if (!isWanted()) return;
      held.setIfChanged({ orgId, items });
      loadState.setIfChanged({ orgId, status: 'ready' });
    } catch (error) {
      const hasData = held.get().items.length > 0;
      if (isWanted()) loadState.set(failedState(loadState.get(), orgId, hasData));
      throw error;
    }
  }

  return {
    useItems: () => itemsOf(currentOrgId.useValue(), held.useValue()),
    getItems: () => itemsOf(currentOrgId.get(), held.get()),
    useLoadState: () => loadStateOf(currentOrgId.useValue(), loadState.useValue()),
    getLoadState: () => loadStateOf(currentOrgId.get(), loadState.get()),
    refresh,

    /**
     * Sends a change, shows it once the service has taken it and then fetches the list anew. That the change
     * was taken decides: told that it failed, people would make it a second time.
     */
    async change<Reply>(
      send: (orgId: string) => Promise<Reply>,
      apply: (items: Item[], reply: Reply | null) => Item[],
    ): Promise<void> {
      const orgId = currentOrgId.get();
      if (!apiEnabled) return held.set({ orgId, items: apply(held.get().items, null) });
      if (!orgId) return;
      const reply = await send(orgId);
      if (held.get().orgId === orgId) held.set({ orgId, items: apply(held.get().items, reply) });
      await refresh().catch(() => {});
    },

    reset() {
      if (!apiEnabled) return;
      requests.drop(); // a reply still under way belongs to whoever just signed out
      held.set({ orgId: null, items: empty });
      loadState.set(NOTHING_LOADED);
    },
  };
}
