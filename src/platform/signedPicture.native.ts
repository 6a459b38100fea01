/*
 * Returns the request itself as the source and reports no failure.
 */
import type { UseSignedPicture } from './signedPicture.types';

export const useSignedPicture: UseSignedPicture = (request) => ({ source: request, failed: false });
