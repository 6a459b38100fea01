/*
 * Behaves as the only running copy: keys stay plain and tasks run without a lock.
 */
import type { OtherTabs } from './otherTabs.types';

export const otherTabs: OtherTabs = {
  ownName: () => 'app',
  ownKey: (key) => key,
  abandonedKeys: async () => [],
  isOpen: async () => false,
  onChange: () => {},
  withLock: (_, task) => task(),
};
