const NEAR_BOTTOM = 100;

/** Keeps the reading position, unless the user is at the bottom or has just opened the list of stages. */
export function createReadingPosition(scrollTo: (target: number | 'end') => void) {
  let viewport = 0;
  let content = 0;
  let planTop = 0;
  let nearBottom = true;
  let seen = '';
  /** The content height when the stages were opened. */
  let revealAbove: number | null = null;

  return {
    setViewport(height: number) {
      viewport = height;
    },
    setPlanTop(top: number) {
      planTop = top;
    },
    scrolled(distanceToBottom: number) {
      nearBottom = distanceToBottom < NEAR_BOTTOM;
    },
    stagesToggled(open: boolean) {
      revealAbove = open ? content : null;
    },
    dropReveal() {
      revealAbove = null;
    },
    /** `signature` changes with the last message, the job and the mode. */
    resized(height: number, signature: string) {
      const isNews = signature !== seen;
      content = height;
      seen = signature;
      if (revealAbove !== null && height > revealAbove) {
        revealAbove = null;
        scrollTo(viewport === 0 ? 'end' : Math.min(Math.max(0, height - viewport), planTop));
      } else if (isNews && nearBottom) scrollTo('end');
    },
  };
}
