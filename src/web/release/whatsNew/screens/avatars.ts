/*
 * Builds the avatar markup that the panes and cards share: a gradient tile with the agent's icon
 * taken from a sprite, or a plain tile with the chat icon.
 */
import { icon } from '../../runtime/icons';
import { text } from '../../runtime/page';

/** The sample agents' gradients, in the order of their icons in agentIcons.webp. */
const AGENTS = {
  morning: '#FFD76B,#EFA72F',
  reviews: '#8E9BFF,#5068F5',
  stop: '#FF9A8E,#E9545F',
  revenue: '#5FD9C4,#17A08F',
};

export type Agent = keyof typeof AGENTS;

const ICON_SIZES = { 58: 36, 48: 30, 44: 28, 40: 26 };
const square = (side: number) => `width:${side}px;height:${side}px`;

export const agentName = (agent: Agent) => text(`wn.agent.${agent}`);

export function agentAvatar(agent: Agent, size: keyof typeof ICON_SIZES): string {
  // Four icons lie in one row, so the last index, 3, maps to 100%: 'reviews', at index 1, gets
  // 33.3%. A fifth agent would need a new divisor.
  const position = (Object.keys(AGENTS).indexOf(agent) / 3) * 100;
  return `
    <div class="avatar" style="${square(size)};background:linear-gradient(135deg,${AGENTS[agent]})">
      <i style="${square(ICON_SIZES[size])};background-position:${position}% 0"></i>
    </div>`;
}

export const chatAvatar = (size: number) =>
  `<div class="avatar" style="${square(size)}">${icon('chat')}</div>`;
