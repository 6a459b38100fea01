/*
 * Models the fixed scenery from boxes, drums and balls and merges it into one mesh. Each building
 * is made around the origin, then moved to its place's site. Several measures repeat those of the
 * seats in the layout, so furniture and seats have to change together. The buoy is a mesh of its
 * own because the scene moves and hides it.
 */
import { PLACE_IDS, PLACES, type PlaceId } from '../model/places';
import { gateOf, SEA_LEVEL, siteOf, SITES, TOWER_DECK } from './layout';
import { ball, box, drum, model, moved, type Part } from './shapes';

const [SAND, GRASS, LEAF, WOOD, PLANK, WALL, ROCK] = [
  '#F4DFA8',
  '#86CC6E',
  '#3FA36B',
  '#96602F',
  '#D3A066',
  '#FFF6E6',
  '#A9B1C2',
];

const times = <T>(count: number, make: (index: number) => T[]) =>
  Array.from({ length: count }, (_, index) => make(index)).flat();
/**
 * Takes a maker, not a part, because translate changes a part in place and each corner needs its
 * own.
 */
const corners = (make: () => Part, x: number, y: number, z: number) =>
  times(4, (n) => [make().translate(n % 2 ? x : -x, y, n < 2 ? z : -z)]);
/**
 * A four-sided cone has its corners on the axes; the turn by 45 degrees lines its edges up with
 * the walls.
 */
const roof = (color: string, radius: number, height: number, y: number) =>
  drum(color, 0, radius, height, 4)
    .rotateY(Math.PI / 4)
    .translate(0, y, 0);

function palm(height: number): Part[] {
  // A cone tipped by 1.85 radians, a little past level, so the leaf droops. Steps of 1.05 radians
  // spread six of them around nearly the full circle.
  const frond = (n: number) =>
    drum(LEAF, 0, 0.36, 1.6, 4)
      .scale(0.3, 1, 1)
      .rotateZ(1.85)
      .rotateY(n * 1.05)
      .translate(0, height, 0);
  return [
    drum(WOOD, 0.11, 0.2, height, 6),
    ball(LEAF, 0.28).translate(0, height, 0),
    ...times(6, (n) => [frond(n)]),
  ];
}

function house(color: string, width: number, height: number): Part[] {
  // The walls are 2.2 deep, so 1.1 is their front face and half of the pane's thickness sticks
  // out.
  const window = (side: number) =>
    box('#9ED7F7', 0.55, 0.55, 0.1).translate(side * width * 0.32, 0.8, 1.1);
  return [
    box(WALL, width, height, 2.2),
    roof(color, 1.95, 1.3, height).scale(width / 2.3, 1, 1),
    box(color, 0.7, 1.25, 0.1).translate(0, 0, 1.1),
    window(-1),
    window(1),
  ];
}

function stall(color: string): Part[] {
  // Five stripes of 0.4 centred from -0.8 to 0.8 make an awning 2 wide, with the odd ones in the
  // wall colour.
  const stripe = (n: number) =>
    box(n % 2 ? WALL : color, 0.4, 0.1, 1.3)
      .rotateX(0.25)
      .translate((n - 2) * 0.4, 1.7, -0.1);
  return [
    box(color, 1.7, 0.65, 0.9),
    box(WALL, 1.9, 0.1, 1.1).translate(0, 0.65, 0),
    ...corners(() => box(WOOD, 0.08, 1.65, 0.08), 0.85, 0, 0.45),
    ...times(5, (n) => [stripe(n)]),
  ];
}

function hammock(n: number): Part[] {
  const cloth = ['#FF7A6E', '#FFD76B', '#63BDFF'][n] ?? WALL;
  // way is -1 or 1 and mirrors the raised end of the cloth and its post.
  const side = (way: number) => [
    box(cloth, 0.8, 0.07, 0.6)
      .rotateZ(way * 0.5)
      .translate(way * 0.9, 0.85, 0),
    drum(WOOD, 0.08, 0.1, 1.4, 6).translate(way * 1.3, 0, 0),
  ];
  // The offsets -1.7, 0 and 1.7 are the ones seatOf uses for the first three sleepers.
  return moved(
    [box(cloth, 1.2, 0.07, 0.9).translate(0, 0.66, 0), ...side(-1), ...side(1)],
    0,
    0,
    (n - 1) * 1.7,
  );
}

/**
 * The parts are relative to the place's own centre; createTerrain moves them to the site.
 */
