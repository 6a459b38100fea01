const FEED_CHUNK = 8;
const FEED_STEP = 1;
const FEED_REST_MS = 250;
const GROW_RELEASE_MS = 400;
// In viewport heights.
const OLDER_RESERVE = 5;
const NEAR_TOP_VIEWPORTS = 1.5;
const FILL_VIEWPORTS = 2.5;

type Host = {
  viewportHeight(): number;
  isPositioning(): boolean;
  /** Mounts this many older rows; false when it can't now. */
  grow(rows: number): boolean;
};

/** Decides when older rows are mounted: in chunks while the list is hidden, then one at a time. */
export function createFeedGrowth(host: Host) {
  let [scrollY, contentHeight, lastScrollAt] = [0, 0, 0];
  /** The content's height at the request that is still being served. */
  let requestedAt: number | null = null;
  let rest: ReturnType<typeof setTimeout> | undefined;
  let release: ReturnType<typeof setTimeout> | undefined;

  function request() {
    if (requestedAt === contentHeight) return;
    if (!host.grow(host.isPositioning() ? FEED_CHUNK : FEED_STEP)) return;
    requestedAt = contentHeight;
    // A page that fails to load, or a row without height, must not block the next request.
    clearTimeout(release);
    release = setTimeout(() => (requestedAt = null), GROW_RELEASE_MS);
  }

  const isAbove = (viewports: number) => scrollY < host.viewportHeight() * viewports;

  return {
    onScroll(y: number, height: number) {
      [scrollY, lastScrollAt] = [y, performance.now()];
      contentHeight ||= height;
      clearTimeout(rest);
      rest = setTimeout(() => {
        if (!host.isPositioning() && isAbove(OLDER_RESERVE)) request();
      }, FEED_REST_MS);
      if (!host.isPositioning() && isAbove(NEAR_TOP_VIEWPORTS)) request();
    },

    onContentHeight(height: number) {
      contentHeight = height;
      const added = requestedAt === null ? 0 : height - requestedAt;
      if (added > 0) {
        scrollY += added;
        requestedAt = null;
      }
      const isResting = performance.now() - lastScrollAt >= FEED_REST_MS;
      const isShort = height < host.viewportHeight() * FILL_VIEWPORTS;
      if (isShort || (added > 0 && isAbove(isResting ? OLDER_RESERVE : NEAR_TOP_VIEWPORTS)))
        request();
    },

    dispose() {
      clearTimeout(rest);
      clearTimeout(release);
    },
  };
}
