import { createStore } from '@/lib/state/store';
import type { Updates } from './updates.types';

// A page is always as new as its last load.
export const updates: Updates = {
  enabled: false,
  emergency: false,
  embedded: true,
  state: createStore({}),
  check: () => Promise.resolve(false),
  download: () => Promise.resolve(),
  reload: () => Promise.resolve(),
};
