import { expect } from '@playwright/test';
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer, type AddressInfo } from 'node:net';
import { PHONE } from '../support/phone.ts';
import { keysOf, clickAt, type Driver } from './driver.ts';

/** WebKitGTK, which has Safari's engine, on a display of its own and driven by WebDriver. */
export async function startWebKit(): Promise<Driver> {
  // It ends itself with its last window.
  const display = spawn('Xvfb', ['-displayfd', '1', '-terminate', '-nolisten', 'tcp'], {
    stdio: ['ignore', 'pipe', 'ignore'],
  });
  const [number] = await once(display.stdout, 'data');
  const port = await freePort();
  const driver = spawn('WebKitWebDriver', [`--port=${port}`], {
    env: { ...process.env, DISPLAY: `:${String(number).trim()}`, TZ: PHONE.timezoneId },
    stdio: 'ignore',
  });

  async function send(method: string, path: string, body?: object) {
    const url = `http://127.0.0.1:${port}${path}`;
    const response = await fetch(url, { method, body: JSON.stringify(body) });
    const { value } = await response.json();
    if (!response.ok) throw new Error(`${path}: ${value.message}`);
    return value;
  }
  await expect(() => send('GET', '/status')).toPass();
  const { sessionId } = await send('POST', '/session', { capabilities: {} });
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
    screenshot: () => send('GET', `${session}/screenshot`),
    async close() {
      await send('DELETE', session);
      driver.kill();
      display.kill();
    },
  };
}

async function freePort(): Promise<number> {
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  await once(server.close(), 'close');
  return port;
}
