import { createStore } from '@/lib/state/store';

/** How many cards at the top of a feed mount at once, are awaited, and are revealed staggered. */
export const INITIAL_WIDGET_STACK_SIZE = 3;

export type MountQueue = {
  /** Cards up to this index may mount their web views. */
  readonly limit: number;
  /** Admits the card after the given index. The queue only moves forward. */
  advance(index: number): void;
  subscribe(listener: () => void): () => void;
};

/** Mounts the web views of a long feed one by one: many at once freeze the phone. */
export function createMountQueue(): MountQueue {
  const limit = createStore(INITIAL_WIDGET_STACK_SIZE - 1);
  return {
    get limit() {
      return limit.get();
    },
    advance: (index) => limit.set(Math.max(limit.get(), index + 1)),
    subscribe: limit.subscribe,
  };
}
