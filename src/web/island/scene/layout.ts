import { Vector3 } from 'three';
import type { PlaceId } from '../model/places';

export const SEA_LEVEL = -0.7;
export const TOWER_DECK = 3.2;

/** Each place's centre on the lawn, and the height of its tag. The camera starts out on the side of the pier. */
export const SITES: Record<PlaceId, readonly [x: number, z: number, top: number]> = {
  hammocks: [-6.4, -1.2, 3.6],
  tower: [-3, -6.4, 6.4],
  work: [2.2, -6.2, 3.8],
  post: [6.4, -3, 3.4],
  rest: [-6, 4.8, 3],
  pier: [-1.2, 9.4, 0.2],
  'tool:chart': [7.4, 1.4, 2.6],
  'tool:deck': [5.6, 5.2, 2.6],
  'tool:pdf': [2.4, 7.2, 2.6],
  'tool:voice': [2.6, 1.2, 2.6],
  'src:data': [1, 12.2, 0.6],
};

export function siteOf(id: PlaceId, y = 0): Vector3 {
  return new Vector3(SITES[id][0], y, SITES[id][1]);
}

/** Where a place's path meets the square; walking from gate to gate keeps agents out of the buildings. */
export function gateOf(id: PlaceId): Vector3 {
  return siteOf(id === 'src:data' ? 'pier' : id)
    .multiplyScalar(0.35)
    .add(new Vector3(-0.6, 0, 0));
}

/** Where the `n`th agent at a place stands or lies. Beyond the furniture they line up on the grass. */
export function seatOf(id: PlaceId, n: number): Vector3 {
  const at = (x: number, y: number, z: number) => siteOf(id).add(new Vector3(x, y, z));
  const queue = (from: number, z: number) =>
    at((((n - from + 1) % 3) - 1) * 1.2, 0, z + Math.floor((n - from) / 3) * 1.1);
  if (id === 'hammocks') return n < 3 ? at(0, 0.75, (n - 1) * 1.7) : queue(3, 2.8);
  if (id === 'rest') return n < 2 ? at(n * 1.6 - 0.8, 0.35, 0.9) : queue(2, -1.4);
  if (id === 'src:data') return siteOf('pier').add(new Vector3(0, 0, 2.8 - n * 1.1));
  if (id !== 'tower') return queue(0, id.startsWith('tool:') ? 1.3 : 2.2);
  return n < 4 ? at(n % 2 ? -0.65 : 0.65, TOWER_DECK, n < 2 ? 0.65 : -0.65) : queue(4, 2.2);
}
