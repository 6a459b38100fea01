import { guardUnload } from '@/platform/system/unloadGuard';

type Change = { target: string; settled: Promise<unknown> };

const underWay = new Set<Change>();

/**
 * Sends a change once all older ones of the same thing have settled. Sent together, the one that arrives last would
 * win, not the one that was chosen last.
 */
export function sendInOrder<T>(target: string, send: () => Promise<T>): Promise<T> {
  // A reload would lose it, above all while it waits.
  const release = guardUnload();
  const older = [...underWay].filter((change) => change.target === target);
  const reply =
    older.length === 0 ? send() : Promise.all(older.map(({ settled }) => settled)).then(send);
  const forget = () => {
    underWay.delete(change);
    release();
  };
  const change = { target, settled: reply.then(forget, forget) };
  underWay.add(change);
  return reply;
}
