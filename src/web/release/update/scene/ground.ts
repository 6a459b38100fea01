/*
 * Builds everything that stays behind when the rocket climbs: planet, houses, pad, lamps and
 * steam, all in one group. Shapes and materials are created once; `update` then only moves, scales
 * and recolours them on each drawing. The flight sets the ground's height and the strength of the
 * steam, and the download's share sets the number of lit lamps.
 */
import { BoxGeometry, CylinderGeometry, Group, PlaneGeometry, SphereGeometry } from 'three';
import type { Flight } from './flight';
import { addMesh, glow, paint, scatter } from './shapes';

const PLANET_RADIUS = 11;
const LAMPS = 20;
const PUFFS = 26;

/** The town behind the pad: each house's angle along the horizon, width and floors. */
const HOUSES = [
  [-0.29, 0.7, 3],
  [-0.22, 0.6, 5],
  [-0.155, 0.7, 2],
  [0.16, 0.6, 4],
  [0.225, 0.75, 2],
  [0.295, 0.65, 4],
] as const;

function addTown(ground: Group) {
  const wall = paint('#343a9e', 0.9);
  const pane = new PlaneGeometry(0.11, 0.14);
  const [lit, dark] = [glow('#ffd98a'), glow('#20256e')];
  HOUSES.forEach(([angle, width, floors], house) => {
    const plot = new Group();
    // The plot's origin lies at the height of the planet's centre, so that turning the plot swings
    // its house along the horizon and keeps it upright on the curve.
    plot.position.set(0, -PLANET_RADIUS - 0.3, -1.2);
    plot.rotation.z = -angle;
    ground.add(plot);
    const height = 0.3 * floors + 0.45;
    // The house starts 0.25 below the planet's radius, so that no gap shows under its corners.
    // With three floors it is 1.35 high and reaches from 10.75 to 12.1.
    addMesh(plot, new BoxGeometry(width, height, 0.6), wall, [
      0,
      PLANET_RADIUS - 0.25 + height / 2,
    ]);
    // Two panes to a floor: cells 0 and 1 are the lowest left and right. They sit at a depth of
    // 0.31, just in front of the wall's face at 0.3.
    for (let cell = 0; cell < floors * 2; cell += 1) {
      const place = [
        cell % 2 ? 0.14 : -0.14,
        PLANET_RADIUS + 0.24 + 0.3 * Math.floor(cell / 2),
        0.31,
      ];
      addMesh(plot, pane, scatter(cell, house) > 0.3 ? lit : dark, place);
    }
  });
}

/** The planet with its town and the launch pad, whose lamps light up with the download. */
export function createGround() {
  const ground = new Group();
  addMesh(ground, new SphereGeometry(PLANET_RADIUS, 72, 48), paint('#1b2078', 1), [
    0,
    -PLANET_RADIUS - 0.3,
  ]);
  // The pad's top lies at y = 0 and its foot at -0.5, sunk below the planet's top at -0.3.
  addMesh(ground, new CylinderGeometry(1.5, 1.62, 0.5, 56), paint('#5a63cf', 0.7), [0, -0.25]);
  addTown(ground);

  const bulb = new SphereGeometry(0.06, 12, 8);
  const lamps = Array.from({ length: LAMPS }, (_, lamp) => {
    // Spreads the lamps over the front of the pad's rim, from about -1.19 to 1.19 radians, with 0
    // facing the camera.
    const angle = ((lamp + 0.5) / LAMPS - 0.5) * 2.5;
    // Every lamp needs a material of its own, since `update` colours them one by one. The puffs
    // below can share theirs.
    return addMesh(ground, bulb, glow('#fff'), [
      1.55 * Math.sin(angle),
      -0.13,
      1.55 * Math.cos(angle),
    ]);
  });

  const ball = new SphereGeometry(1, 20, 14);
  const steam = paint('#dfe3ff', 1);
  const puffs = Array.from({ length: PUFFS }, () => addMesh(ground, ball, steam));

  function update(time: number, flight: Flight, fuel: { share: number; failed: boolean }) {
    ground.position.y = -flight.altitude;
    ground.visible = flight.stage !== 'space';
    lamps.forEach(({ material }, lamp) => {
      // At a share of 0.5 the limit is 10, so lamps 0 to 9 are lit.
      const working = lamp < fuel.share * LAMPS ? '#8ff0f5' : '#2a3090';
      material.color.set(fuel.failed ? '#ff6b6b' : working);
    });
    const size = fuel.failed ? 0 : 0.13 + 0.14 * fuel.share + 0.55 * flight.thrust;
    puffs.forEach((puff, index) => {
      // Each puff repeats a cycle of 2.5 seconds, the starts being spread evenly. Its size follows
      // a sine that is zero at both ends, which hides the jump back to the pad.
      const age = (time * 0.4 + index / PUFFS) % 1;
      const reach = (0.3 + age * (1.3 + 1.6 * flight.thrust)) * (index % 2 ? 1 : -1);
      puff.position.set(reach, 0.1 + age * scatter(index, 1) * 0.5, scatter(index, 2) * 1.6 - 0.9);
      puff.scale.setScalar(size * Math.sin(Math.PI * age) * (0.6 + 0.7 * scatter(index, 3)));
    });
  }

  return { object: ground, update };
}
