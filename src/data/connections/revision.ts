import { onUnclearOutcome } from '@/api/unclearOutcome';
import { createStore } from '@/lib/state/store';

/** Survives logout: it only ever counts up, and says nothing about a user. */
const revision = createStore(0);

/** Call after changing a binding: screens that list bindings reload, hidden ones when they regain focus. */
export function markConnectionsChanged() {
  revision.set(revision.get() + 1);
}

onUnclearOutcome(markConnectionsChanged);

export const getConnectionsRevision = revision.get;
export const useConnectionsRevision = revision.useValue;
