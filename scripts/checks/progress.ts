/** Shows which steps run and how far they are: on a terminal in a line of its own, in a log in a new line now and then. */

const inPlace = process.stdout.isTTY && !process.env.CI;
const INTERVAL_MS = inPlace ? 1_000 : 30_000;
const CLEAR_LINE = inPlace ? '\r\x1b[K' : '';

const started = Date.now();
const running = new Map<string, string>();
let timer: NodeJS.Timeout | undefined;

export function begin(step: string) {
  running.set(step, '');
  // Not at once: steps that begin together share a line.
  schedule(0);
}

export function advance(step: string, howFar: string) {
  running.set(step, ` (${howFar})`);
}

export function end(step: string, result: string) {
  running.delete(step);
  process.stdout.write(`${CLEAR_LINE}${result}\n`);
  if (inPlace) show();
}

function schedule(ms: number) {
  clearTimeout(timer);
  timer = setTimeout(show, ms).unref();
}

function show() {
  if (running.size === 0) return;
  const seconds = Math.round((Date.now() - started) / 1000);
  const time = `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
  const line = `… ${time} ${Array.from(running, ([step, howFar]) => step + howFar).join(', ')}`;
  // A wrapped line could not be cleared.
  process.stdout.write(
    inPlace ? CLEAR_LINE + line.slice(0, process.stdout.columns - 1) : `${line}\n`,
  );
  schedule(INTERVAL_MS);
}
