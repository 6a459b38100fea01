/*
 * Turns places and agents into plain label data and leaves the DOM to the overlay. Tags are keyed
 * by place id and bubbles by thoughtKey; the scene uses the same keys to find out which label a
 * touch hit.
 */
import { ACTIVITIES, PLACE_IDS, PLACES, type PlaceId } from '../model/places';
import { serviceNow } from '../model/serviceClock';
import { statusLine, waitLine } from '../model/texts';
import { spotOf, stepOf, type Agent } from '../model/world';
import type { IslandCamera } from './camera';
import { siteOf, SITES } from './layout';
import type { Label, Point } from './overlay';

export function placeLabels(camera: IslandCamera, selected: PlaceId | null): Label[] {
  return PLACE_IDS.map((id) => {
    const isSmall = id.includes(':');
    const isOnWater = id === 'pier' || id === 'src:data';
    const at = camera.project(siteOf(id), SITES[id][2]);
    // On the water the tags step aside, so as not to cover who stands on the pier.
    if (isOnWater) at.x += id === 'pier' ? -46 : 50;
    return {
      key: id,
      className: `tag ${isSmall ? 'shop' : ''} ${id === selected ? 'sel' : ''}`,
      at,
      icon: isSmall ? PLACES[id].icon : undefined,
      b: PLACES[id].name,
    };
  });
}

export const thoughtKey = ({ id }: Agent) => `thought:${id}`;

/** The bubble over an agent that has something to show. */
export function thoughtLabel(agent: Agent, at: Point, withText: boolean): Label[] {
  const step = stepOf(agent);
  const key = thoughtKey(agent);
  const mini = (icon: string, tone = '') => [{ key, at, icon, className: `thought mini ${tone}` }];
  // Comes before the step check, so an agent in error shows this bubble even if it still has a
  // run.
  if (agent.state === 'err') return mini('magnifying_glass_tilted_left', 'bad');
  // Without a step, only unread output earns a bubble.
  if (!step) return agent.unread > 0 ? mini('envelope') : [];
  // Thinking has icons of its own for each activity; other steps borrow the icon of the place they
  // happen at.
  const { icon } = step.k === 'think' ? ACTIVITIES[step.id] : PLACES[spotOf(agent)];
  return withText
    ? [{ key, at, icon, className: 'thought', span: statusLine(agent, serviceNow()) }]
    : mini(icon);
}

export function briefLabel(agent: Agent, at: Point): Label {
  const em = agent.run ? statusLine(agent, serviceNow()) : waitLine(agent, serviceNow());
  // The fixed key lets the overlay reuse one card when another agent is pointed at.
  return { key: 'brief', className: 'brief', at, b: agent.name, span: agent.what, em };
}
