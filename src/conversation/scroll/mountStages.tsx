import { createContext, use, type ReactNode } from 'react';
import { createStore, useStoreSelector } from '@/lib/state/store';
import { layOutNow, longList } from '@/platform/display/longList';
import { createTask } from './task';

/**
 * A whole answer is too much for one frame of a slow phone. Rows that are added during a scroll therefore mount out
 * of sight, one stage a frame, and are shown after the last. Where rows can't be hidden they mount at once.
 */
const STAGES = ['head', 'body', 'foot', 'shown'] as const;

type Stage = (typeof STAGES)[number];

export type MountStages = ReturnType<typeof createMountStages>;

/** One clock for all rows of a page: each row shown by itself would cost a layout and a paint of the list. */
export function createMountStages() {
  const store = createStore({ before: 0, step: STAGES.length - 1 });
  let pending = false;
  return {
    store,
    /** From `holdBefore` until its rows are shown. */
    isPending: () => pending,
    /** Call before adding rows above this index, and not while others are pending. */
    holdBefore(before: number) {
      pending = true;
      if (longList.hiddenRow) store.set({ before, step: 0 });
    },
    /** Call once they are mounted. Returns the clean-up. */
    play() {
      const task = createTask();
      function queueNext() {
        const { before, step } = store.get();
        pending = STAGES[step] !== 'shown';
        if (!pending) return;
        // After the frame, not in its callback, where the render would hold up the paint.
        task.nextFrame(() =>
          task.after(0, () => {
            store.set({ before, step: step + 1 });
            // React commits a store's change in a microtask, which is ahead of this one.
            queueMicrotask(layOutNow);
            queueNext();
          }),
        );
      }
      queueNext();
      return task.cancel;
    },
  };
}

export function useMountStage({ store }: MountStages, index: number): Stage {
  return useStoreSelector(store, ({ before, step }) => (index < before && STAGES[step]) || 'shown');
}

export const MountStageContext = createContext<Stage>('shown');

/** Mounts its children once the row has reached the stage. */
export function FromStage({ stage, children }: { stage: Stage; children: ReactNode }) {
  return STAGES.indexOf(use(MountStageContext)) >= STAGES.indexOf(stage) ? children : null;
}
