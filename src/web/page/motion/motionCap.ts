/** Holds the page's frames, and its endless animations, to a rate that the client sets. */

/** Filled in by the client. */
declare const __MOTION_FPS__: number;

const STEP = 1000 / __MOTION_FPS__;
/** How often an idle page is scanned for new animations. */
const REST = 1000;

const requestFrame = window.requestAnimationFrame.bind(window);
const callbacks = new Map<number, FrameRequestCallback>();
const offsets = new WeakMap<Animation, number>();
let lastId = 0;
let lastFrame = 0;
let isFrameAsked = false;
let timer = 0;
let timerDue = Infinity;

window.requestAnimationFrame = (callback) => {
  callbacks.set((lastId += 1), callback);
  askFrame(STEP);
  return lastId;
};
window.cancelAnimationFrame = (id) => void callbacks.delete(id);

function askFrame(gap: number) {
  if (isFrameAsked) return;
  const due = lastFrame + gap;
  if (timerDue <= due) return;
  clearTimeout(timer);
  timerDue = due;
  timer = window.setTimeout(
    () => {
      timerDue = Infinity;
      isFrameAsked = true;
      requestFrame(drawFrame);
    },
    Math.max(gap / 2, due - performance.now()),
  );
}

function drawFrame(time: number) {
  isFrameAsked = false;
  lastFrame = time;
  const isAnimated = driveAnimations(time);
  const due = [...callbacks.values()];
  callbacks.clear();
  for (const callback of due) {
    try {
      callback(time);
    } catch (error) {
      // Reported as the page's own error, without holding up the others.
      setTimeout(() => {
        throw error;
      });
    }
  }
  askFrame(isAnimated || callbacks.size > 0 ? STEP : REST);
}

/** Steps every infinite animation manually; returns whether there are any. */
function driveAnimations(time: number): boolean {
  let isAnimated = false;
  for (const animation of document.getAnimations()) {
    if (animation.effect?.getTiming().iterations !== Infinity) continue;
    const rate = animation.playbackRate;
    let offset = offsets.get(animation);
    if (offset === undefined) {
      if (animation.playState !== 'running') continue;
      offset = Number(animation.currentTime ?? 0) - time * rate;
      offsets.set(animation, offset);
      animation.pause();
    }
    animation.currentTime = time * rate + offset;
    isAnimated = true;
  }
  return isAnimated;
}

askFrame(STEP);
