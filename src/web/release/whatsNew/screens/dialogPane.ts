/*
 * Builds the pane of one dialog: a header, an empty feed and the composer. If an agent is given,
 * the header holds both the conversation's identity and the agent's, and the `launched` class
 * marks which of them applies. Items are put into the feed later by `addToFeed`, which finds it by
 * its class names.
 */
import { icon } from '../../runtime/icons';
import { text } from '../../runtime/page';
import { agentAvatar, agentName, chatAvatar, type Agent } from './avatars';
import { composer, heading, HOME_INDICATOR, type PanePosition } from './phone';

type Options = {
  agent?: Agent;
  /** The agent's name by default. */
  title?: string;
  /** The header shows the agent in place of the conversation. */
  launched?: boolean;
  position?: PanePosition;
};

export const askAbout = (agent: Agent) => text('ui.askAbout', { title: agentName(agent) });

export function dialogPane({ agent, title, launched, position = '' }: Options = {}): string {
  // Undefined without an agent, hence the fallback to an empty string where it is inserted. The
  // composer names the agent only if `launched` is set too; otherwise it gets undefined and uses
  // its own default.
  const agentLayer =
    agent &&
    `<div class="as-agent">${agentAvatar(agent, 44)}${heading(title ?? agentName(agent), text('wn.task.when'))}</div>`;
  return `
    <div class="pane dialog ${position} ${launched ? 'launched' : ''}">
      <div class="header">
        <div class="round">${icon('back')}</div>
        <div class="identity">
          <div class="as-conversation">${chatAvatar(44)}${heading(text('ui.newDialog'), text('ui.dialog'))}</div>
          ${agentLayer ?? ''}
        </div>
        ${agent ? `<div class="round gear">${icon('gear')}</div>` : ''}
      </div>
      <div class="feed-window"><div class="feed"></div></div>
      ${composer(agent && launched ? askAbout(agent) : undefined)}
      ${HOME_INDICATOR}
    </div>`;
}
