import type { Updates } from './updates.types';

// A page is always as new as its last load.
export const updates: Updates = {
  enabled: false,
  emergency: false,
  embedded: true,
  reload: () => Promise.resolve(),
};
