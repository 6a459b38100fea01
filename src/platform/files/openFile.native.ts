import { File } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { previewDocument } from '../system/nativeWidgets';
import type { OpenFile } from './openFile.types';

export const previewFile: OpenFile['previewFile'] = async (uri, mime) => {
  if (isAndroidPackage(uri, mime)) return false;
  if (await previewDocument(uri)) return true;
  try {
    await new File(uri).preview({ mimeType: mime });
    return true;
  } catch {
    // No installed app opens this type.
    return false;
  }
};

export const shareFile: OpenFile['shareFile'] = (uri, { mime, uti, title }) =>
  shareAsync(uri, { mimeType: mime, UTI: uti, dialogTitle: title });

/** The "viewer" of a package is the installer, and it would ask in this app's name. */
function isAndroidPackage(uri: string, mime = ''): boolean {
  return /\.apk$/i.test(uri) || /android\.package-archive/i.test(mime);
}
