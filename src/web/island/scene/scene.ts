/*
 * Ties the world to what is on the page: stars, canvas, and labels on top. draw reads the agents,
 * moves their figures, aims the camera, renders and then places the labels. It doesn't tick the
 * world, but it does write back to each run whether its figure has arrived. agentAt and placeAt
 * answer touches from the label boxes and the camera of the last frame drawn.
 */
import { DirectionalLight, HemisphereLight, MathUtils, Scene, WebGLRenderer } from 'three';
import type { IslandOptions } from '../../../lib/pages/islandProtocol';
import { PLACE_IDS, type PlaceId } from '../model/places';
import { serviceNow } from '../model/serviceClock';
import { spotOf, type Agent, type World } from '../model/world';
import { createCamera } from './camera';
import { createFigure, type Figure } from './figure';
import { briefLabel, placeLabels, thoughtKey, thoughtLabel } from './labels';
import { seatOf, siteOf, SEA_LEVEL, SITES } from './layout';
import { createOverlay, type Point } from './overlay';
import { createPlanes } from './planes';
import { createBuoy, createTerrain } from './terrain';
import { distance } from './touch';

/** What a frame depends on besides the world. */
export type View = {
  opts: IslandOptions;
  /**
   * Followed only while it has a run, and only if no place is selected.
   */
  lead?: Agent;
  place: PlaceId | null;
  pointedAt: Point | null;
};

const HEAD_HEIGHT = 2.4;

export function createScene(stage: HTMLElement, world: World) {
  const stars = stage.appendChild(
    Object.assign(document.createElement('div'), { className: 'stars' }),
  );
  const renderer = new WebGLRenderer({
    alpha: true,
    antialias: true,
    powerPreference: 'low-power',
  });
  stage.append(renderer.domElement);
  const labels = createOverlay(stage);
  const sky = new HemisphereLight('#FFFFFF', '#9DB2D6');
  const sun = new DirectionalLight('#FFF1D8');
  sun.position.set(-8, 14, 10);
  const buoy = createBuoy();
  const scene = new Scene().add(sky, sun, buoy, createTerrain());
  const camera = createCamera();
  const planes = createPlanes(scene);
  const figures = new Map<string, Figure>();
  let size = '';

  function fitCanvas({ calm }: IslandOptions) {
    // The small window shows the page at about a third of its size.
    const ratio = Math.min(window.devicePixelRatio, 2) * (calm ? 0.5 : 1);
    const wanted = `${window.innerWidth} ${window.innerHeight} ${ratio}`;
    // Setting the buffer size clears the canvas and reallocates it, so it is done only when the
    // width, height or ratio changed.
    if (wanted !== size)
      renderer.setDrawingBufferSize(window.innerWidth, window.innerHeight, ratio);
    size = wanted;
  }

  function light() {
    const now = new Date(serviceNow());
    const sunHeight = Math.sin(((now.getHours() + now.getMinutes() / 60 - 6) / 12) * Math.PI);
    // At 6:00 sunHeight is 0 and day is 0.12 / 0.4 = 0.3; at noon it is capped at 1, and at
    // midnight it is 0. The small offset gives some light just before six and after eighteen.
    const day = MathUtils.clamp((sunHeight + 0.12) / 0.4, 0, 1);
    sky.intensity = 1.1 + 0.8 * day;
    sky.color.setRGB(0.6 + 0.4 * day, 0.7 + 0.3 * day, 1);
    sun.intensity = 0.6 + 0.9 * day;
    stars.style.opacity = (1 - day).toFixed(1);
  }

  function moveFigures(agents: readonly Agent[], seconds: number) {
    // Drops figures whose agent is gone or looks different; the loop below builds the latter anew,
    // directly in their seat.
    for (const [id, figure] of figures) {
      const agent = agents.find((one) => one.id === id);
      if (agent && figure.look === `${agent.color.join()} ${agent.icon}`) continue;
      figure.dispose();
      figures.delete(id);
    }
    // Seats are handed out in list order for each place, so when one agent leaves, those after it
    // move up.
    const taken = new Map<PlaceId, number>();
    for (const agent of agents) {
      const figure = figures.get(agent.id) ?? createFigure(agent);
      if (!figures.has(agent.id)) scene.add(figure.group);
      figures.set(agent.id, figure);
      const spot = spotOf(agent);
      const n = taken.get(spot) ?? 0;
      taken.set(spot, n + 1);
      const seated = figure.update(agent, seatOf(spot, n), seconds, world.clock());
      // Tells the run whether the figure is in its seat; a run restored or just begun learns it
      // here.
      if (agent.run) agent.run.atSite = seated;
    }
  }

  // The fallback serves agents that have no figure yet, such as before the first draw.
  const positionOf = ({ id }: Agent) => figures.get(id)?.group.position ?? siteOf('work');
  const overHead = (agent: Agent) => camera.project(positionOf(agent), HEAD_HEIGHT);
  // What is drawn on top gets the touch: a bubble, then a place's tag, then the nearest figure or building.
  const tagAt = (at: Point) => PLACE_IDS.find((id) => labels.covers(id, at));
  // A tag over the point hides the figures behind it, so the answer is then undefined. The reach
  // is 22 pixels from the middle of the body.
  const agentAt = (at: Point) =>
    world.agents().find((agent) => labels.covers(thoughtKey(agent), at)) ??
    (tagAt(at)
      ? undefined
      : nearest(world.agents(), (agent) => camera.project(positionOf(agent), 1), at, 22));

  return {
    camera,
    agentAt,
    placeAt: (at: Point) =>
      tagAt(at) ??
      nearest(PLACE_IDS, (id) => camera.project(siteOf(id), SITES[id][2] * 0.6), at, 60),
    hop: ({ id }: Agent) => figures.get(id)?.hop(),
    sendPlanes: ({ people }: Agent) => planes.launch(people),

    draw({ opts, lead, place, pointedAt }: View, seconds: number) {
      const agents = world.agents();
      fitCanvas(opts);
      light();
      // Has to come before the camera and the labels, which both read the figures' positions.
      moveFigures(agents, seconds);
      planes.update(seconds);
      buoy.visible = agents.some(({ state }) => state === 'err');
      buoy.position.y = SEA_LEVEL + Math.sin(world.clock() * 2) * 0.08;
      // A selected place wins over the lead. The position is cloned because setY would otherwise
      // lift the figure itself.
      const followed = place
        ? siteOf(place, 1)
        : lead?.run
          ? positionOf(lead)
              .clone()
              .setY(positionOf(lead).y + 1.4)
          : null;
      camera.update(opts, followed, seconds);
      renderer.render(scene, camera.lens);

      const isFull = opts.labels === 'places';
      // The bubbles are hit-tested where the previous frame put them, since show has not run yet.
      const pointed = pointedAt && agentAt(pointedAt);
      labels.show([
        ...(isFull ? placeLabels(camera, place) : []),
        ...agents.flatMap((agent) => thoughtLabel(agent, overHead(agent), isFull)),
        ...(pointed ? [briefLabel(pointed, overHead(pointed))] : []),
      ]);
    },
  };
}

/**
 * Gives undefined for an empty list or when even the closest item is further away than reach, in
 * page pixels.
 */
function nearest<T>(items: readonly T[], pointOf: (item: T) => Point, at: Point, reach: number) {
  const [first] = items
    .map((item) => ({ item, away: distance(pointOf(item), at) }))
    .sort((a, b) => a.away - b.away);
  return first && first.away <= reach ? first.item : undefined;
}
