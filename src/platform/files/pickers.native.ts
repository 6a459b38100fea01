import { getDocumentAsync } from 'expo-document-picker';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { newTimedId } from '@/lib/progressId';
import { files } from './files';
import { untilLost } from './lostPick';
import { redrawPicked } from './pickedImage';
import type { PickedDocument, Pickers } from './pickers.types';

export const pickerNeedsPress: Pickers['pickerNeedsPress'] = false;

export const pickImages: Pickers['pickImages'] = async ({ limit, ...options }) => {
  const result = await untilLost(() =>
    launchImageLibraryAsync({
      mediaTypes: ['images'],
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
      // Anything less would decode the photo at its full size first.
      quality: 1,
    }),
  );
  const assets = result?.assets;
  if (!assets?.length) return null;
  const originals = assets.map(({ uri, fileName, mimeType }) => ({
    uri,
    name: fileName ?? undefined,
    mime: mimeType ?? undefined,
  }));
  return redrawPicked(originals, options);
};

export const pickDocuments: Pickers['pickDocuments'] = async (options = {}) => {
  const { types = ['*/*'], multiple = false } = options;
  const { assets } = await getDocumentAsync({
    type: [...types],
    multiple,
    // The picker would copy on the main thread, and from a cloud drive download there: the app stands still.
    copyToCacheDirectory: false,
    base64: false,
  });
  if (!assets?.length) return null;
  const documents: PickedDocument[] = [];
  for (const { uri, name, size, mimeType } of assets) {
    // Android lets the app read the original only for a while.
    const copy = files.join(files.cacheDir(), 'DocumentPicker', `${newTimedId(10)}-${name}`);
    await files.copy(uri, copy);
    const known = size ?? (await files.size(copy)) ?? undefined;
    documents.push({ uri: copy, name, size: known, mime: mimeType ?? undefined });
  }
  return documents;
};
