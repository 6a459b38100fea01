/*
 * Builds the rocket from lathed hull sections, a porthole, three fins and a two-layered flame, and
 * poses it from the flight's values. The body is a group apart from the flame and its light, so
 * that it can turn alone while the outer group carries the shaking, rise and tilt. `update`
 * derives every value from its arguments and keeps nothing from the previous frame.
 */
import {
  CylinderGeometry,
  ExtrudeGeometry,
  Group,
  LatheGeometry,
  PointLight,
  Shape,
  SphereGeometry,
  TorusGeometry,
  Vector2,
} from 'three';
import type { Flight } from './flight';
import { addMesh, glow, paint } from './shapes';

const BASE = 0.55;
const LENGTH = 3.1;

/** The hull's radius at a share of its length. */
const radiusAt = (share: number) => 0.72 * Math.sin(Math.PI * (0.22 + 0.78 * share)) ** 0.8;

/**
 * Turns a profile of 25 points around the y axis. Dividing by 24 makes the shares include both 0
 * and 1.
 */
function lathe(pointAt: (share: number) => [number, number]) {
  const points = Array.from({ length: 25 }, (_, step) => new Vector2(...pointAt(step / 24)));
  return new LatheGeometry(points, 40);
}

/**
 * All sections are cut from one profile, so neighbours that share a boundary, such as 0.1 or 0.74,
 * meet without a step.
 */
const hull = (from: number, to: number) =>
  lathe((step) => {
    const share = from + (to - from) * step;
    // At a share of 1 the sine is practically zero, and a rounding error below zero would make the
    // fractional power NaN. Only the radius is capped; the tip keeps its full height.
    return [radiusAt(Math.min(share, 0.9999)), BASE + LENGTH * share];
  });

function finShape() {
  const outline = new Shape()
    .moveTo(0.6, 1.6)
    .bezierCurveTo(1.15, 1.25, 1.3, 0.7, 1.16, 0.06)
    .bezierCurveTo(1, 0.45, 0.8, 0.66, 0.48, 0.74);
  const bevel = { bevelSize: 0.05, bevelThickness: 0.05, bevelSegments: 4 };
  // Moves the fin back by half its depth, so that it is centred on the plane through the rocket's
  // axis.
  return new ExtrudeGeometry(outline, { depth: 0.04, ...bevel }).translate(0, 0, -0.02);
}

/**
 * The profile runs from the tip at y = -1 up to the nozzle at y = 0. Stretching the flame in y
 * therefore lengthens it downwards only.
 */
const flameShape = () =>
  lathe((step) => [Math.sin(Math.PI * step ** 2) * 0.32 + 0.1 * step, step - 1]);

export function createRocket() {
  const rocket = new Group();
  const body = new Group();
  rocket.add(body);
  const blue = paint('#3d55f4', 0.35);
  const coral = paint('#ff6b6b', 0.35);

  addMesh(body, hull(0, 0.1), blue);
  addMesh(body, hull(0.1, 0.74), paint('#f6f7ff', 0.3));
  addMesh(body, hull(0.74, 1), coral);
  addMesh(body, new CylinderGeometry(0.44, 0.32, 0.24, 32), paint('#2a2f5e'), [0, BASE - 0.1]);
  addMesh(body, new TorusGeometry(0.27, 0.065, 16, 40), blue, [0, 2.1, 0.64]).rotation.x = -0.14;
  addMesh(body, new SphereGeometry(0.27, 24, 16), paint('#8ff0f5', 0.12), [0, 2.1, 0.62]).scale.z =
    0.45;
  const fin = finShape();
  // The fins stand 120 degrees apart, and the first one points towards the camera's side.
  for (const third of [0, 1, 2]) {
    addMesh(body, fin, coral).rotation.y = -Math.PI / 2 + (third * Math.PI * 2) / 3;
  }

  const flame = new Group();
  flame.position.y = BASE - 0.15;
  addMesh(flame, flameShape(), glow('#ff9a3d', 0.8));
  addMesh(flame, flameShape(), glow('#fff3c4'), [0, 0, 0.1]).scale.set(0.62, 0.66, 0.62);
  const fireLight = new PointLight('#ffa24d', 0, 9);
  fireLight.position.set(0, 0.3, 1.3);
  rocket.add(flame, fireLight);

  function update(time: number, { thrust, shake, cruise, altitude }: Flight) {
    // Two sines of unrelated speeds keep the flicker between 0.85 and 1.15 without an obvious
    // rhythm.
    const flicker = 1 + 0.09 * Math.sin(time * 41) + 0.06 * Math.sin(time * 67);
    flame.visible = thrust > 0;
    flame.scale.set(thrust, thrust * flicker * (2.4 - 0.6 * cruise), thrust);
    fireLight.intensity = 9 * thrust * flicker * (1 - 0.7 * cruise);
    rocket.position.x = 0.035 * shake * Math.sin(time * 73);
    // The rocket itself rises by 0.4 at most during the climb; the falling ground shows the rest,
    // so the rocket stays in view.
    rocket.position.y = Math.min(altitude, 0.4) + cruise * (0.35 + 0.12 * Math.sin(time * 1.3));
    // Has to follow the assignment of the shake above, which resets x on each frame. Otherwise the
    // drift to the left would add up.
    rocket.position.x -= 0.45 * cruise;
    rocket.rotation.z = cruise * (-0.3 + 0.035 * Math.sin(time * 0.9));
    body.rotation.y = 0.22 + 0.3 * cruise * Math.sin(time * 0.6);
  }

  return { object: rocket, update };
}
