import { createSessionStore } from '../../lib/sessionReset';

/** How often the personal pass has been asked for, by notifications among others. */
const requests = createSessionStore(0);

export function requestOpenPass() {
  requests.set(requests.get() + 1);
}

export const usePendingPass = requests.useValue;
