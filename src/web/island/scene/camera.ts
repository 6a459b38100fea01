/*
 * Computes an orthographic view in which a circle of the wanted radius fits between the top and
 * bottom bands of the page. update has to run before project, because it sets the frustum and the
 * matrices that project reads. turnBy and zoomBy only store values, which the next update applies.
 */
import { MathUtils, OrthographicCamera, Vector3 } from 'three';
import type { IslandOptions } from '../../../lib/pages/islandProtocol';

const CENTRE = new Vector3(0, 0.8, 0.8);
const WHOLE_ISLAND = 12;
const ELEVATION = 0.8;
const DISTANCE = 60;
const MOST_ZOOM = 2.6;

export type IslandCamera = ReturnType<typeof createCamera>;

/** Frames the island between the host's bands, and glides to whatever it is told to follow. */
export function createCamera() {
  const lens = new OrthographicCamera(-1, 1, 1, -1, 1, 2 * DISTANCE);
  const aim = CENTRE.clone();
  let radius: number | null = null;
  let turn = 0.12;
  let zoom = 1;

  return {
    lens,
    turnBy: (angle: number) => void (turn += angle),

    /** False when the zoom has just run into a limit. */
    zoomBy(factor: number): boolean {
      const before = zoom;
      zoom = MathUtils.clamp(zoom * factor, 1, MOST_ZOOM);
      // From zoom 2, a factor of 1.5 gives 3, is clamped to 2.6 and returns false. Repeating it
      // returns true, as the zoom no longer changes.
      return zoom === before || zoom === before * factor;
    },

    update({ pt, pb, r, rIdle, el }: IslandOptions, followed: Vector3 | null, seconds: number) {
      const wanted = ((followed ? r : rIdle) ?? WHOLE_ISLAND) / zoom;
      // The first frame jumps straight to its target; later ones close a share that depends on
      // elapsed time, not on frame rate.
      const ease = radius === null ? 1 : 1 - Math.exp(-seconds * 4);
      radius = MathUtils.lerp(radius ?? wanted, wanted, ease);
      aim.lerp(followed && (r !== null || zoom > 1) ? followed : CENTRE, ease);

      const { innerWidth: width, innerHeight: height } = window;
      const band = Math.max(1, height - pt - pb - 12);
      const aimY = pt + 6 + band * 0.52;
      // Scene units per pixel: radius 12 in a 400 pixel wide page with a taller band gives 24 /
      // 400 = 0.06.
      const perPixel = (2 * radius) / Math.min(width, band);
      // Top and bottom are unequal so that the aim lands aimY pixels below the top of the page.
      Object.assign(lens, {
        left: (-width / 2) * perPixel,
        right: (width / 2) * perPixel,
        top: aimY * perPixel,
        bottom: (aimY - height) * perPixel,
      });
      lens.position
        .setFromSphericalCoords(DISTANCE, Math.PI / 2 - (el ?? ELEVATION), turn)
        .add(aim);
      lens.lookAt(aim);
      lens.updateProjectionMatrix();
      lens.updateMatrixWorld();
    },

    /** Where a point of the scene, raised by `up`, is on the page. */
    project(point: Vector3, up = 0) {
      const { x, y } = point
        .clone()
        .setY(point.y + up)
        .project(lens);
      return { x: ((x + 1) / 2) * window.innerWidth, y: ((1 - y) / 2) * window.innerHeight };
    },
  };
}
