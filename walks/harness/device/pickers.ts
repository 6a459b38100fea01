/** Stands in for expo-image-picker and expo-document-picker. A picker with nothing chosen is cancelled. */
import { File } from 'expo-file-system';
import { putFile } from './files';

type Choice = { name: string; content: string | Uint8Array; mime?: string };

let chosen: Choice[] = [];

/** What the user takes in the next picker that opens, of photos or of documents. */
export function willPick(...files: Choice[]) {
  chosen = files;
}

/** Copies the choice into the folder of the cache that the real picker uses. */
async function pick(folder: string, { base64 = false }) {
  const assets = await Promise.all(
    chosen.splice(0).map(async ({ name, content, mime }) => {
      const file = new File(await putFile(`${folder}/${name}`, content));
      return {
        uri: file.uri,
        name,
        mimeType: mime,
        size: file.size,
        fileSize: file.size,
        width: 1200,
        height: 900,
        base64: base64 ? await file.base64() : null,
      };
    }),
  );
  return assets.length > 0 ? { canceled: false, assets } : { canceled: true, assets: null };
}

export const getDocumentAsync = pick.bind(null, 'DocumentPicker');
export const launchImageLibraryAsync = pick.bind(null, 'ImagePicker');
