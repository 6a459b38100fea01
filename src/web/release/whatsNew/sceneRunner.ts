/** The only ways in which a script may wait. Both reject once its runner has been stopped. */
export type SceneContext = {
  wait(ms: number): Promise<void>;
  /** Calls `step` on every frame with the seconds elapsed, until it returns true. */
  frames(step: (seconds: number) => boolean): Promise<void>;
};

export type Scene = {
  /** The still picture of a phone whose scene is not running. */
  poster(): string;
  /** Finishes a poster that has just been put on the screen. */
  ready?(screen: HTMLElement): void;
  /** One pass, which draws its own screen first. The runner repeats it. */
  play(screen: HTMLElement, context: SceneContext): Promise<void>;
};

const STOPPED = Symbol('stopped');

/** Runs a scene on its screen, never two scripts at once. */
export function createSceneRunner(scene: Scene, screen: HTMLElement) {
  let generation = 0;

  function start() {
    const own = (generation += 1);
    async function until(schedule: (done: () => void) => void) {
      await new Promise<void>((done) => schedule(done));
      if (own !== generation) throw STOPPED;
    }
    const context: SceneContext = {
      wait: (ms) => until((done) => setTimeout(done, ms)),
      async frames(step) {
        const startedAt = performance.now();
        do await until((done) => requestAnimationFrame(done));
        while (!step((performance.now() - startedAt) / 1000));
      },
    };
    async function loop() {
      for (;;) await scene.play(screen, context);
    }
    // A broken scene keeps its last picture; the tour around it still works.
    loop().catch(() => {});
  }

  function stop() {
    generation += 1;
  }

  function showPoster() {
    stop();
    screen.innerHTML = scene.poster();
    scene.ready?.(screen);
  }

  return { start, stop, showPoster };
}
