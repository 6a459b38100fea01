import type { AnalyticsClient } from '../platform/system/analyticsClient';
import type { AnalyticsSink } from './createAnalytics';

type Call = (client: AnalyticsClient) => unknown;

/**
 * A sink over a client that is still being loaded: what is reported before waits for it, in order and with
 * the time at which it happened. When the client can't be loaded, all of it is dropped.
 */
export function createLazySink(
  loading: Promise<AnalyticsClient>,
  commonProps: Record<string, string | null>,
): AnalyticsSink {
  let send = (call: Call) => void waiting.push(call);
  const waiting: Call[] = [(client) => client.register(commonProps)];

  loading.then(
    (client) => {
      send = (call) => void attempt(() => call(client));
      for (const call of waiting) send(call);
    },
    () => {
      send = () => {};
      waiting.length = 0;
    },
  );

  return {
    capture(event, props) {
      const timestamp = new Date();
      send((client) => client.capture(event, props, { timestamp }));
    },
    screen(name) {
      const timestamp = new Date();
      send((client) => client.screen(name, {}, { timestamp }));
    },
    identify: (userId, props) => send((client) => client.identify(userId, props)),
    register: (props) => send((client) => client.register(props)),
    reset() {
      send((client) => client.reset());
      // The client forgets these with the user, but they are true of every event.
      send((client) => client.register(commonProps));
    },
    captureException: (error, props) => send((client) => client.captureException(error, props)),
    addExceptionStep: (message, props) => send((client) => client.addExceptionStep(message, props)),
  };
}

async function attempt(call: () => unknown) {
  try {
    await call();
  } catch {}
}
