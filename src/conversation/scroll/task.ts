/** At most one pending timer or frame; a new one replaces it. */
export function createTask() {
  let drop: (() => void) | null = null;
  function cancel() {
    drop?.();
    drop = null;
  }
  const once = (run: () => void) => () => {
    drop = null;
    run();
  };
  return {
    cancel,
    isPending: () => drop !== null,
    after(ms: number, run: () => void) {
      cancel();
      const timer = setTimeout(once(run), ms);
      drop = () => clearTimeout(timer);
    },
    nextFrame(run: () => void) {
      cancel();
      const frame = requestAnimationFrame(once(run));
      drop = () => cancelAnimationFrame(frame);
    },
  };
}
