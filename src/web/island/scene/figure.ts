/*
 * Builds one agent's body and moves it between seats. Each update compares the agent's current
 * spot and seat with the last goal, changes the route if they differ, walks one stride and then
 * sets the pose. The caller adds the group to the scene, calls update once a frame, and calls
 * dispose when the figure is dropped.
 */
import { Group, type Sprite, type Vector3 } from 'three';
import { iconCanvas } from '../atlas';
import type { PlaceId } from '../model/places';
import { spotOf, type Agent } from '../model/world';
import { gateOf } from './layout';
import { ball, iconSprite, model } from './shapes';

const WALK_SPEED = 4.2;

export type Figure = ReturnType<typeof createFigure>;

/** An agent's body. It appears in its seat, and walks whenever that changes. */
export function createFigure({ color, icon }: Agent) {
  const pair = (make: (side: number) => ReturnType<typeof ball>) => [make(-1), make(1)];
  const body = model([
    ball(color[0], 0.58, 2).scale(1, 1.1, 0.92).translate(0, 0.75, 0),
    ...pair((side) => ball('#FFFFFF', 0.15, 1).translate(side * 0.2, 0.92, 0.44)),
    ...pair((side) => ball('#12172B', 0.075, 1).translate(side * 0.2, 0.92, 0.56)),
    ...pair((side) => ball(color[1], 0.2, 1).translate(side * 0.26, 0.12, 0.08)),
    ...pair((side) => ball(color[1], 0.15, 1).translate(side * 0.6, 0.6, 0.08)),
  ]);
  const group = new Group().add(body);
  // A random offset, so that figures don't bob in step.
  const phase = Math.random() * 6;
  let hat: Sprite | null = null;
  let goal: { spot: PlaceId; seat: Vector3 } | null = null;
  let route: Vector3[] = [];
  let hop = 0;

  function wearIcon() {
    // The picture may not be there yet; update tries again on each call until there is a hat.
    const picture = iconCanvas(icon);
    if (!picture) return;
    hat = iconSprite(picture, 1.05);
    group.add(hat);
  }

  function walk(next: Vector3, seconds: number) {
    const way = next.clone().sub(group.position);
    const stride = WALK_SPEED * seconds;
    // A waypoint within one stride is reached exactly, since clampLength then leaves the way
    // unshortened. The rest of the stride is not carried over to the next waypoint.
    if (way.length() <= stride) route.shift();
    else body.rotation.y = Math.atan2(way.x, way.z);
    group.position.add(way.clampLength(0, stride));
  }

  return {
    group,
    /** A figure is rebuilt when this changes. */
    look: `${color.join()} ${icon}`,
    hop: () => void (hop = 1),

    /** True while the agent is in its seat. */
    update(agent: Agent, seat: Vector3, seconds: number, clock: number): boolean {
      const spot = spotOf(agent);
      if (!hat) wearIcon();
      if (!goal) group.position.copy(seat);
      else if (goal.spot !== spot) route = [gateOf(goal.spot), gateOf(spot), seat];
      else if (!goal.seat.equals(seat)) route = [...route.slice(0, -1), seat];
      goal = { spot, seat };

      const [next] = route;
      const time = clock + phase;
      // Seats on furniture are raised (0.75 in a hammock, 0.35 on a lounger), while the queue on
      // the grass is at 0 and stays upright.
      const lies = !next && (spot === 'hammocks' || spot === 'rest') && seat.y > 0;
      if (next) walk(next, seconds);
      else body.rotation.y = spot === 'tower' ? Math.sin(time * 0.6) * 1.1 : 0;
      hop = Math.max(0, hop - seconds * 2);
      const bounce = next
        ? Math.abs(Math.sin(time * 11)) * 0.25
        : agent.run
          ? Math.abs(Math.sin(time * 6)) * 0.08
          : 0;
      // hop falls from 1 to 0 in half a second, so the sine lifts the body to 0.6 and back.
      body.position.y = bounce + Math.sin(hop * Math.PI) * 0.6;
      body.rotation.x = lies ? -0.7 : 0;
      body.scale.y = (lies ? 0.85 : 1) + Math.sin(time * 2) * 0.03;
      hat?.position.set(0, body.position.y + (lies ? 1.45 : 1.85), lies ? -0.5 : 0);
      // next was read before walking, so the frame that reaches the seat still returns false.
      return !next;
    },

    dispose() {
      group.removeFromParent();
      // The body's material is shared by every model and must not be disposed here.
      body.geometry.dispose();
      hat?.material.map?.dispose();
      hat?.material.dispose();
    },
  };
}
