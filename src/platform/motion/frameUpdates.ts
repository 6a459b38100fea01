import type { SharedValue } from 'react-native-reanimated';

export type FrameInput = Pick<SharedValue<unknown>, 'addListener' | 'removeListener'>;

// Reanimated numbers its own listeners upwards from zero.
let lastListenerId = 0;
const stale = new Set<() => void>();

/** Browser only: runs `update` now, and once for each batch of changes to the inputs. Returns what stops it. */
export function followInputs(inputs: readonly FrameInput[], update: () => void) {
  const id = --lastListenerId;
  function schedule() {
    if (stale.size === 0) queueMicrotask(flush);
    stale.add(update);
  }
  update();
  for (const input of inputs) input.addListener(id, schedule);
  return () => {
    for (const input of inputs) input.removeListener(id);
    stale.delete(update);
  };
}

function flush() {
  const updates = [...stale];
  stale.clear();
  for (const update of updates) update();
}
