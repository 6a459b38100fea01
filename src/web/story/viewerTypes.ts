import type { StoryViewerOptions } from '../../lib/pages/storyViewerOptions';

/** What the client drives a story page through: `window.PelmoraStoryViewer`. */
export type StoryViewer = {
  configure(options: StoryViewerOptions): unknown;
  showSlide(index: number): unknown;
  setPaused(paused: boolean): unknown;
  replay?(index: number): unknown;
  /** The page fades its own sound before it suspends it. */
  fadesSound?: boolean;
  /** The page reports its background colour itself. */
  tellsBackground?: boolean;
  /** The background reporter is installed, or is not wanted. */
  pelmoraBackground?: boolean;
};
