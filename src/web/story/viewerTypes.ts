/** Lengths are the client's layout points, which the page takes as CSS pixels. */
export type StoryViewerOptions = {
  /** Reserved for the client's controls over the page. */
  top: number;
  bottom: number;
  reducedMotion: boolean;
  landscape: boolean;
  /** Only a page's own viewer acts on it. */
  sound: boolean;
};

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
