import 'react-native-gesture-handler/jestSetup';
import { cleanup } from '@testing-library/react-native';
import EnginePromise from 'promise';
import { installFileTransfers } from './device/files';
import { installLayout } from './device/layout';
import { installNetwork } from './device/network';
import { installSystem } from './device/system';
import { takeProblems, watchConsole, watchRejections } from './problems';

jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets'),
  getUIRuntimeHolder: () => ({}),
}));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);
// There is no native switch that could be turned back.
jest.mock('react-native/Libraries/Components/Switch/AndroidSwitchNativeComponent', () => ({
  __esModule: true,
  ...jest.requireActual('react-native/Libraries/Components/Switch/AndroidSwitchNativeComponent'),
  Commands: { setNativeValue() {} },
}));
jest.mock('react-native-webview', () => jest.requireActual('./device/webView'));
jest.mock('react-native/Libraries/Modal/Modal', () => jest.requireActual('./device/modal'));
jest.mock('expo-image-picker', () => jest.requireActual('./device/pickers'));
jest.mock('expo-document-picker', () => jest.requireActual('./device/pickers'));
jest.mock('expo-image-manipulator', () => jest.requireActual('./device/imageManipulator'));
jest.mock('expo/fetch', () => ({ fetch: jest.requireActual('./device/network').expoFetch }));

// The app runs in real time, as on a phone: most updates come from timers and replies, not from `act`.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });

// The code of Hermes's own promise, which is stricter than Node's: `finally(undefined)` rejects.
Object.assign(globalThis, { Promise: EnginePromise });

jest.setTimeout(180_000);
watchConsole();
watchRejections();
installNetwork();
installFileTransfers();
installSystem();
const stopLayout = installLayout();

afterEach(() => {
  const problems = takeProblems();
  if (problems.length > 0) throw new Error(problems.join('\n\n'));
});

afterAll(async () => {
  stopLayout();
  await cleanup();
});
