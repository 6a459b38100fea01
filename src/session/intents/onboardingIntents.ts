import { createIntent } from '@/lib/state/intent';

const orgless = createIntent<{ at: number }>();

/** Posted when the user has left their last organisation and needs another one to go on. */
export const requestOrglessOnboarding = () => orgless.post({ at: Date.now() });
export const usePendingOrglessOnboarding = orgless.usePending;
export const clearPendingOrglessOnboarding = orgless.clear;
