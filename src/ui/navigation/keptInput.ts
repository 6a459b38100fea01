import { useEffect, useRef, useState, type SetStateAction } from 'react';
import { useStableCallback } from '@/lib/async/stableCallback';
import { createSessionMap, sessionGuard } from '@/lib/state/sessionReset';
import { useUnloadGuard } from '@/platform/system/unloadGuard';
import { currentOrgId } from '@/session/orgs/orgStores';
import { isSameInput, loadInput, readInput, storeInput } from './storedInput';

/** The input of closed forms that waits for their next opening. */
const kept = createSessionMap<string, unknown>();

type OpenForm = {
  key: string;
  keep: () => void;
  /** What would be lost with the form; undefined for nothing. */
  unsaved: () => unknown;
};

/** A form can be open twice: a report opened from its schedule offers the schedule's settings too. */
const openForms = new Set<OpenForm>();
const formsOf = (key: string) => [...openForms].filter((form) => form.key === key);

/** A browser that drops the page and a phone that ends the app say nothing first: called after every change. */
function store(key: string) {
  const unsaved = formsOf(key).map((form) => form.unsaved());
  storeInput(key, unsaved.findLast((input) => input !== undefined) ?? kept.get(key));
}

/** Call before a push or a link closes the forms whose names start with `name`: their input waits for the next opening. */
export function keepOpenInput(name = '') {
  for (const { key, keep } of openForms) {
    if (key.startsWith(`${currentOrgId.get()}/${name}`)) keep();
  }
}

/**
 * What is typed into a form, over the value that it begins with: until it is touched, it follows that one. If an
 * organisation switch or `keepOpenInput` closes the form, the client ends meanwhile, or the save fails after the form
 * has closed, the input is there at its next opening in that organisation. Closing it by hand keeps nothing, and a
 * browser asks before it reloads the page. It is stored as it is typed, so it must hold no secret.
 *
 * `name` tells the form and its subject from all others, and is read once. `isOpen` is for a form that stays
 * mounted while closed. Call the third result with the outcome of every save.
 */
export function useKeptInput<T>(name: string, initial: T, isOpen = true) {
  const [key] = useState(() => `${currentOrgId.get()}/${name}`);
  const [isSameSession] = useState(sessionGuard);
  /** Undefined while untouched. */
  const [typed, setTyped] = useState(() => {
    if (kept.has(key)) return kept.get(key) as T;
    return formsOf(key).length > 0 ? undefined : readInput(key, initial);
  });
  const saved = useRef<T>(undefined);
  const [last, setLast] = useState<T>();
  const isShown = useRef(false);

  const keep = useStableCallback(() => {
    if (isSameSession() && typed !== saved.current) kept.set(key, typed);
  });
  const unsaved = useStableCallback(() =>
    isSameInput(typed, saved.current) || isSameInput(typed, initial) ? undefined : typed,
  );
  /** For a form that was mounted before the stored input was loaded. */
  const readStored = useStableCallback(() => {
    if (!isShown.current || formsOf(key).length > 1) return;
    // The first letter may have been typed since the last render.
    setTyped((newest) => (newest === undefined ? readInput(key, initial) : newest));
  });

  useEffect(() => {
    if (!isOpen) return undefined;
    kept.delete(key);
    isShown.current = true;
    const form = { key, keep, unsaved };
    openForms.add(form);
    readStored();
    void loadInput().then(readStored);
    const unsubscribe = currentOrgId.subscribe(keep);
    return () => {
      isShown.current = false;
      openForms.delete(form);
      unsubscribe();
      if (isSameSession()) store(key);
    };
  }, [isOpen, key, keep, unsaved, readStored, isSameSession]);

  useEffect(() => {
    if (isOpen && isSameSession()) store(key);
  }, [isOpen, key, typed, isSameSession]);

  // After a save the form may be emptied, or show the name as it was stored: that is no input.
  useUnloadGuard(isOpen && !isSameInput(typed, last) && !isSameInput(typed, initial));

  const setValue = useStableCallback((change: SetStateAction<T>) =>
    setTyped((old) => {
      const before = old === undefined ? initial : old;
      return change instanceof Function ? change(before) : change;
    }),
  );

  function settle(wasSaved: boolean) {
    if (wasSaved) {
      saved.current = typed;
      setLast(typed);
      if (isSameSession()) kept.delete(key);
    } else if (!isShown.current) keep();
    if (isSameSession()) store(key);
  }

  return [typed === undefined ? initial : typed, setValue, settle] as const;
}
