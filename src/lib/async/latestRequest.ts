/** Tells a current response from one made stale by a newer request or a sign-out. */
export function createLatestRequest() {
  let newest = 0;
  return {
    /** Starts a request; the returned function says whether it is still the latest. */
    begin(): () => boolean {
      const mine = ++newest;
      return () => mine === newest;
    },
    /** Marks every in-flight request as stale. */
    drop() {
      newest += 1;
    },
  };
}
