import { useEffect, useRef, useState } from 'react';
import { useStableCallback } from '@/lib/async/stableCallback';
import { createSessionMap, sessionGuard } from '@/lib/state/sessionReset';
import { guardUnload } from '@/platform/system/unloadGuard';
import { currentOrgId } from '@/session/orgs/orgStores';

const kept = createSessionMap<string, unknown>();

/** A form can be open twice: a report opened from its schedule offers the schedule's settings too. */
const openForms = new Set<{ key: string; keep: () => void }>();

/** Call before a push or a link closes the forms whose names start with `name`: their input waits for the next opening. */
export function keepOpenInput(name = '') {
  for (const { key, keep } of openForms) {
    if (key.startsWith(`${currentOrgId.get()}/${name}`)) keep();
  }
}

/**
 * `useState` for what is typed into a form. If an organisation switch or `keepOpenInput` closes the form, or its save
 * fails after it has closed, the input is there at its next opening in that organisation. Closing it by hand keeps
 * nothing, and a browser asks before it reloads the page.
 *
 * `name` tells the form and its subject from all others, and is read once. `isOpen` is for a form that stays
 * mounted while closed. Call the third result with the outcome of every save.
 */
export function useKeptInput<T>(name: string, initial: T, isOpen = true) {
  const [key] = useState(() => `${currentOrgId.get()}/${name}`);
  const [isSameSession] = useState(sessionGuard);
  const [value, setValue] = useState(() => (kept.has(key) ? (kept.get(key) as T) : initial));
  const saved = useRef(initial);
  const [last, setLast] = useState(initial);
  const isShown = useRef(false);

  const keep = useStableCallback(() => {
    if (isSameSession() && value !== saved.current) kept.set(key, value);
  });

  useEffect(() => {
    if (!isOpen) return undefined;
    kept.delete(key);
    isShown.current = true;
    const form = { key, keep };
    openForms.add(form);
    const unsubscribe = currentOrgId.subscribe(keep);
    return () => {
      isShown.current = false;
      openForms.delete(form);
      unsubscribe();
    };
  }, [isOpen, key, keep]);

  // After a save the form may be emptied, or show the name as it was stored: that is no input.
  const changed = isOpen && value !== last && value !== initial;
  useEffect(() => (changed ? guardUnload() : undefined), [changed]);

  function settle(wasSaved: boolean) {
    if (wasSaved) {
      saved.current = value;
      setLast(value);
      if (isSameSession()) kept.delete(key);
    } else if (!isShown.current) keep();
  }

  return [value, setValue, settle] as const;
}
