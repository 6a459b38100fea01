import type { UseSignedPicture } from './authorizedImage.types';

export const useSignedPicture: UseSignedPicture = (request) => ({ source: request, failed: false });
