/*
 * Answers from a media query. `subscribe` reports changes only, so the value at the start has to
 * come from `read`.
 */
import type { ReducedTransparency } from './reducedTransparency.types';

const QUERY = '(prefers-reduced-transparency: reduce)';

export const reducedTransparency: ReducedTransparency = {
  read: async () => matchMedia(QUERY).matches,
  subscribe(listener) {
    const media = matchMedia(QUERY);
    const notify = () => listener(media.matches);
    media.addEventListener('change', notify);
    return () => media.removeEventListener('change', notify);
  },
};
