/*
 * Builds the tab bar and lets the loop drive its pose and opacity, while the host may pause it.
 */
import { append, find } from '../runtime/dom';
import { fitCanvas, onHostMessage, post } from '../runtime/page';
import { mergeTimeline } from '../tabBar/mergeTimeline';
import { fourTabBar } from '../tabBar/tabBar';
import { startMergeLoop } from './mergeLoop';

fitCanvas(370);
const bar = append(find('#app'), fourTabBar());
const pose = mergeTimeline(bar);
const setPaused = startMergeLoop((time, opacity) => {
  pose(time);
  bar.style.opacity = String(opacity);
});
onHostMessage((message) => {
  if (message.t === 'pause') setPaused(message.on);
});
// Sent last, when the pause listener is already in place.
post({ t: 'ready' });
