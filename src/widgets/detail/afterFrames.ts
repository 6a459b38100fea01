/** Runs `callback` after so many animation frames; returns the cancel function. */
export function afterFrames(count: number, callback: () => void): () => void {
  let frame = 0;
  function wait(left: number) {
    frame = requestAnimationFrame(() => (left > 1 ? wait(left - 1) : callback()));
  }
  wait(count);
  return () => cancelAnimationFrame(frame);
}
