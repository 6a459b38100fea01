import { act } from '@testing-library/react-native';
import { Alert, AppState, type AlertButton, type AppStateStatus } from 'react-native';
import { eventually } from '../screen';

let alert: { title: string; buttons: AlertButton[] } | null = null;
const READING_MS = 1_000;
const appStateListeners = new Set<(state: AppStateStatus) => void>();

export function installSystem() {
  // Android shows one alert at a time, with three buttons at most.
  Alert.alert = (title, _message, buttons = []) => {
    alert = { title: title ?? '', buttons: buttons.slice(0, 3) };
  };
  Object.assign(AppState, {
    currentState: 'active',
    addEventListener(type: string, listener: (state: AppStateStatus) => void) {
      if (type === 'change') appStateListeners.add(listener);
      return { remove: () => appStateListeners.delete(listener) };
    },
  });
}

export const shownAlert = () => alert;

/** Waits for a system alert with this button and presses it, `after` ms from when it was shown. */
export async function answerAlert(label: string, after = READING_MS) {
  const button = await eventually(() => {
    const found = alert?.buttons.find(({ text }) => text === label);
    if (!found) throw new Error(`No alert with "${label}"; showing: ${JSON.stringify(alert)}`);
    return found;
  });
  alert = null;
  await act(() => {
    // Lets the question grow old in no time.
    const { now } = performance;
    performance.now = () => now() + after;
    button.onPress?.();
    performance.now = now;
  });
}

export async function setAppState(currentState: 'active' | 'background') {
  Object.assign(AppState, { currentState });
  await act(() => appStateListeners.forEach((listener) => listener(currentState)));
}
