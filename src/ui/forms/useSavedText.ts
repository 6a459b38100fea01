import { useEffect, useEffectEvent, useState } from 'react';
import { oneLine } from '@/lib/oneLine';
import { sessionGuard } from '@/lib/state/sessionReset';
import { createStore, useStoreValue } from '@/lib/state/store';
import { useUnloadGuard } from '@/platform/system/unloadGuard';

/**
 * The props of a text input that saves when it is submitted or left. What is typed during a slow save is saved too.
 * `save` reports its own failure; the input then shows `stored` again.
 */
export function useSavedText(stored: string, save: (typed: string) => Promise<unknown>) {
  // A store, because a busy phone reports the last letter, the submit and the blur before the next render.
  const [draft] = useState(() => createStore<string | null>(null));
  const typing = useStoreValue(draft);
  const [saving, setSaving] = useState<string | null>(null);
  const shown = saving ?? stored;
  // A browser reloads the page without a blur.
  useUnloadGuard(typing !== null && oneLine(typing) !== shown);

  async function commit() {
    const typed = oneLine(draft.get());
    draft.set(null);
    if (!typed || typed === shown) return;
    setSaving(typed);
    await save(typed);
    setSaving((newest) => (newest === typed ? null : newest));
  }

  // The back key unmounts an input without a blur.
  const onUnmount = useEffectEvent(() => void commit());
  useEffect(() => {
    const isSameSession = sessionGuard();
    return () => {
      if (isSameSession()) onUnmount();
    };
  }, []);

  return {
    value: typing ?? shown,
    onChangeText: draft.set,
    onSubmitEditing: () => void commit(),
    onBlur: () => void commit(),
  };
}