function building(id: PlaceId): Part[] {
  const { color } = PLACES[id];
  switch (id) {
    case 'hammocks':
      return [
        ...times(3, hammock),
        ...moved(palm(3), -1.7, 0, -1.6),
        ...moved(palm(2.5), -1.8, 0, 1.4),
      ];
    case 'tower':
      // The deck is 0.18 thick and starts that much lower, so its top is exactly at TOWER_DECK,
      // where seatOf stands the watchers.
      return [
        ...corners(() => box(WOOD, 0.2, TOWER_DECK + 0.55, 0.2), 1.2, 0, 1.2),
        box(PLANK, 2.8, 0.18, 2.8).translate(0, TOWER_DECK - 0.18, 0),
        ...[-1.2, 1.2].flatMap((edge) => [
          box(color, 2.5, 0.1, 0.1).translate(0, TOWER_DECK + 0.45, edge),
          box(color, 0.1, 0.1, 2.5).translate(edge, TOWER_DECK + 0.45, 0),
          box(WOOD, 2.4, 0.12, 0.12).translate(0, 1.4, edge),
        ]),
        ...times(6, (n) => [
          box(PLANK, 0.7, 0.08, 0.14).translate(0, 0.3 + n * 0.5, 2.3 - n * 0.17),
        ]),
        drum(WALL, 0.04, 0.04, 2.6, 5).translate(-1.2, TOWER_DECK, -1.2),
        box(color, 0.9, 0.5, 0.05).translate(-0.75, TOWER_DECK + 2.05, -1.2),
      ];
    case 'work':
      return [...house(color, 3.2, 1.9), box(ROCK, 0.45, 1.3, 0.45).translate(1, 2, -0.3)];
    case 'post':
      return [
        ...house(color, 2.4, 1.7),
        box(WOOD, 0.1, 0.7, 0.1).translate(1.5, 0, 1.4),
        box(color, 0.45, 0.4, 0.4).translate(1.5, 0.7, 1.4),
      ];
    case 'rest':
      // The loungers at x -0.8 and 0.8 match the first two seats, whose height of 0.35 is just
      // above their 0.3 top.
      return [
        drum(WALL, 0.05, 0.05, 2.2, 5).translate(0, 0, -0.4),
        drum(color, 0, 1.4, 0.6).translate(0, 2.1, -0.4),
        ...[-0.8, 0.8].flatMap((x) => [
          box(WALL, 0.9, 0.3, 1.4).translate(x, 0, 1.1),
          box(color, 0.9, 0.8, 0.1).rotateX(-0.6).translate(x, 0.3, 0.45),
        ]),
      ];
    case 'pier':
      // Planks 0.48 deep are laid every 0.55, which leaves gaps of 0.07. Their top is at 0.02,
      // about level with the lawn.
      return [
        ...times(8, (n) => [box(PLANK, 1.7, 0.14, 0.48).translate(0, -0.12, n * 0.55 - 0.6)]),
        ...moved(
          corners(() => drum(WOOD, 0.12, 0.12, 1.3, 6), 0.9, -0.9, 1),
          0,
          0,
          2.3,
        ),
      ];
    case 'src:data':
      // Buildings are placed at lawn height, so this one is lowered to the water here.
      return moved(
        [
          drum(color, 0.9, 0.55, 0.6, 6).scale(1, 1, 1.8),
          drum(WALL, 0.75, 0.75, 0.05, 6).scale(1, 1, 1.8).translate(0, 0.6, 0),
          box(PLANK, 0.6, 0.55, 0.6).translate(0, 0.62, 0.4),
          box(WOOD, 0.45, 0.4, 0.45).translate(0.1, 0.62, -0.45),
        ],
        0,
        SEA_LEVEL,
        0,
      );
    // The ids without a case of their own are the four tools, which share one stall in different
    // colours.
    default:
      return stall(color);
  }
}

function steppingStones(id: PlaceId): Part[] {
  return times(4, (n) => {
    // The stones lie at 0.1, 0.3, 0.5 and 0.7 of the way from gate to centre, so they stop short
    // of the middle of the building.
    const { x, z } = gateOf(id).lerp(siteOf(id), 0.1 + n * 0.2);
    return [drum(SAND, 0.3, 0.33, 0.04, 6).translate(x, 0, z)];
  });
}

/** Everything that never moves. */
export function createTerrain() {
  // Angle 0 points along +z, the side of the pier, and a quarter turn leads to +x.
  const onShore = (parts: Part[], angle: number, radius: number, y: number) =>
    moved(parts, Math.sin(angle) * radius, y, Math.cos(angle) * radius);
  // The discs are stacked: the shallows end at SEA_LEVEL, the sand rises 0.5 from there to -0.2,
  // and the grass fills the last 0.2. That puts the lawn at height 0, the default of siteOf.
  return model([
    drum('#4DB6E8', 14.6, 14, 0.4, 40).translate(0, SEA_LEVEL - 0.45, 0),
    drum('#86D9F0', 12.4, 12.4, 0.05, 19).translate(0, SEA_LEVEL - 0.05, 0),
    drum(SAND, 10.2, 11.3, 0.5, 15).translate(0, SEA_LEVEL, 0),
    drum(GRASS, 9.4, 9.7, 0.2, 13).translate(0, -0.2, 0),
    drum(SAND, 2.2, 2.3, 0.03, 10).translate(-1, 0, 0),
    ...PLACE_IDS.flatMap((id) => moved(building(id), SITES[id][0], 0, SITES[id][1])),
    ...PLACE_IDS.filter((id) => id !== 'src:data').flatMap(steppingStones),
    ...[1.75, 2.45, 3.15, 4.1, 5.85].flatMap((angle, n) =>
      onShore(palm(2.4 + (n % 3) * 0.5), angle, 8.8, 0),
    ),
    ...[0.7, 1.3, 2.8, 3.7, 5, 5.15].flatMap((angle, n) =>
      onShore([ball(ROCK, 0.4 + (n % 3) * 0.2)], angle, 10.8, -0.5),
    ),
    ...[1.05, 2.2, 3.3, 3.9, 4.9, 5.7].flatMap((angle) =>
      onShore([ball(LEAF, 0.45)], angle, 8.9, 0.2),
    ),
  ]);
}

/** Floats by the pier while an agent can't check its data. */
export function createBuoy() {
  const buoy = model([
    drum('#DE4A56', 0.5, 0.6, 0.35),
    drum(WALL, 0.25, 0.35, 0.35).translate(0, 0.35, 0),
    drum('#DE4A56', 0, 0.25, 0.6).translate(0, 0.7, 0),
  ]);
  // The scene sets the height again on each draw to make it bob; x and z stay as given here.
  buoy.position.set(-3.2, SEA_LEVEL, 12.2);
  return buoy;
}
