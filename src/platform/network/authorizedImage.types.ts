import type { ImageURISource } from 'react-native';

/** An image source that needs the authorisation header. */
export type ImageRequest = ImageURISource & { uri: string };

export type AuthorizedSource = {
  /** Null while there is nothing to show. */
  source: ImageURISource | null;
  /** Always false on Android, where the image's own `onError` reports failures. */
  failed: boolean;
};

export type UseAuthorizedSource = (request: ImageRequest | null) => AuthorizedSource;
