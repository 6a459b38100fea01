import type { StoryViewerOptions } from '../../lib/pages/storyViewerOptions';
import { buildViewer } from './buildViewer';
import { reportBackground } from './reportBackground';
import { softenStorySound } from './softenStorySound';
import type { StoryViewer } from './viewerTypes';

declare global {
  interface Window {
    PelmoraStoryViewer?: StoryViewer;
    PelmoraStory?: { showSlide(index: number): void };
  }
}

/** The client replaces this name with the options' JSON. */
declare const __STORY_OPTIONS__: StoryViewerOptions;

/** Runs before every slide: the first time it installs a viewer where the page has none, later it only configures. */
function installStoryViewer(options: StoryViewerOptions) {
  const { PelmoraStoryViewer: viewer, PelmoraStory: story } = window;
  if (!viewer?.fadesSound) softenStorySound();
  if (viewer) {
    reportBackground(viewer);
    viewer.configure(options);
    return;
  }

  const root = document.getElementById('pelmora-story');
  const frames = [...(root?.querySelectorAll<HTMLElement>('.story-frame') ?? [])];
  if (!root || !story || frames.length === 0) return;
  window.PelmoraStoryViewer = buildViewer({ root, frames, story }, options);
}

installStoryViewer(__STORY_OPTIONS__);
