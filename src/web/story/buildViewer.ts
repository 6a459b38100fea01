import type { StoryViewerOptions } from '../../lib/pages/storyViewerOptions';
import { postToHost } from '../page/host';
import type { StoryViewer } from './viewerTypes';
import { VIEWPORT_RULES } from './viewportRules';

type StoryPage = {
  root: HTMLElement;
  frames: HTMLElement[];
  story: { showSlide(index: number): void };
};

/** The viewer of a page that has only slides: it fits them to the viewport and reports their tone. */
export function buildViewer(page: StoryPage, initialOptions: StoryViewerOptions): StoryViewer {
  let options = initialOptions;
  let active = 0;

  function resize() {
    fitSlides(page, options);
    reportTone(page);
  }

  stripEntranceBlur();
  const style = document.createElement('style');
  style.id = 'native-story-viewport';
  style.textContent = VIEWPORT_RULES;
  document.head.append(style);
  window.addEventListener('resize', resize, { passive: true });
  resize();

  return {
    pelmoraBackground: true,
    configure(next) {
      options = next;
      resize();
    },
    showSlide(index) {
      const target = Math.max(0, Math.min(page.frames.length - 1, Number(index) || 0));
      if (target !== active) page.story.showSlide(target);
      active = target;
      reportTone(page);
    },
    setPaused: (paused) => page.root.classList.toggle('viewer-paused', paused === true),
  };
}

function fitSlides({ root, frames }: StoryPage, options: StoryViewerOptions) {
  const { top, bottom, landscape } = options;
  const { innerWidth: width, innerHeight: height } = window;
  const [designWidth, designHeight] = landscape ? [1600, 900] : [900, 1200];
  const fit = Math.min(width / designWidth, (height - top - bottom) / designHeight);
  const scale = Math.max(0.1, fit);
  const lengths = landscape
    ? { top, bottom }
    : {
        height: height / scale,
        'content-top': (top + 14) / scale,
        'footer-bottom': (bottom + 12) / scale,
        'content-bottom': (bottom + 50) / scale,
      };

  root.classList.toggle('viewer-landscape', landscape);
  root.classList.toggle('viewer-reduced', options.reducedMotion);
  root.style.setProperty('--viewer-scale', String(scale));
  for (const [name, length] of Object.entries(lengths)) {
    root.style.setProperty(`--viewer-${name}`, `${length}px`);
  }
  for (const frame of frames) {
    const style = frame.querySelector<HTMLElement>(':scope > .slide')?.style;
    // In a wide window the background spans it without widening the type.
    if (landscape) style?.removeProperty('width');
    else style?.setProperty('width', `${width / scale}px`, 'important');
  }
}

/** A background may be a gradient or a picture, so the tone is judged by the text on it. */
function reportTone({ root, frames }: StoryPage) {
  const slide = root.querySelector('.story-frame.story-active > .slide');
  if (!slide) return;
  const channels = getComputedStyle(slide).color.match(/[\d.]+/g) ?? [];
  const [red = 255, green = 255, blue = 255] = channels.map(Number);
  const isLightText = 0.2126 * red + 0.7152 * green + 0.0722 * blue > 150;
  const tone = isLightText ? 'dark' : 'light';
  postToHost({ type: 'story-appearance', count: frames.length, tone });
}

/** An animated blur stutters on a phone. */
function stripEntranceBlur() {
  for (const sheet of document.styleSheets) {
    try {
      for (const rule of sheet.cssRules) {
        if (!(rule instanceof CSSKeyframesRule) || !rule.name.startsWith('story-')) continue;
        for (const frame of rule.cssRules) {
          (frame as CSSKeyframeRule).style.removeProperty('filter');
        }
      }
    } catch {
      // The rules of a cross-origin sheet can't be read.
    }
  }
}
