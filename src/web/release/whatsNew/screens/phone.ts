/*
 * Provides the frame and the common parts of the miniature phone: the status bar, the composer,
 * the two-line heading and the home indicator. The panes are built elsewhere from these parts and
 * handed to `phone` as one string.
 */
import { each } from '../../runtime/dom';
import { icon } from '../../runtime/icons';
import { text } from '../../runtime/page';

/** A pane's position; none when it is in place. */
export type PanePosition = '' | 'right' | 'left' | 'below' | 'hidden';

/**
 * Subtracting the height from 12.5 stands the bars on one line: the bar of height 4 starts at y
 * 8.5, the one of 12 at 0.5.
 */
const SIGNAL = each(
  [4, 6.5, 9, 12],
  (height, bar) =>
    `<rect x="${bar * 5}" y="${12.5 - height}" width="3.4" height="${height}" rx="1"/>`,
);
/**
 * Drawn in the same svg as the signal bars, which end at x 18.4, so this and the battery carry
 * their own offsets in their coordinates.
 */
const WIFI =
  '<path d="M27 4.6a11 11 0 0 1 15 0M30 8a6.6 6.6 0 0 1 9 0" fill="none" stroke="currentColor" stroke-width="2.2" stroke-linecap="round"/><circle cx="34.5" cy="11" r="1.9"/>';
const BATTERY =
  '<rect x="50.5" y=".5" width="24" height="12" rx="3.8" fill="none" stroke="currentColor" opacity=".4"/><rect x="52.3" y="2.3" width="20.4" height="8.4" rx="2.2"/><rect x="75.8" y="4.5" width="1.5" height="4" rx=".7" opacity=".4"/>';

/** A miniature phone's screen: its panes under the status bar. */
export function phone(panes: string, variant: '' | 'merging' = ''): string {
  return `
    <div class="phone ${variant}">
      ${panes}
      <div class="status-bar">
        <span class="clock">9:41</span><i class="camera"></i>
        <svg width="78" height="13" fill="currentColor">${SIGNAL}${WIFI}${BATTERY}</svg>
      </div>
    </div>`;
}

/**
 * The default is used for undefined, which `dialogPane` relies on; an empty string would leave the
 * field blank.
 */
export function composer(placeholder = text('ui.composer')): string {
  return `
    <div class="composer">
      ${icon('clip')}
      <div class="composer-text">${placeholder}</div>
      <div class="send on-dark">${icon('mic')}${icon('up')}<i class="stop"></i></div>
    </div>`;
}

export const heading = (title: string, subtitle: string) =>
  `<div class="heading"><b>${title}</b><small>${subtitle}</small></div>`;

export const HOME_INDICATOR = '<i class="home-indicator"></i>';
