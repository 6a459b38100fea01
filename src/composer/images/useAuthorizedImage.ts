import type { ImageURISource } from 'react-native';
import { authHeader } from '@/api/tokens';
import { useAuthorizedSource } from '@/platform/network/authorizedImage';
import { isOwnApiUrl } from '../files/privateDownload';

export type AuthorizedImageSource = { uri: string; headers?: Record<string, string> };

/** Addresses come from the server too, so the bearer token goes only with those of our own API. */
export function authorizedImageSource(uri: string, authorized: boolean): AuthorizedImageSource {
  return authorized && isOwnApiUrl(uri) ? { uri, headers: authHeader() } : { uri };
}

/** What an `Image` can show. A browser first has to fetch an image with headers; `source` is undefined meanwhile. */
export function useLoadableImage(image: AuthorizedImageSource): {
  source: ImageURISource | undefined;
  failed: boolean;
} {
  const { source, failed } = useAuthorizedSource(image.headers ? image : null);
  return image.headers ? { source: source ?? undefined, failed } : { source: image, failed: false };
}

export function useAuthorizedImage(uri: string, authorized = false) {
  const { source, failed } = useLoadableImage(authorizedImageSource(uri, authorized));
  /** For the viewer, which may open after the token has been refreshed. */
  const previewSource = () => authorizedImageSource(uri, authorized);
  return { source, failed, previewSource };
}
