import { expect } from '@playwright/test';
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { PHONE } from '../support/phone.ts';
import { clickAt, endWithTests, keysOf, type Driver } from './driver.ts';

/** Plus the display's number, which nobody else has. A free port of the system's choice could be taken meanwhile. */
const FIRST_PORT = 20_000;

/** WebKitGTK, which has Safari's engine, on a display of its own and driven by WebDriver. */
export async function startWebKit(): Promise<Driver> {
  // It ends itself with its last window.
  const options = ['-displayfd', '1', '-terminate', '-nolisten', 'tcp'];
  const display = spawn('Xvfb', options, { stdio: ['ignore', 'pipe', 'ignore'] });
  endWithTests(display);
  const [output] = await once(display.stdout, 'data');
  const number = Number(output);
  const port = FIRST_PORT + number;
  const driver = spawn('WebKitWebDriver', [`--port=${port}`], {
    env: { ...process.env, DISPLAY: `:${number}`, TZ: PHONE.timezoneId },
    stdio: 'ignore',
  });
  endWithTests(driver);

  async function send(method: string, path: string, body?: object) {
    const url = `http://127.0.0.1:${port}${path}`;
    const response = await fetch(url, { method, body: JSON.stringify(body) });
    const { value } = await response.json();
    if (!response.ok) throw new Error(`${path}: ${value.message}`);
    return value;
  }
  await expect(() => send('GET', '/status')).toPass();
  // Otherwise each command waits for the frames that are loading just then, for five minutes if need be.
  const alwaysMatch = { pageLoadStrategy: 'none' };
  const { sessionId } = await send('POST', '/session', { capabilities: { alwaysMatch } });
  const session = `/session/${sessionId}`;
  const post = (command: string, body: object) => send('POST', `${session}/${command}`, body);
  await post('window/rect', PHONE.viewport);

  const run = (expression: string) =>
    post('execute/sync', { script: `return ${expression}`, args: [] });

  async function runInFrame(id: number, expression: string) {
    try {
      await post('frame', { id });
      return await run(expression);
    } catch {
      // The page has removed it meanwhile.
      return undefined;
    } finally {
      await post('frame', { id: null });
    }
  }

  return {
    open: (url) => post('url', { url }),
    async evaluate(expression) {
      const results = [await run(expression)];
      const frames = await run('window.length');
      for (let id = 0; id < frames; id += 1) results.push(await runInFrame(id, expression));
      return results;
    },
    click: (x, y) => post('actions', { actions: clickAt(x, y) }),
    type: (text) => post('actions', { actions: keysOf(text) }),
    goBack: () => post('back', {}),
    screenshot: () => send('GET', `${session}/screenshot`),
    async close() {
      await send('DELETE', session);
      driver.kill();
      display.kill();
    },
  };
}
