import { createStore } from '@/lib/state/store';

const TOP = 60;
const STEP = 4;

/** Whether a floating button is hidden: it hides on scrolling down and returns on scrolling up. */
export function createScrollAway() {
  const away = createStore(false);
  let last = 0;
  return {
    useAway: away.useValue,
    show: () => away.set(false),
    /** For another feed, which starts at its top. */
    reset() {
      last = 0;
      away.set(false);
    },
    follow(offset: number) {
      const way = offset - last;
      last = offset;
      if (way > STEP && offset > TOP) away.set(true);
      else if (way < -STEP) away.set(false);
    },
  };
}

export type ScrollAway = ReturnType<typeof createScrollAway>;
