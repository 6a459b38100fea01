/*
 * Passes the request through unchanged, as a native image source can carry headers itself.
 */
import type { UseAuthorizedSource } from './authorizedImage.types';

export const useAuthorizedSource: UseAuthorizedSource = (request) => ({
  source: request,
  failed: false,
});
