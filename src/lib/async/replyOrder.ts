/**
 * Accepts each reply that is newer than the one shown. Not "latest request only": on a connection slower than the
 * reloads, no reply would ever be the latest.
 */
export function createReplyOrder() {
  let [sent, shown] = [0, 0];
  return {
    /** Starts a request; the returned function says whether to show its reply. */
    begin() {
      const mine = (sent += 1);
      return () => {
        if (mine <= shown) return false;
        shown = mine;
        return true;
      };
    },
    /** Marks every in-flight request as stale. */
    dropAll() {
      shown = sent;
    },
  };
}
