/*
 * Builds the memory pane: a header with the organisation's name and a count, then entries grouped
 * under today and the last 30 days.
 */
import { bindText } from '../../runtime/bindText';
import { icon } from '../../runtime/icons';
import { text } from '../../runtime/page';
import { heading, HOME_INDICATOR } from './phone';

/**
 * The small line under an entry has the entry's key with an "m" added: wn.mem.r1 goes with
 * wn.mem.r1m.
 */
const entry = (key: string, look = '') =>
  `<div class="entry ${look}">${bindText(text(key))}<small>${text(`${key}m`)}</small></div>`;

/** The organisation's memory, waiting at the right. */
export function memoryPane(): string {
  return `
    <div class="pane memory right">
      <div class="header">
        <div class="round">${icon('back')}</div>
        ${heading(text('ui.memTitle'), `${text('wn.mem.org')}, ${text('ui.memCount')}`)}
        <div class="round">${icon('plus')}</div>
      </div>
      <h3>${text('ui.today')}</h3>
      ${entry('wn.mem.r1', 'fresh')}
      <h3>${text('ui.last30')}</h3>
      ${entry('wn.mem.r2')}${entry('wn.mem.r3')}
      <footer>${bindText(text('ui.memFooter'))}</footer>
      ${HOME_INDICATOR}
    </div>`;
}
