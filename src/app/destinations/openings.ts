import { createLatestRequest } from '@/lib/async/latestRequest';

/** Shared by links, notifications and invitations, so that the one tapped last wins over any slower one. */
export const openings = createLatestRequest();
