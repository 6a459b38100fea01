import { useEffect, useEffectEvent, useState } from 'react';
import { createLatestRequest } from './latestRequest';

export type Load<T> =
  | { status: 'loading'; data: undefined; error: undefined }
  | { status: 'ready'; data: T; error: undefined }
  | { status: 'error'; data: undefined; error: unknown };

type Options<T> = {
  /** A refresh whose data is the same as that on screen keeps the old object and renders nothing. */
  isSame?: (old: T, fresh: T) => boolean;
  /** What is known of a new key already; it is shown while `load` refreshes it. */
  initial?: () => T | undefined;
};

const LOADING = { status: 'loading', data: undefined, error: undefined } as const;

/**
 * Loads data that only one screen needs. `key` names everything that `load` depends on, the organisation
 * included: a new key loads again and never shows the old key's data. A null key waits.
 */
export function useLoad<T>(
  key: string | null,
  load: () => Promise<T>,
  { isSame, initial }: Options<T> = {},
) {
  const [requests] = useState(createLatestRequest);
  const [held, setHeld] = useState(begin);
  if (held.key !== key) setHeld(begin());
  // A callback from an earlier render must not cancel the load of the current key.
  const [mounted] = useState(() => new Set<string>());

  function begin(): { key: string | null; state: Load<T> } {
    const data = key === null ? undefined : initial?.();
    return {
      key,
      state: data === undefined ? LOADING : { status: 'ready', data, error: undefined },
    };
  }

  function change(next: (state: Load<T>) => Load<T>) {
    setHeld((old) => {
      const state = old.key === key ? next(old.state) : old.state;
      return state === old.state ? old : { key, state };
    });
  }

  function refresh(): Promise<void> {
    if (key === null || !mounted.has(key)) return Promise.resolve();
    const isLatest = requests.begin();
    return load().then(
      (data) => {
        if (!isLatest()) return;
        change((old) =>
          old.status === 'ready' && isSame?.(old.data, data)
            ? old
            : { status: 'ready', data, error: undefined },
        );
      },
      (error: unknown) => {
        if (!isLatest()) return;
        change((old) =>
          old.status === 'ready' ? old : { status: 'error', data: undefined, error },
        );
        throw error;
      },
    );
  }

  const start = useEffectEvent(() => void refresh().catch(() => {}));
  useEffect(() => {
    if (key === null) return undefined;
    mounted.add(key);
    start();
    return () => {
      mounted.delete(key);
      requests.drop();
    };
  }, [key, mounted, requests]);

  const state: Load<T> = held.key === key ? held.state : LOADING;
  return {
    ...state,
    /** Loads again behind the data on screen, which a failure leaves there. Rejects on failure. */
    refresh,
    /** Goes back to "loading" and loads again. */
    retry() {
      change(() => LOADING);
      refresh().catch(() => {});
    },
    /** Edits the loaded data, after a save for example. A refresh in flight would undo that, and is dropped. */
    setData(edit: (data: T) => T) {
      if (state.status === 'ready' && key !== null && mounted.has(key)) requests.drop();
      change((old) => (old.status === 'ready' ? { ...old, data: edit(old.data) } : old));
    },
  };
}
