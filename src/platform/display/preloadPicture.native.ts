import type { PreloadPicture } from './preloadPicture.types';

/** It is part of the app. */
export const preloadPicture: PreloadPicture = () => {};
