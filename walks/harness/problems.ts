import { format, inspect } from 'node:util';
import { enable } from 'promise/lib/rejection-tracking';

const problems: string[] = [];

/** Every console error or warning fails the walk. */
export function watchConsole() {
  for (const level of ['error', 'warn'] as const) {
    jest.spyOn(console, level).mockImplementation((...parts: unknown[]) => {
      const text = format(...parts);
      problems.push(new Error(`console.${level}: ${text}`).stack ?? text);
    });
  }
}

/** Jest notices only those of Node's own promises. */
export function watchRejections() {
  enable({
    allRejections: true,
    onUnhandled: (_, error) => problems.push(`Unhandled rejection: ${inspect(error)}`),
  });
}

export const hasProblems = () => problems.length > 0;

export const takeProblems = () => problems.splice(0);
