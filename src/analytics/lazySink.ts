import type { AnalyticsClient } from '@/platform/system/analyticsClient';
import type { AnalyticsSink } from './createAnalytics';

type Call = (client: AnalyticsClient) => unknown;

/**
 * A sink that queues events, with their timestamps, until the SDK has loaded. If it fails to load they are dropped.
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
      // `reset` clears these with the user, but they apply to every event.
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
