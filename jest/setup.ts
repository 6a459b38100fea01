// The device's storage, kept in memory for each test file.
jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('expo-secure-store', () => {
  const entries = new Map<string, string>();
  return {
    entries,
    getItemAsync: async (key: string) => entries.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => void entries.set(key, value),
    deleteItemAsync: async (key: string) => void entries.delete(key),
    getItem: (key: string) => entries.get(key) ?? null,
    setItem: (key: string, value: string) => void entries.set(key, value),
  };
});

// No test receives a push; the browser's neutral twin answers.
jest.mock('@/platform/system/notifications', () =>
  jest.requireActual('@/platform/system/notifications.web'),
);

// The package's own mock, with events that a test can send through `DeviceEventEmitter`.
jest.mock('react-native-keyboard-controller', () => ({
  ...jest.requireActual('react-native-keyboard-controller/jest'),
  KeyboardEvents: {
    addListener: (name: string, listener: () => void) =>
      require('react-native').DeviceEventEmitter.addListener(
        `KeyboardController::${name}`,
        listener,
      ),
  },
}));

jest.mock('expo-audio', () => jest.requireActual('./expoAudio'));
jest.mock('@expo/ui/jetpack-compose', () => jest.requireActual('./composeMenu'));

// The preset's views can't be measured at once, as real ones can. Like those of a hidden screen they have no size.
Object.assign(jest.requireActual('@react-native/jest-preset/jest/MockNativeMethods').default, {
  getBoundingClientRect: () => ({ x: 0, y: 0, top: 0, left: 0, width: 0, height: 0 }),
});
