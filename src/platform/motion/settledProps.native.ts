import type { FindSettledPropsCollector } from './settledProps.types';

export const findSettledPropsCollector: FindSettledPropsCollector = () =>
  // The engine's source is what the phone's bundle holds; its compiled copy would be another object.
  require('react-native-reanimated/src/PropsRegistryGarbageCollector')
    .PropsRegistryGarbageCollector;
