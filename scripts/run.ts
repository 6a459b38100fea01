/*
 * Starts a child process, gathers both its output streams into one text and reports failure as a
 * value, so callers must look at `ok`.
 */
import { spawn } from 'node:child_process';

/**
 * An undefined value takes an inherited variable away from the child.
 */
export type Settings = Record<string, string | undefined>;

export type Outcome = { ok: boolean; output: string; seconds: number };

/** Runs a command to completion and captures its output; `onOutput` gets all that it has printed so far. */
export function run(
  command: string,
  args: string[],
  env: Settings = {},
  onOutput?: (output: string) => void,
): Promise<Outcome> {
  const started = performance.now();
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    function keep(chunk: Buffer) {
      output += chunk.toString();
      onOutput?.(output);
    }
    child.stdout.on('data', keep);
    child.stderr.on('data', keep);
    const end = (ok: boolean) =>
      resolve({ ok, output, seconds: (performance.now() - started) / 1000 });
    child.on('error', (error) => {
      output += String(error);
      end(false);
    });
    // `close` comes after both streams have ended, so the output is complete. A command ended by a
    // signal has a null code and counts as failed.
    child.on('close', (code) => end(code === 0));
  });
}
