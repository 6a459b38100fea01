const { once } = require('node:events');
const net = require('node:net');
const AndroidEnvironment = require('jest-expo/src/preset/nativeEnvironment.js');

/** Node has these and Hermes doesn't: code that uses one must fail here, as it would on a phone. */
const MISSING_GLOBALS = ['crypto', 'localStorage', 'sessionStorage', 'BroadcastChannel'];
const MISSING_INTL = [
  'DisplayNames',
  'ListFormat',
  'PluralRules',
  'RelativeTimeFormat',
  'Segmenter',
];

/** Runs the local service outside Jest's sandbox, so that it keeps Node's own globals and timers. */
module.exports = class WalkEnvironment extends AndroidEnvironment {
  async setup() {
    await super.setup();
    const { startService } = await import('../../service/start.ts');
    // The app reads its address on import, before a walk has chosen its scene: hold a port until then.
    this.placeholder = net.createServer().listen(0, '127.0.0.1');
    await once(this.placeholder, 'listening');
    const { port } = this.placeholder.address();
    Object.assign(this.global.process.env, {
      EXPO_PUBLIC_API_BASE: `http://127.0.0.1:${port}/api/v1`,
      EXPO_PUBLIC_TELEGRAM_PREFIX: 'http://127.0.0.1:',
      EXPO_PUBLIC_USE_RN_FETCH: '1',
      // The app stays mounted from one test of a file to the next.
      RNTL_SKIP_AUTO_CLEANUP: '1',
    });

    this.global.walkHost = {
      fetch: (...request) =>
        new Promise((resolve, reject) => {
          fetch(...request).then(this.whileRunning(resolve), this.whileRunning(reject));
        }),
      startService: async (options) => {
        await once(this.placeholder.close(), 'close');
        this.service = await startService({ ...options, port });
        return this.service;
      },
    };

    for (const name of ['setTimeout', 'setInterval']) {
      const schedule = this.global[name];
      this.global[name] = (callback, ...rest) =>
        schedule(this.whileRunning(callback), ...rest).unref();
    }
    for (const name of MISSING_GLOBALS) delete this.global[name];
    for (const name of MISSING_INTL) delete this.global.Intl[name];
  }

  /** The app has no shutdown: its timers and replies must not call into a sandbox that is gone. */
  whileRunning(callback) {
    return (...args) => (this.ended ? undefined : callback(...args));
  }

  handleTestEvent({ name }) {
    if (name === 'run_finish') this.ended = true;
  }

  async teardown() {
    await super.teardown();
    this.placeholder?.close();
    await this.service?.close();
  }
};
