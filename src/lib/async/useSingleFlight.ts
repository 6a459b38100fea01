import { useState } from 'react';
import { createStore } from '../state/store';

/** Runs one action at a time: a call made while one is running, even in the same tick, does nothing. */
export function useSingleFlight() {
  const [running] = useState(() => createStore(false));

  async function run<T>(action: () => Promise<T>): Promise<T | undefined> {
    if (running.get()) return undefined;
    running.set(true);
    return action().finally(() => running.set(false));
  }

  return [running.useValue(), run] as const;
}
