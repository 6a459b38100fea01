/*
 * Launches paper planes from the post office and flies them until their time is up. launch adds
 * meshes to the scene, and update moves them, then removes and disposes of the expired ones.
 */
import type { Mesh, Scene } from 'three';
import { siteOf } from './layout';
import { drum, model } from './shapes';

const FLIGHT_SECONDS = 2.6;
const MOST_PLANES = 6;

/** The paper planes that leave the post office, one for each recipient. */
export function createPlanes(scene: Scene) {
  let flying: { mesh: Mesh; age: number }[] = [];
  return {
    launch(people: number) {
      for (let n = 0; n < Math.min(people, MOST_PLANES); n += 1) {
        // The flattened cone is turned to point along +z, the axis that translateZ flies along.
        const mesh = model([
          drum('#FFFFFF', 0, 0.5, 1.1, 3)
            .scale(1, 1, 0.25)
            .rotateX(Math.PI / 2),
        ]);
        mesh.position.copy(siteOf('post', 2.6));
        // Nose up, with each plane turned 0.45 radians further, so they fan out.
        mesh.rotation.set(-0.4, -0.9 - n * 0.45, 0, 'YXZ');
        scene.add(mesh);
        flying.push({ mesh, age: 0 });
      }
    },

    update(seconds: number) {
      for (const plane of flying) {
        plane.age += seconds;
        plane.mesh.translateZ(seconds * (2 + plane.age * 5));
        if (plane.age >= FLIGHT_SECONDS) plane.mesh.removeFromParent().geometry.dispose();
      }
      flying = flying.filter(({ age }) => age < FLIGHT_SECONDS);
    },
  };
}
