import { format } from 'node:util';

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

export const hasProblems = () => problems.length > 0;

export const takeProblems = () => problems.splice(0);
