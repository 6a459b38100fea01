import type { IslandPlace } from '../../../lib/pages/islandProtocol';
import { PLACES, type PlaceId } from './places';
import { momentText, statusLine } from './texts';
import { spotOf, stepOf, type Agent } from './world';

const names = (agents: readonly Agent[]) => agents.map(({ short }) => short).join(', ');

/** What the host's card says of a place; `icon` is still the sprite's name. */
export function placeDetail(id: PlaceId, agents: readonly Agent[], now: number): IslandPlace {
  const spot = id === 'pier' ? 'src:data' : id;
  const here = agents.filter((agent) => spotOf(agent) === spot);
  const broken = here.filter(({ state }) => state === 'err');
  const cannot = `Не ${broken.length > 1 ? 'могут' : 'может'} проверить данные: ${names(broken)}.`;
  return {
    id,
    ...PLACES[id],
    here: here.map((agent) => ({
      id: agent.id,
      short: agent.short,
      color: agent.color[1],
      doing: doing(agent, now),
    })),
    bad: broken.length > 0 ? cannot : '',
    extra: extra(id, agents, now),
    labels: { here: 'Сейчас здесь', nobody: 'никого' },
  };
}

function doing(agent: Agent, now: number): string {
  const kind = stepOf(agent)?.k;
  if (!kind) return agent.state === 'err' ? statusLine(agent, now) : '';
  return agent.run?.atSite || kind === 'src' || kind === 'tool'
    ? statusLine(agent, now)
    : 'идёт сюда';
}

function extra(id: PlaceId, agents: readonly Agent[], now: number): IslandPlace['extra'] {
  if (id === 'pier') return ['Источники', PLACES['src:data'].name];
  if (id === 'src:data') return agents.length > 0 ? ['Берут данные', names(agents)] : null;
  if (id !== 'hammocks') return null;
  const [next] = agents
    .flatMap(({ kind, run, short, nextAt }) =>
      kind === 'schedule' && !run && nextAt && nextAt > now ? [{ short, nextAt }] : [],
    )
    .sort((a, b) => a.nextAt - b.nextAt);
  return next ? ['Ближайший будильник', `${next.short} — ${momentText(next.nextAt, now)}`] : null;
}
