/*
 * Shows the climb through a field of stars that streams downwards, a sinking moon and a ringed
 * planet that arrives with calm flight. The distance travelled is the one value carried between
 * frames; everything else follows from the current time and flight.
 */
import { CircleGeometry, Group, SphereGeometry, TorusGeometry } from 'three';
import type { Flight } from './flight';
import { addMesh, glow, paint, scatter } from './shapes';

const STARS = 110;
const FIELD = { width: 13, height: 28 };

/** The stars, the moon, and the ringed planet that comes into view in space. */
export function createSky() {
  const sky = new Group();
  const disc = new CircleGeometry(1, 8);
  const shades = [glow('#fff', 0.7), glow('#aab5fa', 0.6), glow('#8ff0f5', 0.5)] as const;
  const stars = Array.from({ length: STARS }, (_, star) =>
    addMesh(sky, disc, shades[star % 3] ?? shades[0]),
  );
  const moon = addMesh(sky, new SphereGeometry(0.5, 32, 24), paint('#ffe9b8', 1), [-2.7, 0, -6]);
  const planet = addMesh(
    sky,
    new SphereGeometry(0.62, 32, 24),
    paint('#a16bff', 0.8),
    [2.3, 0, -5],
  );
  const ring = addMesh(planet, new TorusGeometry(1, 0.11, 8, 56), paint('#8ff0f5'));
  ring.scale.z = 0.15;
  ring.rotation.set(1.95, 0.4, 0);
  let travelled = 0;

  function update(time: number, elapsed: number, { altitude, cruise }: Flight) {
    // Rises with the altitude to at most 21.6, then eases to 1.6 in calm flight.
    const speed = Math.min(altitude, 9) * (1 - cruise) * 2.4 + 1.6 * cruise;
    // Summed up frame by frame because the speed varies. A redraw with no time elapsed leaves the
    // stars where they are.
    travelled += speed * elapsed;
    stars.forEach((star, index) => {
      // From 0.4 to 1.4: nearer stars are larger and fall faster, which gives depth.
      const nearness = 0.4 + scatter(index, 4);
      // The remainder brings a star that has left the field at the bottom back in at the top.
      const fallen = (scatter(index, 5) * FIELD.height + travelled * nearness) % FIELD.height;
      star.position.set((scatter(index, 6) - 0.5) * FIELD.width, FIELD.height / 2 - fallen, -9);
      const size = 0.034 * nearness * (1 + 0.3 * Math.sin(time * 2 * nearness + index));
      star.scale.set(size, size * (1 + speed * 1.3), 1);
    });
    moon.position.y = 3.6 - 0.06 * altitude;
    planet.visible = cruise > 0;
    planet.position.y = -1.4 + 12 * (1 - cruise) ** 2 + 0.1 * Math.sin(time * 0.7);
  }

  return { object: sky, update };
}
