import type { ImageSourcePropType } from 'react-native';

/** A bundled picture as a data URI. Rejects when it can't be read. */
export type AssetDataUri = (source: ImageSourcePropType, mime: string) => Promise<string>;
