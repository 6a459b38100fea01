/** Runs tasks strictly one after another, in the order in which they came; one that fails holds up none. */
export function createTaskChain() {
  let last: Promise<unknown> = Promise.resolve();
  return function run<T>(task: () => Promise<T>): Promise<T> {
    const result = last.then(task);
    last = result.catch(() => {});
    return result;
  };
}
