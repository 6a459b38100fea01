import { createIntent } from '@/lib/state/intent';

const setup = createIntent<string>();

/** Goes on with the set-up of an organisation, named by its id, that was left without a location. */
export const requestSetup = setup.post;
export const usePendingSetup = setup.usePending;
export const takeSetupRequest = setup.take;

const orgless = createIntent<{ at: number }>();

/** Posted when the user has left their last organisation and needs another one to go on. */
export const requestOrglessOnboarding = () => orgless.post({ at: Date.now() });
export const usePendingOrglessOnboarding = orgless.usePending;
export const clearPendingOrglessOnboarding = orgless.clear;
