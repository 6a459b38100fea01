import { createStore } from '../../../lib/store';

/** How many cards at the head of a feed come at once, are waited for and appear one after another. */
export const INITIAL_WIDGET_STACK_SIZE = 3;

export type MountQueue = {
  /** Cards up to this place may create their web views. */
  readonly limit: number;
  /** Lets the card behind the given place in. The queue only moves forward. */
  advance(index: number): void;
  subscribe(listener: () => void): () => void;
};

/** Lets the web views of a long feed be created one after another: many at once hold up the phone. */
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
