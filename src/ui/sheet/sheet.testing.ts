/** For tests that open sheets, to be imported before everything else. */
import 'react-native-gesture-handler/jestSetup';

jest.mock('react-native-worklets', () => ({
  ...jest.requireActual('react-native-worklets'),
  getUIRuntimeHolder: () => ({}),
}));

// Here nothing can be fetched later, so the window is there from the start.
jest.mock('./window/LazySheetWindow', () => ({
  LazySheetWindow: jest.requireActual('./window/SheetWindow').default,
  useSheetPreload: () => {},
}));
