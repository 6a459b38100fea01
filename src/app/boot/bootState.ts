import { patchStore } from '@/lib/state/patchStore';
import { createSessionStore } from '@/lib/state/sessionReset';
import { apiEnabled } from '@/platform/network/service';

export type BootState = {
  /** "retrying" after the user asked for another try; "ok" once the home screen can be shown. */
  status: 'loading' | 'retrying' | 'failed' | 'ok';
  /** What went wrong last, for support. */
  failure: string | null;
  /** Whether it is likely to pass by itself. */
  transient: boolean;
};

const initial: BootState = {
  status: apiEnabled ? 'loading' : 'ok',
  failure: null,
  transient: true,
};

export const bootState = createSessionStore(initial);

export const changeBoot = (change: Partial<BootState>) => patchStore(bootState, change);
