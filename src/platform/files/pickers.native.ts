import { getDocumentAsync } from 'expo-document-picker';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { untilLost } from './lostPick';
import type { Pickers } from './pickers.types';

export const pickerNeedsPress: Pickers['pickerNeedsPress'] = false;

export const pickImages: Pickers['pickImages'] = async ({ limit, quality = 1, base64 = false }) => {
  const result = await untilLost(() =>
    launchImageLibraryAsync({
      mediaTypes: ['images'],
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
      quality,
      base64,
    }),
  );
  const assets = result?.assets;
  if (!assets?.length) return null;
  return assets.map((asset) => ({
    uri: asset.uri,
    name: asset.fileName ?? undefined,
    width: asset.width,
    height: asset.height,
    // `fileSize` is the original's, and `base64` the recompressed photo.
    size: asset.base64 ? byteLength(asset.base64) : (asset.fileSize ?? undefined),
    mime: asset.mimeType ?? undefined,
    base64: asset.base64 ?? undefined,
  }));
};

export const pickDocuments: Pickers['pickDocuments'] = async (options = {}) => {
  const { types = ['*/*'], multiple = false, copyToCache = true } = options;
  const { assets } = await getDocumentAsync({
    type: [...types],
    multiple,
    copyToCacheDirectory: copyToCache,
    base64: false,
  });
  if (!assets?.length) return null;
  return assets.map(({ uri, name, size, mimeType }) => ({
    uri,
    name,
    size: size ?? undefined,
    mime: mimeType ?? undefined,
  }));
};

function byteLength(base64: string): number {
  return Math.floor((base64.length * 3) / 4);
}
