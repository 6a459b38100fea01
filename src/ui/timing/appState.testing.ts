import { act } from '@testing-library/react-native';
import { AppState } from 'react-native';

/** Opens the app, before the test renders anything. Returns a function that leaves it and comes back. */
export function openApp(): () => Promise<void> {
  AppState.currentState = 'active';
  const listening = jest.spyOn(AppState, 'addEventListener').mockClear();
  return async () => {
    for (const state of ['background', 'active'] as const) {
      AppState.currentState = state;
      await act(async () => listening.mock.calls.forEach(([, listener]) => listener(state)));
    }
  };
}
