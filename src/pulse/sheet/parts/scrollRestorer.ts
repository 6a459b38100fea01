/** Takes a scroll view back to `target`, and tells the user's own offsets from those passed on the way there. */
export function createScrollRestorer(target: number) {
  const heights = { viewport: 0, content: 0 };
  let restoring = target > 0;

  function goal(): number | null {
    const { viewport, content } = heights;
    return viewport > 0 && content > 0 ? Math.min(target, Math.max(0, content - viewport)) : null;
  }

  return {
    /** Returns the offset to scroll to now, if any. */
    measure(part: keyof typeof heights, height: number): number | null {
      heights[part] = height;
      return restoring ? goal() : null;
    },
    stop() {
      restoring = false;
    },
    /** Whether an offset is worth remembering. */
    accepts(y: number): boolean {
      if (Math.abs(y - (goal() ?? Infinity)) <= 1) restoring = false;
      return !restoring;
    },
  };
}
