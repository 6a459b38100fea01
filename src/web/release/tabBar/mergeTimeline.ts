/*
 * Each pose is worked out from the time alone, with nothing kept between calls, so times can be
 * posed in any order. Overlapping time windows give the shares that drive lifting, gliding, fusing
 * and settling, and these are written as inline styles on elements found inside the bar. Chat and
 * pulse rise, move together and fade while the agent's glyph appears in their place, then the bar
 * narrows around the three tabs that remain.
 */
import { easeInOut, easeOut, lerp, range } from '../../../lib/easing';
import { find } from '../runtime/dom';

/**
 * Lies just past the end of the last window, 3.85 s, so that the final pose is reached.
 */
export const MERGE_SECONDS = 3.9;
const LIFT = 62;
/**
 * Has to match the centres of chat and pulse in the bar's markup, since their glyphs are moved
 * relative to those.
 */
const SIDE_OFFSET = 42.7;

/**
 * Goes from 0 to 1 but overshoots on the way: at 0.5 it is already 1 - 0.3 + 0.35 = 1.05.
 */
const easeOutBack = (x: number) => 1 + 2.4 * (x - 1) ** 3 + 1.4 * (x - 1) ** 2;

/** Returns the function that poses a four-tab bar for a time of the merge, in seconds. */
export function mergeTimeline(bar: HTMLElement): (time: number) => void {
  const set = (selector: string, values: Record<string, string | number>) => {
    const { style } = find(selector, bar);
    for (const [name, value] of Object.entries(values)) style.setProperty(name, String(value));
  };

  return (time) => {
    const p = (from: number, to: number) => range(time, from, to);
    const lift = easeOut(p(0.9, 1.6));
    const glide = easeInOut(p(1.6, 2.3));
    const fuse = p(2.25, 2.55);
    const settle = easeInOut(p(2.95, 3.85));

    bar.style.setProperty('--w', `${lerp(360, 274, settle)}px`);
    set('.tab-reports', { '--x': `${-lerp(128.1, 86, settle)}px` });
    set('.tab-profile', { '--x': `${lerp(128.1, 86, settle)}px` });

    for (const [tab, side] of [
      ['chat', -1],
      ['pulse', 1],
    ] as const) {
      // The glyph's distance from the bar's middle. Its tab stays put, so the offset is subtracted
      // again below: with the glide done and no fusing yet, chat moves by -1 * (15 - 42.7) =
      // 27.7px to the right.
      const distance = lerp(SIDE_OFFSET, 15, glide) * (1 - fuse);
      set(`.tab-${tab} .tab-glyph`, {
        translate: `${side * (distance - SIDE_OFFSET)}px ${-LIFT * lift}px`,
        rotate: `${side * 9 * lift * (1 - glide)}deg`,
        scale: (1 + 0.3 * lift) * (1 - 0.4 * fuse),
        opacity: 1 - fuse,
        '--disc': lift,
      });
      set(`.tab-${tab} .tab-caption`, { opacity: 1 - p(0.9, 1.3) });
    }

    // One element marks both selections. It jumps to the middle at 3.3 s, well after the window of
    // its fade-out has ended at 1.4 s, so the jump is not seen.
    const reselected = p(3.3, 3.8);
    set(
      '.tab-selection',
      reselected === 0
        ? { width: '95px', '--x': `${-SIDE_OFFSET}px`, opacity: 1 - p(0.9, 1.4) }
        : { width: '94px', '--x': '0px', opacity: reselected },
    );

    set('.tab-agent', { opacity: p(2.4, 2.52) });
    set('.tab-agent .tab-glyph', {
      translate: `0 ${-LIFT * (1 - settle)}px`,
      scale: lerp(0.45 + 1.05 * easeOutBack(p(2.4, 2.9)), 1, settle),
      '--disc': 1 - p(3.25, 3.7),
    });
    set('.tab-agent .tab-caption', { opacity: p(3.35, 3.85) });

    const burst = p(2.42, 3.05);
    set('.tab-ring', {
      translate: `0 ${-LIFT}px`,
      scale: 0.35 + 1.1 * easeOut(burst),
      opacity: burst > 0 ? 0.85 * (1 - burst) : 0,
    });
  };
}
