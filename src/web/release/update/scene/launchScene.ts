import { DirectionalLight, HemisphereLight, PerspectiveCamera, Scene, WebGLRenderer } from 'three';
import type { UpdateView } from '../../../../lib/pages/releasePage';
import { flightAt, type Stage } from './flight';
import { createGround } from './ground';
import { createRocket } from './rocket';
import { createSky } from './sky';

/** A rocket that is ready from the start is seen on its pad for this long. */
const COUNTDOWN_SECONDS = 0.8;
/** How much of the world the screen shows at the rocket's distance, at the least. */
const VIEW = { width: 6, height: 12.6, distance: 20 };

/**
 * A rocket that is fuelled by the download and launches when the package is ready.
 * Throws without WebGL, upon which the host shows its plain screen.
 */
export function createLaunchScene(canvas: HTMLCanvasElement, onStage: (stage: Stage) => void) {
  const renderer = new WebGLRenderer({ canvas, alpha: true, antialias: true });
  const camera = new PerspectiveCamera();
  camera.position.set(0, 3.4, VIEW.distance);
  camera.lookAt(0, 2.3, 0);
  const [rocket, ground, sky] = [createRocket(), createGround(), createSky()];
  const moonlight = new DirectionalLight('#fff', 2.1);
  moonlight.position.set(-5, 6, 7);
  const ambient = new HemisphereLight('#cfd6ff', '#5a46c8', 1.5);
  const scene = new Scene().add(rocket.object, ground.object, sky.object, moonlight, ambient);

  const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
  let fuel = { share: 0, failed: false };
  let stage: Stage = 'pad';
  let time = 0;
  let ignitionAt = Infinity;
  let lastFrameAt: number | null = null;

  function draw(elapsed = 0) {
    time += elapsed;
    const flight = flightAt(time - ignitionAt);
    if (flight.stage !== stage) onStage((stage = flight.stage));
    rocket.update(time, flight);
    ground.update(time, flight, fuel);
    sky.update(time, elapsed, flight);
    renderer.render(scene, camera);
  }

  function onFrame(now: number) {
    draw((now - (lastFrameAt ?? now)) / 1000);
    lastFrameAt = now;
  }

  function resize() {
    const { innerWidth: width, innerHeight: height } = window;
    if (!width || !height) return;
    renderer.setPixelRatio(Math.min(devicePixelRatio, 2));
    renderer.setSize(width, height, false);
    camera.aspect = width / height;
    const seenHeight = Math.max(VIEW.height, VIEW.width / camera.aspect);
    camera.fov = (360 / Math.PI) * Math.atan(seenHeight / 2 / VIEW.distance);
    camera.updateProjectionMatrix();
    draw();
  }

  function setPaused(paused: boolean) {
    lastFrameAt = null;
    renderer.setAnimationLoop(paused || isStill ? null : onFrame);
  }

  resize();
  window.addEventListener('resize', resize);
  setPaused(false);

  return {
    setPaused,
    follow({ mode, progress }: UpdateView) {
      fuel = { share: progress / 100, failed: mode === 'failed' };
      ignitionAt = mode === 'ready' ? Math.min(ignitionAt, time + COUNTDOWN_SECONDS) : Infinity;
      if (isStill) draw();
    },
    /** Back to the pad; a rocket that was ready launches again. */
    reset() {
      if (ignitionAt !== Infinity) ignitionAt = time + COUNTDOWN_SECONDS;
    },
  };
}
