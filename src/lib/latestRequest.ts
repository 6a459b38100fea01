/** Tells a reply that is still wanted from one that a newer request or a sign-out has overtaken. */
export function createLatestRequest() {
  let newest = 0;
  return {
    /** Starts a request and gives the question to ask when its reply is there. */
    begin(): () => boolean {
      const mine = ++newest;
      return () => mine === newest;
    },
    /** Nothing under way is wanted any more. */
    drop() {
      newest += 1;
    },
  };
}
