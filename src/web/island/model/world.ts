/*
 * Holds the agents and plays their runs on a clock that moves only when tick is called. update
 * merges each received list into the agents already held, tick advances them, and both report
 * changes through emit. snapshot and restore hand unfinished runs to another world; restore finds
 * agents by id, so update has to come first.
 */
import type { IslandAgent } from '../../../lib/pages/islandProtocol';
import { isTool, type PlaceId } from './places';
import { advanceRun, ARRIVED, settleRun, startRun, type Run, type Step } from './run';

export type Agent = IslandAgent & {
  run: Run | null;
  /** The scene time at which a watching agent next looks at the data. */
  checkAt: number;
};

export type WorldEvent = { agent: Agent } & (
  | { type: 'check' | 'runStart' | 'step' | 'read' }
  | { type: 'runEnd'; sent: boolean }
);

type SavedRun = Pick<Run, 'steps' | 'i' | 't' | 'sent'> & { id: string };

export type World = ReturnType<typeof createWorld>;

/** Paused, or unable to check. */
const isIdled = ({ state }: IslandAgent) => state === 'off' || state === 'err';

/**
 * Undefined without a run, and also once i has passed the last step, which is how advance notices
 * that a run is over.
 */
export const stepOf = ({ run }: Agent): Step | undefined => run?.steps[run.i];

/** Where an agent is, or is heading. */
export function spotOf(agent: Agent): PlaceId {
  if (agent.state === 'err') return 'src:data';
  if (agent.state === 'off') return 'rest';
  const step = stepOf(agent);
  if (!step) return agent.kind === 'event' ? 'tower' : 'hammocks';
  if (step.k === 'tool') return `tool:${step.id}`;
  return ({ src: 'src:data', think: 'work', send: 'post' } as const)[step.k];
}

/** The agents and their runs, on a clock of scene seconds. */
export function createWorld(emit: (event: WorldEvent) => void) {
  let agents: Agent[] = [];
  let clock = 0;

  function merge(received: IslandAgent): Agent {
    const known = agents.find(({ id }) => id === received.id);
    // The order of the spreads matters: an agent already known keeps its run and checkAt, while
    // the received fields replace the old ones.
    const agent: Agent = {
      run: null,
      checkAt: clock + 2 + Math.random() * 10,
      ...known,
      ...received,
    };
    const unreadBefore = known?.unread ?? 0;
    if (received.state === 'run' && !agent.run) {
      agent.run = startRun(received.outputs.filter(isTool), !known);
      // An agent that is already running when first seen gets a run but no runStart event.
      if (known) emit({ type: 'runStart', agent });
    } else if (received.state !== 'run' && agent.run) {
      // An idled agent loses its run at once, without a runEnd event.
      if (isIdled(received)) agent.run = null;
      else settleRun(agent.run, received.unread > unreadBefore || received.state === 'new');
    }
    if (unreadBefore > 0 && received.unread === 0) emit({ type: 'read', agent });
    return agent;
  }

  function advance(agent: Agent, seconds: number) {
    const { run } = agent;
    if (!run) {
      // Without a run, only watching agents that aren't idled have anything to do, and only once
      // checkAt is reached.
      if (agent.kind !== 'event' || isIdled(agent) || clock < agent.checkAt) return;
      agent.checkAt = clock + 7 + Math.random() * 9;
      emit({ type: 'check', agent });
    } else if (advanceRun(run, seconds)) {
      if (stepOf(agent)) return emit({ type: 'step', agent });
      // The next run may have begun while this one was still being played.
      agent.run = agent.state === 'run' ? startRun(agent.outputs.filter(isTool), false) : null;
      emit({ type: 'runEnd', agent, sent: run.sent === true });
    }
  }

  return {
    agents: () => agents,
    clock: () => clock,
    // Agents missing from the new list are dropped. merge still sees the old array, since the
    // assignment happens after the map.
    update: (list: readonly IslandAgent[]) => void (agents = list.map(merge)),

    tick(seconds: number) {
      clock += seconds;
      for (const agent of agents) advance(agent, seconds);
    },

    snapshot: (): SavedRun[] =>
      agents.flatMap(({ id, run }) =>
        run ? [{ id, steps: run.steps, i: run.i, t: run.t, sent: run.sent }] : [],
      ),

    /** Takes over the runs that another page was playing. */
    restore(snapshot: unknown) {
      for (const { id, ...saved } of Array.isArray(snapshot) ? (snapshot as SavedRun[]) : []) {
        const agent = agents.find((one) => one.id === id);
        // Skips runs whose agent is gone or idled, and those whose index points at no step.
        if (!agent || isIdled(agent) || !Array.isArray(saved.steps) || !saved.steps[saved.i])
          continue;
        agent.run = { ...saved, travel: ARRIVED, atSite: false };
        // No earlier unread count is known here, so any unread output counts as sent.
        if (agent.state !== 'run') settleRun(agent.run, agent.unread > 0);
      }
    },
  };
}
