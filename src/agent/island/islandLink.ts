/*
 * Keeps one island page in step with the app and passes on what the page reports. The newest
 * inputs are stored even without a page; a ready message creates an empty record of what the page
 * knows, and syncing sends the differences and updates that record. Page messages are parsed, then
 * routed to the listeners, the haptics or the snapshot slot. Replacing the record marks a new
 * page, which is how unfinished icon loads for the old one are recognised.
 */
import { createTaskChain } from '@/lib/async/taskChain';
import { serviceNow } from '@/lib/calendar/serviceClock';
import { isRecord } from '@/lib/isRecord';
import type {
  HostMessage,
  IslandAgent,
  IslandLead,
  IslandOptions,
  IslandPlace,
  PageMessage,
} from '@/lib/pages/islandProtocol';
import { sameJson } from '@/lib/state/store';
import { loadIslandIcons } from './islandAgents';
import { keepIslandSnapshot, takeIslandSnapshot } from './islandHandover';
import { playIslandHaptic } from './islandHaptics';

const SNAPSHOT_WAIT_MS = 250;

export type IslandInputs = { agents: IslandAgent[]; opts: IslandOptions; live: boolean };

export type IslandListeners = {
  /** Starts from the snapshot that another view has just left. */
  resume?: boolean;
  onShown?: () => void;
  onAgent?: (id: string) => void;
  onPlace?: (place: IslandPlace | null) => void;
  onLead?: (lead: IslandLead | null) => void;
};

/** The host's side of the conversation with one island page: it sends only what the page doesn't know yet. */
export function createIslandLink(deliver: (message: HostMessage) => void) {
  let inputs: IslandInputs | null = null;
  /** What the loaded page has been told; null while there is no page to talk to. */
  let page: (Partial<IslandInputs> & { icons: Set<string> }) | null = null;
  // The last place and lead reported to the listeners. They outlive a page, so a reloaded page
  // that reports the same values causes no new calls.
  let place: IslandPlace | null = null;
  let lead: IslandLead | null = null;
  let onSnapshot: (() => void) | null = null;
  // Icons load for a while, and the page must end with the newest list.
  const inOrder = createTaskChain();

  const send = (message: HostMessage) => void (page && deliver(message));

  function sync(snap?: unknown) {
    // Held for the asynchronous step below, during which the current page may be replaced.
    const target = page;
    if (!target || !inputs) return;
    const { opts, live, agents } = inputs;
    if (!sameJson(target.opts, opts)) send({ t: 'opts', opts });
    if (target.live !== live) send({ t: 'pause', on: !live });
    if (snap) send({ t: 'start', snap });
    if (!sameJson(target.agents, agents)) {
      void inOrder(async () => {
        // Worked out when the task's turn comes and not when it is queued, so icons loaded by
        // earlier tasks are not fetched again.
        const keys = new Set(
          agents.map(({ icon }) => icon).filter((key) => !target.icons.has(key)),
        );
        const icons = await loadIslandIcons([...keys]);
        // Icons that failed to load are not recorded, so the next changed list asks for them
        // again.
        for (const key of Object.keys(icons)) target.icons.add(key);
        if (page === target) send({ t: 'agents', list: agents, icons, now: serviceNow() });
      });
    }
    // Recorded at once, before the icons have loaded, so another sync in the meantime doesn't
    // queue the same list twice. The inputs have no icons key, so the set of known icons survives.
    Object.assign(target, inputs);
  }

  function onState(state: Extract<PageMessage, { t: 'state' }>, listeners: IslandListeners) {
    // The page's selection is cleared right away, since the listener takes over from here.
    if (state.selected) {
      send({ t: 'deselect' });
      listeners.onAgent?.(state.selected);
    }
    if (!sameJson(place, state.place ?? null)) {
      place = state.place ?? null;
      listeners.onPlace?.(place);
    }
    const nextLead = state.lead ? { id: state.lead, doing: state.doing ?? '' } : null;
    if (!sameJson(lead, nextLead)) {
      lead = nextLead;
      listeners.onLead?.(lead);
    }
  }

  return {
    update(next: IslandInputs) {
      inputs = next;
      sync();
    },

    receive(text: string, listeners: IslandListeners) {
      const message = parse(text);
      if (message?.t === 'ready') {
        // Any ready message means a page that knows nothing, even if an earlier one was never
        // reported gone.
        page = { icons: new Set() };
        // The slot is emptied just for a view that wants to resume; otherwise the snapshot stays
        // for another one.
        sync(listeners.resume && takeIslandSnapshot());
      } else if (message?.t === 'snap') {
        if (message.snap) keepIslandSnapshot(message.snap);
        onSnapshot?.();
      } else if (message?.t === 'shown') listeners.onShown?.();
      else if (message?.t === 'state') onState(message, listeners);
      else if (message?.t === 'haptic') playIslandHaptic(message.kind);
    },

    pageGone: () => void (page = null),
    deselect: () => send({ t: 'deselect' }),

    /** Has the page leave a snapshot for the next view. Never rejects, and never waits long. */
    snapshot: () =>
      new Promise<void>((resolve) => {
        // Without a page nobody would answer, so there is nothing to wait for.
        if (!page) return resolve();
        onSnapshot = resolve;
        // Whichever comes first, the page's answer or this timer, settles the promise; the later
        // call has no effect.
        setTimeout(resolve, SNAPSHOT_WAIT_MS);
        send({ t: 'snap' });
      }),
  };
}

function parse(text: string): PageMessage | null {
  try {
    const message: unknown = JSON.parse(text);
    // Just the outer shape is checked here. A message with an unknown type passes and is then
    // ignored by receive.
    return isRecord(message) ? (message as PageMessage) : null;
  } catch {
    return null;
  }
}
