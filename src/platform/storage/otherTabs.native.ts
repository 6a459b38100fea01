import type { OtherTabs } from './otherTabs.types';

export const otherTabs: OtherTabs = {
  onChange: () => {},
  withLock: (_, task) => task(),
};
