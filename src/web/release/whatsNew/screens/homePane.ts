/*
 * Builds the home pane from top to bottom: a header, a row of agent rings, the dialogs, the
 * composer and, unless turned off, the tab bar. The `fresh` flag works in two places, marking the
 * morning agent's ring and adding a section with its report above the dialogs. That report and the
 * dialogs share one row layout, where the badge decides whether a row looks unread.
 */
import { each } from '../../runtime/dom';
import { icon } from '../../runtime/icons';
import { text } from '../../runtime/page';
import { threeTabBar } from '../../tabBar/tabBar';
import { agentAvatar, agentName, chatAvatar, type Agent } from './avatars';
import { composer, heading, type PanePosition } from './phone';

const RUNNING: Agent[] = ['morning', 'reviews', 'stop'];
/**
 * One dialog row is drawn per time, and its position picks the texts: '11:05', at index 1, reads
 * wn.d2.t and wn.d2.p. Another time needs another pair of texts.
 */
const DIALOG_TIMES = ['12:40', '11:05', '10:12', '9:48'];

type Options = { fresh: boolean; tabBar?: boolean; position?: PanePosition };

/** The agents tab. With `fresh`, the morning agent has a new report. */
export function homePane({ fresh, tabBar = true, position = '' }: Options): string {
  const ring = (agent: Agent) =>
    `<div class="ring ${fresh && agent === 'morning' ? 'fresh' : ''}">${agentAvatar(agent, 58)}${agentName(agent)}</div>`;
  const freshRow = row(
    agentAvatar('morning', 48),
    agentName('morning'),
    text('wn.fresh'),
    '9:00',
    '1',
  );
  // The first dialog gets a plain dot and the later ones count as read.
  const dialog = (time: string, index: number) =>
    row(
      chatAvatar(48),
      text(`wn.d${index + 1}.t`),
      text(`wn.d${index + 1}.p`),
      time,
      index === 0 ? '' : null,
    );

  return `
    <div class="pane home ${position}">
      <div class="header">
        ${heading(text('ui.header'), text('ui.count'))}
        <div class="round" aria-label="${text('ui.allTasks')}">${icon('list')}</div>
      </div>
      <div class="rings">${each(RUNNING, ring)}</div>
      ${fresh ? `<h2>${text('ui.new')}</h2>${freshRow}` : ''}
      <h2>${text('ui.dialogs')}${icon('search')}</h2>
      <h3>${text('ui.today')}</h3>
      ${each(DIALOG_TIMES, dialog)}
      <div class="fog"></div>
      ${composer()}
      ${tabBar ? threeTabBar() : ''}
    </div>`;
}

/** `badge` is null for a row that has been read, and empty for a plain dot. */
function row(avatar: string, title: string, preview: string, time: string, badge: string | null) {
  // Compared with null rather than tested for truth, because an empty badge must still mark the
  // row as unread.
  return `
    <div class="row ${badge === null ? '' : 'unread'}">
      ${avatar}${heading(title, preview)}
      <div class="row-end">${time}${badge === null ? '' : `<b class="badge">${badge}</b>`}</div>
    </div>`;
}
