/*
 * Starts a Firefox with a profile of its own and translates the driver's actions into WebDriver
 * BiDi commands over one WebSocket. The browser comes first, then the address it prints, the
 * socket, the session, and the ids of the page and of the window around it, which later commands
 * need. Closing ends the process and removes the profile.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { PHONE } from '../support/phone.ts';
import { clickAt, endWithTests, keysOf, type Driver } from './driver.ts';

type Frame = { context: string; children: Frame[] };
type Evaluated = { result: { value?: string }; exceptionDetails?: { text: string } };

/** Firefox without a window, driven by WebDriver BiDi. */
export async function startFirefox(): Promise<Driver> {
  const profile = await mkdtemp(path.join(tmpdir(), 'pelmora-firefox-'));
  const args = ['--headless', '--no-remote', '--remote-debugging-port=0', '--profile', profile];
  // For the window around the page, and so its back button.
  args.push('--remote-allow-system-access');
  const browser = spawn('firefox-esr', args, {
    // As root it refuses to run in somebody else's home.
    env: { ...process.env, HOME: profile, TZ: PHONE.timezoneId },
    stdio: ['ignore', 'ignore', 'pipe'],
  });
  endWithTests(browser);
  // Port 0 lets the system choose a free port, so the address can be learned only from what the
  // browser prints. Should it exit first, the error carries that output. A later exit changes
  // nothing, as the promise is already settled.
  const address = await new Promise<string>((resolve, reject) => {
    let output = '';
    browser.stderr.on('data', (chunk) => {
      output += chunk;
      const found = /ws:\/\/\S+/.exec(output);
      if (found) resolve(found[0]);
    });
    browser.once('exit', () => reject(new Error(`Firefox didn't start: ${output}`)));
  });
  const socket = new WebSocket(`${address}/session`);
  await once(socket, 'open');

  let commands = 0;
  function send<Result>(method: string, params: object): Promise<Result> {
    // Several commands may be under way at once, as when frames are evaluated, so each waits for
    // the reply with its own number and ignores other messages.
    const id = (commands += 1);
    return new Promise((resolve, reject) => {
      socket.addEventListener('message', function onMessage({ data }) {
        const reply = JSON.parse(data);
        if (reply.id !== id) return;
        socket.removeEventListener('message', onMessage);
        if (reply.error) reject(new Error(`${method}: ${reply.message}`));
        else resolve(reply.result);
      });
      socket.send(JSON.stringify({ id, method, params }));
    });
  }

  async function run(context: string, expression: string): Promise<unknown> {
    // The result travels as JSON text, which spares decoding the protocol's own format for values:
    // [1, 2] comes back as "[1,2]" and is parsed below. An expression that gives undefined yields
    // no text, and so undefined here.
    const { result, exceptionDetails } = await send<Evaluated>('script.evaluate', {
      target: { context },
      expression: `Promise.resolve(${expression}).then(JSON.stringify)`,
      awaitPromise: true,
    });
    if (exceptionDetails) throw new Error(exceptionDetails.text);
    return result.value && JSON.parse(result.value);
  }

  const tabs = (params = {}) => send<{ contexts: [Frame] }>('browsingContext.getTree', params);
  // The session has to exist before the tree of tabs can be asked for.
  await send('session.new', { capabilities: {} });
  const { context } = (await tabs()).contexts[0];
  const browserWindow = (await tabs({ 'moz:scope': 'chrome' })).contexts[0].context;
  await send('browsingContext.setViewport', { context, viewport: PHONE.viewport });

  return {
    open: (url) => send('browsingContext.navigate', { context, url, wait: 'complete' }),
    async evaluate(expression) {
      // Frames are looked up at each call, as they come and go. The page's own result comes first,
      // and its failure, unlike that of a frame, is passed on.
      const [{ children }] = (await tabs()).contexts;
      // The page may remove a frame meanwhile.
      const inFrames = children.map((frame) => run(frame.context, expression).catch(() => {}));
      return Promise.all([run(context, expression), ...inFrames]);
    },
    click: (x, y) => send('input.performActions', { context, actions: clickAt(x, y) }),
    type: (text) => send('input.performActions', { context, actions: keysOf(text) }),
    // Runs in the browser's window and not in the page, so that it goes back as the browser does.
    goBack: () => run(browserWindow, 'gBrowser.goBack()'),
    async screenshot() {
      const taken = await send<{ data: string }>('browsingContext.captureScreenshot', { context });
      return taken.data;
    },
    async close() {
      // Listening starts before the kill, so the exit can't be missed.
      const ended = once(browser, 'exit');
      browser.kill();
      await ended;
      // Its helpers may still be writing there.
      await rm(profile, { recursive: true, force: true, maxRetries: 5 });
    },
  };
}
