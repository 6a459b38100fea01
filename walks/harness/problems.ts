import { format } from 'node:util';

const problems: string[] = [];
const expected: RegExp[] = [];

/** Every console error or warning fails the walk. */
export function watchConsole() {
  for (const level of ['error', 'warn'] as const) {
    jest.spyOn(console, level).mockImplementation((...parts: unknown[]) => {
      const text = format(...parts);
      if (expected.some((pattern) => pattern.test(text))) return;
      problems.push(new Error(`console.${level}: ${text}`).stack ?? text);
    });
  }
}

/** For a walk that provokes an error on purpose. */
export function allowConsole(pattern: RegExp) {
  expected.push(pattern);
}

export const hasProblems = () => problems.length > 0;

export const takeProblems = () => problems.splice(0);
