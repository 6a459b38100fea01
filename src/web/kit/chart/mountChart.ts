/*
 * Mounts an interactive chart: pointer, keyboard, outside presses and the returned handle lead to
 * show or hide, which keep the tooltip, the active marks, the ARIA link and the tooltip event in
 * step. Their shared state is the current spec, its drawing, the active index (-1 for none) and
 * the pin; draw replaces the drawing and clears the selection. A pinned datum ignores hovering and
 * leaving, and stays until it is hidden, replaced or redrawn. After destroy, update and activate
 * throw.
 */
import type { ChartSpec } from '../core/chartSpec';
import { check } from '../core/check';
import { clamp } from '../core/values';
import { drawInto, type Drawing } from './drawing';
import { activateMarks, datumAt } from './marks';
import { watchOutsidePress } from './outsidePress';
import { fillTooltip, placeTooltip } from './tooltip';
import { validateSpec } from './validateSpec';

export type ChartHandle = {
  update: (spec: unknown) => void;
  destroy: () => void;
  activate: (index: number, pin?: boolean) => void;
};

/** Movement, in pixels, from which a press is a scroll and no longer a tap. */
const TAP_SLOP = 8;

/** How far each key moves from the active datum; Enter and Space pin it where it is. */
const STEPS: Partial<Record<string, number>> = {
  ArrowRight: 1,
  ArrowDown: 1,
  ArrowLeft: -1,
  ArrowUp: -1,
  Home: -Infinity,
  End: Infinity,
  Enter: 0,
  ' ': 0,
};

/**
 * Goes up with each mounted chart, so that tooltip ids built from uid don't clash on a page.
 */
let chartSequence = 0;

/** Draws a chart into the element and lets people read it by pointer and keyboard. */
export function mountChart(root: unknown, firstSpec: unknown): ChartHandle {
  check(root instanceof HTMLElement, 'root должен быть HTMLElement');
  validateSpec(firstSpec);
  const uid = `pelmora-chart-${(chartSequence += 1)}`;
  let spec: ChartSpec = firstSpec;
  let drawing: Drawing;
  let activeIndex = -1;
  let isPinned = false;
  let isDestroyed = false;
  let press: { x: number; y: number } | null = null;

  const draw = (next: unknown) => {
    // Has to come before any assignment: a refused update then leaves the old chart working.
    validateSpec(next);
    spec = next;
    activeIndex = -1;
    isPinned = false;
    drawing = drawInto(root, spec, uid);
  };

  const announce = (active: boolean) =>
    root.dispatchEvent(
      new CustomEvent('pelmora-widget-tooltip', {
        bubbles: true,
        detail: active
          ? { active, pinned: isPinned, index: activeIndex }
          : { active, pinned: false },
      }),
    );

  const show = (index: number, pin = isPinned) => {
    // End passes Infinity and ArrowRight may pass one too many; both are clamped to the last
    // datum. Empty data yield undefined, and nothing is shown.
    const datum = spec.data[clamp(index, 0, spec.data.length - 1)];
    if (!datum) return;
    activeIndex = spec.data.indexOf(datum);
    isPinned = pin;
    const { tooltip } = drawing;
    fillTooltip(tooltip, spec, datum);
    // Has to precede placeTooltip, since a hidden element measures 0 by 0.
    tooltip.hidden = false;
    root.setAttribute('aria-describedby', tooltip.id);
    announce(true);
    placeTooltip(tooltip, root, activateMarks(root, activeIndex));
  };

  const hide = () => {
    activeIndex = -1;
    isPinned = false;
    drawing.tooltip.hidden = true;
    activateMarks(root, activeIndex);
    root.removeAttribute('aria-describedby');
    announce(false);
  };

  const showAt = (event: PointerEvent, pin: boolean) => {
    const index = datumAt(root, drawing.svg, spec.kind, spec.data.length, event);
    if (index !== null) show(index, pin);
  };

  const listening = new AbortController();
  const listen = <Name extends keyof HTMLElementEventMap>(
    name: Name,
    react: (event: HTMLElementEventMap[Name]) => void,
  ) => root.addEventListener(name, react, { signal: listening.signal });

  const hideUnlessPinned = () => {
    if (!isPinned) hide();
  };
  listen('pointermove', (event) => {
    if (!isPinned && event.pointerType !== 'touch') showAt(event, false);
  });
  listen('pointerleave', hideUnlessPinned);
  listen('pointerdown', ({ clientX, clientY }) => (press = { x: clientX, y: clientY }));
  listen('pointerup', (event) => {
    // Taken and cleared first, so that one press can't serve two releases.
    const start = press;
    press = null;
    if (start && Math.hypot(event.clientX - start.x, event.clientY - start.y) < TAP_SLOP) {
      showAt(event, true);
    }
  });
  listen('pointercancel', () => {
    press = null;
    hideUnlessPinned();
  });
  listen('keydown', (event) => {
    if (event.key === 'Escape') {
      // Otherwise the same press would also close the screen that shows the page.
      if (activeIndex >= 0) event.preventDefault();
      return hide();
    }
    const step = STEPS[event.key];
    if (step === undefined) return;
    event.preventDefault();
    // From no active datum, -1, the count starts at 0: ArrowRight shows datum 1. Arrows keep an
    // existing pin, while Enter and Space, with step 0, set one.
    show(Math.max(0, activeIndex) + step, step === 0 || isPinned);
  });
  const unwatch = watchOutsidePress({ root, hide });

  const resize = (observed: number | undefined) => {
    // The timeout may fire after destroy has disconnected the observer.
    if (isDestroyed) return;
    // A root that isn't displayed reports 0; the old width then stands and nothing is redrawn.
    const width = observed || root.clientWidth || drawing.width;
    // A redraw drops the active datum, so a change under 2 pixels only fills and places the
    // tooltip anew.
    if (Math.abs(width - drawing.width) >= 2) draw(spec);
    else if (activeIndex >= 0) show(activeIndex);
  };
  // Resizing inside a ResizeObserver callback raises a loop error.
  const resizing =
    typeof ResizeObserver === 'undefined'
      ? null
      : new ResizeObserver(([entry]) => setTimeout(resize, 0, entry?.contentRect.width));
  // Its callback runs later, so draw(spec) has set drawing before resize reads it.
  resizing?.observe(root);
  draw(spec);

  return {
    update(next) {
      check(!isDestroyed, 'chart уже уничтожен');
      draw(next);
    },
    activate(index, pin = false) {
      check(!isDestroyed, 'chart уже уничтожен');
      show(index, pin);
    },
    destroy() {
      if (isDestroyed) return;
      isDestroyed = true;
      resizing?.disconnect();
      unwatch();
      listening.abort();
      root.replaceChildren();
      root.removeAttribute('data-pelmora-chart-root');
    },
  };
}
