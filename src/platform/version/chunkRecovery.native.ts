import type { OnRecovery, WithChunkRecovery } from './chunkRecovery.types';

// All code is in the installed bundle.
export const withChunkRecovery: WithChunkRecovery = (load) => load();
export const onRecovery: OnRecovery = () => {};
