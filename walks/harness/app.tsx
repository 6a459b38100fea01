import { render, screen } from '@testing-library/react-native';
import { storeTokens } from '@/api/storedTokens';
import { App } from '@/app/App';
import { startApp } from '@/app/launch/startApp';
import { prepareWhatsNew } from '@/release/whatsNew/whatsNew';
import type { Control } from '../../service/control';
import { host } from './host';

type Options = Parameters<typeof host.startService>[0] & {
  /** The id of the sample person who is signed in: the scene's user by default, null for nobody. */
  as?: string | null;
  /** The first start after an update, which plays what's new. */
  updated?: boolean;
  /** Runs before the app's first request. */
  prepare?: (control: Control) => void;
};

let launched = false;

/** Starts a service and the whole app. Like the app's process, it lasts to the end of the file. */
export async function launch({ as, updated, prepare, ...options }: Options = {}) {
  if (launched) throw new Error('The app starts once per file: put this walk in its own.');
  launched = true;
  const service = await host.startService({ ...options, scene: { widgets: 2, ...options.scene } });
  if (as !== null) {
    const tokens = service.control.session(as);
    await storeTokens(tokens.access_token, tokens.refresh_token);
  }
  // As on a phone where the app was first started signed out.
  if (!updated) await prepareWhatsNew(false);
  prepare?.(service.control);
  startApp();
  await render(<App />);
  return service;
}

/** As after a change of the phone's font size: the process goes on with new views. */
export async function renewActivity() {
  await screen.rerender(<App key="new" />);
}
