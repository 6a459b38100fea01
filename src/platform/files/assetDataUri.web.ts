import type { AssetDataUri } from './assetDataUri.types';
import { files } from './files';

export const assetDataUri: AssetDataUri = async (source, mime) => {
  // The bundler gives a picture's address, by itself or in an object.
  const picture = source as string | { uri: string };
  const uri = typeof picture === 'string' ? picture : picture.uri;
  const reply = await fetch(uri);
  if (!reply.ok) throw new Error(`No picture at ${uri}`);
  const copy = URL.createObjectURL(await reply.blob());
  const base64 = await files.readBase64(copy).finally(() => URL.revokeObjectURL(copy));
  return `data:${mime};base64,${base64}`;
};
