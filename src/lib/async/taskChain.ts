/** Runs tasks one at a time, in order; a failed task doesn't block the next. */
export function createTaskChain() {
  let last: Promise<unknown> = Promise.resolve();
  return function run<T>(task: () => Promise<T>): Promise<T> {
    const result = last.then(task);
    last = result.catch(() => {});
    return result;
  };
}
