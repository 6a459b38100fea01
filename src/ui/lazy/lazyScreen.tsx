import { createElement, useEffect, type ComponentType, type ReactNode } from 'react';
import { createStore } from '../../lib/store';
import { withAllTexts } from './withAllTexts';

const RETRY_MS = 2_000;

/**
 * A screen whose code is fetched when it is first shown, or ahead of that with `preload`. On a dead connection
 * it goes on trying and shows `waiting` meanwhile. The toolkit's own lazy components would give up for good, and
 * hold every late screen back for another third of a second.
 */
export const lazyScreen: typeof firstScreen = (load, waiting) =>
  firstScreen(withAllTexts(load), waiting);

/** `lazyScreen` for what a start shows: its texts are in the first part of the language, so it waits for no others. */
export function firstScreen<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  waiting: ReactNode = null,
) {
  const loaded = createStore<{ default: ComponentType<Props> } | null>(null);
  let fetching = false;

  async function preload(): Promise<void> {
    if (fetching) return;
    fetching = true;
    while (!loaded.get()) {
      try {
        loaded.set(await load());
      } catch {
        await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
      }
    }
  }

  function LazyScreen(props: Props) {
    const module = loaded.useValue();
    useEffect(() => void preload(), []);
    return module ? createElement(module.default, props) : waiting;
  }

  return Object.assign(LazyScreen, { preload: () => void preload() });
}
