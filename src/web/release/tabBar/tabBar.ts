/*
 * Builds the tab bar's markup as a string from a list of tabs and their offsets, which each tab
 * carries in `--x`.
 */
import { each } from '../runtime/dom';
import { text } from '../runtime/page';
import { tabGlyph, type Tab } from './tabGlyphs';

/** The tabs' centres, measured from the middle of the bar. */
const AFTER_MERGE: [Tab, number][] = [
  ['reports', -86],
  ['agent', 0],
  ['profile', 86],
];
/**
 * The agent is in the markup from the start, because `mergeTimeline` only styles elements that
 * exist. The outer offsets equal the ones from which the timeline starts, so the first pose moves
 * nothing.
 */
const BEFORE_MERGE: [Tab, number][] = [
  ['reports', -128.1],
  ['chat', -42.7],
  ['pulse', 42.7],
  ['profile', 128.1],
  ['agent', 0],
];

function tabBar(tabs: [Tab, number][]): string {
  const item = ([tab, x]: [Tab, number]) => `
    <div class="tab tab-${tab}" style="--x:${x}px">
      <div class="tab-glyph">${tabGlyph(tab)}</div>
      <div class="tab-caption">${text(`ui.tab.${tab}`)}</div>
    </div>`;
  return `<div class="tab-bar"><div class="tab-selection"></div><div class="tab-ring"></div>${each(tabs, item)}</div>`;
}

export const threeTabBar = () => tabBar(AFTER_MERGE);

/** To be posed by `mergeTimeline`. */
export const fourTabBar = () => tabBar(BEFORE_MERGE);
