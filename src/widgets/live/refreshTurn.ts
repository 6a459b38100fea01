import { useEffect, useState } from 'react';
import type { LiveWidget } from '@/api/dashboards/liveWidgets';
import { sleep } from '@/lib/async/sleep';
import { createTaskChain } from '@/lib/async/taskChain';
import { useSceneActive } from '@/ui/motion/sceneActivity';

/** Lets a slow phone draw some frames of a scroll between two cards. */
const PAUSE_MS = 80;
const turns = createTaskChain();

/**
 * The card's widget as it was last refreshed, once its turn has come. A refresh brings new figures for a whole feed,
 * whose pages would freeze the app if they were all built in one frame. Cards that nobody sees wait.
 */
export function useRefreshTurn(newest: LiveWidget): LiveWidget {
  const [widget, setWidget] = useState(newest);
  const isSeen = useSceneActive();
  useEffect(() => {
    if (widget === newest || !isSeen) return undefined;
    let isWanted = true;
    void turns(async () => {
      if (!isWanted) return;
      setWidget(newest);
      // The pause begins when React has rendered the card, which may take longer than the pause itself.
      await sleep(0);
      await sleep(PAUSE_MS);
    });
    return () => {
      isWanted = false;
    };
  }, [widget, newest, isSeen]);
  return widget;
}
