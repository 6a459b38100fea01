import { useSyncExternalStore } from 'react';
import { createSessionMap } from '../../lib/state/sessionReset';
import { createStore, type Store } from '../../lib/state/store';

const requests = createSessionMap<string, Store<string>>();

/** What was typed for a dashboard and not sent yet. All of its composers show it, and it outlives them. */
export function unsentRequest(orgId: string, dashboardId: string): Store<string> {
  const key = `${orgId}/${dashboardId}`;
  const request = requests.get(key) ?? createStore('');
  requests.set(key, request);
  return request;
}

/** The props that make a composer edit the request. */
export function useRequestDraft(request: Store<string>) {
  const draftText = useSyncExternalStore(request.subscribe, request.get);
  function onDraftChange(text: string) {
    // A composer that unmounted in mid-send clears what it last rendered, not what was typed elsewhere since.
    if (text !== '' || request.get() === draftText) request.set(text);
  }
  return { draftText, onDraftChange };
}
