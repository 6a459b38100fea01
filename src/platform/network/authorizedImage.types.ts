import type { ImageURISource } from 'react-native';

/** A picture that the service gives only to those whose request names them in its headers. */
export type PictureRequest = ImageURISource & { uri: string };

export type SignedPicture = {
  /** What an image can show; null while there is nothing to show. */
  source: ImageURISource | null;
  /** Phones learn of a failure from the image itself. */
  failed: boolean;
};

export type UseSignedPicture = (request: PictureRequest | null) => SignedPicture;
