import { postToHost } from '../page/host';
import type { StoryViewer } from './viewerTypes';

const TRANSPARENT = /^(transparent|rgba\(.*,\s*0\s*\))$/;

/** Makes a page's own viewer report the background colour of each slide that it shows. */
export function reportBackground(viewer: StoryViewer) {
  if (viewer.tellsBackground || viewer.pelmoraBackground) return;
  viewer.pelmoraBackground = true;

  // Not `configure`: it is called before every slide, and the report would go twice.
  for (const name of ['showSlide', 'replay'] as const) {
    const operation = viewer[name];
    if (typeof operation !== 'function') continue;
    viewer[name] = (...args) => {
      const result = operation.apply(viewer, args);
      report();
      return result;
    };
  }
}

function report() {
  const frame = document.querySelector('#pelmora-story .story-frame.story-active');
  if (!frame) return;
  const own = getComputedStyle(frame).backgroundColor;
  const background = TRANSPARENT.test(own) ? getComputedStyle(document.body).backgroundColor : own;
  postToHost({ type: 'story-appearance', background });
}
