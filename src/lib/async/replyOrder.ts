/**
 * Takes each reply that is newer than the one shown. Not "latest request only": on a connection slower than the
 * reloads, no reply would ever be the latest.
 */
export function createReplyOrder() {
  /** The requests whose replies are still wanted, oldest first. */
  let awaited: object[] = [];
  return {
    begin() {
      const request = {};
      awaited.push(request);
      return {
        /** Whether to show the reply that has just come. */
        accept(): boolean {
          const place = awaited.indexOf(request);
          if (place === -1) return false;
          awaited = awaited.slice(place + 1);
          return true;
        },
        /** For a request without a usable reply. Whether no other one can bring it any more. */
        giveUp(): boolean {
          const isWanted = awaited.includes(request);
          awaited = awaited.filter((other) => other !== request);
          return isWanted && awaited.length === 0;
        },
      };
    },
    isIdle: () => awaited.length === 0,
    /** Marks every in-flight request as stale. */
    dropAll() {
      awaited = [];
    },
  };
}
