/*
 * Tells the host the height of the page and whether it bleeds: at the start, on load and when the
 * body changes size. Repeated values are not sent, unless `__agentWidgetHeight` asks for a fresh
 * report.
 */
import { postToHost } from '../page/host';

let last = { h: 0, bleed: false };

/** A carousel that has no card of its own may scroll to the edges of the answer's card. */
function bleeds(): boolean {
  const outer = document.querySelector('.w');
  if (!outer?.querySelector('[data-carousel]')) return false;
  const { backgroundColor, borderTopWidth } = getComputedStyle(outer);
  return (
    /^transparent$|^rgba\(.*,\s*0\)$/.test(backgroundColor) && !(parseFloat(borderTopWidth) > 0)
  );
}

function measure() {
  const bleed = bleeds();
  // Set before the height is read, so that the measurement includes any effect of the class on the
  // layout.
  document.documentElement.classList.toggle('bleed', bleed);
  const h = Math.ceil(document.body.getBoundingClientRect().height);
  if (h <= 0 || (h === last.h && bleed === last.bleed)) return;
  last = { h, bleed };
  postToHost({ type: 'agent-widget-height', ...last });
}

Object.assign(window, {
  __agentWidgetHeight() {
    // A height of 0 is never reported, so the next real one counts as changed.
    last.h = 0;
    measure();
  },
});
measure();
window.addEventListener('load', measure);
new ResizeObserver(measure).observe(document.body);
