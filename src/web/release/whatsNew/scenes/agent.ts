/*
 * Plays the tab merge frame by frame on a bar of its own, then uncovers the agents' home, which
 * has been in the markup since the start.
 */
import { find } from '../../runtime/dom';
import { MERGE_SECONDS, mergeTimeline } from '../../tabBar/mergeTimeline';
import { fourTabBar } from '../../tabBar/tabBar';
import type { Scene } from '../sceneRunner';
import { homePane } from '../screens/homePane';
import { phone } from '../screens/phone';
import { finish } from './steps';

/** Two tabs merge into one, which opens the agents' home. */
export const agentScene: Scene = {
  poster: () => phone(homePane({ fresh: true })),

  async play(screen, context) {
    const home = homePane({ fresh: true, tabBar: false, position: 'hidden' });
    screen.innerHTML = phone(home + fourTabBar(), 'merging');
    const bar = find('.tab-bar', screen);
    bar.classList.add('raised');
    const pose = mergeTimeline(bar);
    // Poses the bar before the first pause, so that it is never seen unstyled.
    pose(0);
    await context.wait(500);
    await context.frames((seconds) => {
      // The last frame usually comes a little late; the cap makes it land exactly on the final
      // pose.
      pose(Math.min(seconds, MERGE_SECONDS));
      return seconds >= MERGE_SECONDS;
    });
    await context.wait(350);
    bar.classList.remove('raised');
    find('.home', screen).classList.remove('hidden');
    await finish(context, screen, 5_200);
  },
};
