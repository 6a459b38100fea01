import { useSyncExternalStore } from 'react';
import { createPersistedFamily, type Persisted } from '../../platform/storage/persisted';

export type UnsentRequest = Persisted<string>;

const requests = createPersistedFamily<string>((id) => `pelmora.editor.unsentRequest:${id}`, {
  lifetime: 'session',
  fallback: '',
  parse: (stored) => (typeof stored === 'string' ? stored : undefined),
});

/** What was typed for a dashboard and not sent yet. All of its composers show it, and it outlives a restart. */
export function unsentRequest(orgId: string, dashboardId: string): UnsentRequest {
  const request = requests(`${orgId}/${dashboardId}`);
  void request.load();
  return request;
}

/** The props that make a composer edit the request. */
export function useRequestDraft(request: UnsentRequest) {
  const draftText = useSyncExternalStore(request.subscribe, request.get);
  function onDraftChange(text: string) {
    // A composer that unmounted in mid-send clears what it last rendered, not what was typed elsewhere since.
    if (text !== '' || request.get() === draftText) void request.set(text);
  }
  return { draftText, onDraftChange, draftIsStored: true };
}
