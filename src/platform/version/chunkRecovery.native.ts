import type { WithChunkRecovery } from './chunkRecovery.types';

// All code is in the installed bundle.
export const withChunkRecovery: WithChunkRecovery = (load) => load();
