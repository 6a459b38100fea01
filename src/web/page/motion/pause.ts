/** Lets the app pause the page's frames and animations while it is hidden. */

declare global {
  interface Window {
    __pelmoraPause?: (on: boolean) => void;
  }
}

function install() {
  const requestFrame = window.requestAnimationFrame.bind(window);
  const cancelFrame = window.cancelAnimationFrame.bind(window);
  const held = new Map<number, FrameRequestCallback>();
  let stopped: Animation[] = [];
  let isPaused = false;
  let lastId = 0;

  window.requestAnimationFrame = (callback) => {
    // Frames requested before the pause still run, but what they request next is held.
    if (!isPaused) return requestFrame(callback);
    // Held requests count down from -1, so that the sign tells cancelling which side an id belongs
    // to.
    held.set((lastId -= 1), callback);
    return lastId;
  };
  window.cancelAnimationFrame = (id) => {
    if (id < 0) held.delete(id);
    else cancelFrame(id);
  };
  window.__pelmoraPause = (on) => {
    // A repeated pause would find nothing running and overwrite the list of animations to resume.
    if (on === isPaused) return;
    isPaused = on;
    if (on) {
      const running = document.getAnimations?.() ?? [];
      stopped = running.filter(({ playState }) => playState === 'running');
      for (const animation of stopped) animation.pause();
      return;
    }
    // An animation that was cancelled or finished in the meantime is no longer paused, and playing
    // it would start it again.
    for (const animation of stopped) if (animation.playState === 'paused') animation.play();
    stopped = [];
    const callbacks = [...held.values()];
    held.clear();
    for (const callback of callbacks) requestFrame(callback);
  };
}

if (!window.__pelmoraPause) install();
