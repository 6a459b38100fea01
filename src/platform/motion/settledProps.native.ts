import type { FindSettledPropsCollector } from './settledProps.types';

export const findSettledPropsCollector: FindSettledPropsCollector = () =>
  // Metro bundles Reanimated from `src`; importing the compiled copy would give another instance.
  require('react-native-reanimated/src/PropsRegistryGarbageCollector')
    .PropsRegistryGarbageCollector;
