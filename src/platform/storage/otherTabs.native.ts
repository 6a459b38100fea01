import type { OtherTabs } from './otherTabs.types';

export const otherTabs: OtherTabs = {
  ownName: () => 'app',
  isOpen: async () => false,
  onChange: () => {},
  withLock: (_, task) => task(),
};
