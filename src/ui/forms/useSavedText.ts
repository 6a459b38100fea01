import { useEffect, useEffectEvent, useState } from 'react';
import { sessionGuard } from '@/lib/state/sessionReset';

/**
 * The props of a text input that saves when it is submitted or left. What is typed during a slow save is saved too.
 * `save` reports its own failure; the input then shows `stored` again.
 */
export function useSavedText(stored: string, save: (typed: string) => Promise<unknown>) {
  const [draft, setDraft] = useState<string | null>(null);
  const [saving, setSaving] = useState<string | null>(null);
  const shown = saving ?? stored;

  async function commit() {
    const typed = draft?.trim();
    // A submit is followed by a blur.
    setDraft(null);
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
    value: draft ?? shown,
    onChangeText: setDraft,
    onSubmitEditing: () => void commit(),
    onBlur: () => void commit(),
  };
}
