import type { HostMessage, IslandHaptic, PageMessage } from '../../lib/pages/islandProtocol';
import { postToHost } from '../page/host';
import { iconUri, loadSprite, registerIcon } from './atlas';
import { placeDetail } from './model/placeDetail';
import { serviceNow, setServiceTime } from './model/serviceClock';
import { statusLine } from './model/texts';
import { createWorld, stepOf, type WorldEvent } from './model/world';
import { createScene, type View } from './scene/scene';
import { listenToTouches } from './scene/touch';

/** While nobody works, the lead passes to the next agent this often. */
const LEAD_SECONDS = 6;
const CALM_FRAME_MS = 1000 / 20;
const LONGEST_STEP_SECONDS = 0.1;

const post: (message: PageMessage) => void = postToHost;
const stage = document.getElementById('stage') ?? document.body;
const world = createWorld(onWorldEvent);
const scene = createScene(stage, world);
const view: View = {
  opts: { labels: 'none', pt: 0, pb: 0, r: null, rIdle: null, el: null, feel: false, calm: true },
  place: null,
  pointedAt: null,
};

let paused = true;
let hasAgents = false;
let waitingSnapshot: unknown = null;
let frameRequest = 0;
let drawnAt: number | null = null;
let reported = '';

function feel(kind: IslandHaptic) {
  if (view.opts.feel) post({ t: 'haptic', kind });
}

function onWorldEvent(event: WorldEvent) {
  const { type, agent } = event;
  if (type === 'check' || type === 'read' || type === 'runStart') scene.hop(agent);
  if (type === 'runStart') feel('start');
  if (type === 'step') feel(stepOf(agent)?.k === 'send' ? 'stamp' : 'tick');
  if (type === 'runEnd' && event.sent) {
    scene.sendPlanes(agent);
    feel('send');
  }
}

function reportState() {
  const { lead, place } = view;
  const detail = place && placeDetail(place, world.agents(), serviceNow());
  const state = { lead: lead?.id, doing: lead && statusLine(lead, serviceNow()) };
  const text = JSON.stringify([state, detail]);
  if (text !== reported)
    post({ t: 'state', ...state, place: detail && { ...detail, icon: iconUri(detail.icon) } });
  reported = text;
}

function frame(time: number) {
  frameRequest = requestAnimationFrame(frame);
  if (view.opts.calm && drawnAt !== null && time - drawnAt < CALM_FRAME_MS) return;
  const seconds = Math.min((time - (drawnAt ?? time)) / 1000, LONGEST_STEP_SECONDS);
  world.tick(seconds);
  const agents = world.agents();
  view.lead =
    agents.find(({ run }) => run) ??
    agents[Math.floor(world.clock() / LEAD_SECONDS) % agents.length];
  scene.draw(view, seconds);
  reportState();
  if (drawnAt === null) post({ t: 'shown' });
  drawnAt = time;
}

function onMessage(message: HostMessage) {
  if (message.t === 'opts') view.opts = message.opts;
  else if (message.t === 'pause') paused = message.on;
  else if (message.t === 'start') waitingSnapshot = message.snap;
  else if (message.t === 'deselect') view.place = null;
  else if (message.t === 'snap') post({ t: 'snap', snap: world.snapshot() });
  else {
    for (const [key, cell] of Object.entries(message.icons)) void registerIcon(key, cell);
    setServiceTime(message.now);
    world.update(message.list);
    // The snapshot arrives before the agents that it is about.
    world.restore(waitingSnapshot);
    waitingSnapshot = null;
    hasAgents = true;
  }
  cancelAnimationFrame(frameRequest);
  if (!paused && hasAgents) frameRequest = requestAnimationFrame(frame);
}

listenToTouches(stage, {
  onPoint: (at) => (view.pointedAt = at),
  onTurn: (pixels) => scene.camera.turnBy(-pixels / 160),
  onZoom: (factor) => scene.camera.zoomBy(factor) || feel('edge'),
  onTap(at) {
    const agent = scene.agentAt(at);
    view.place = agent ? null : (scene.placeAt(at) ?? null);
    if (agent || view.place) feel('select');
    if (agent) post({ t: 'state', selected: agent.id });
    reported = '';
  },
});

Object.assign(window, { __islandMsg: onMessage });
void loadSprite();
post({ t: 'ready' });
