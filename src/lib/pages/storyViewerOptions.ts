/** What the story player tells its page. Lengths are layout points, which the page takes as CSS pixels. */
export type StoryViewerOptions = {
  /** Reserved for the client's controls over the page. */
  top: number;
  bottom: number;
  reducedMotion: boolean;
  landscape: boolean;
  /** Only a page's own viewer acts on it. */
  sound: boolean;
};
