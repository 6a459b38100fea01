import { Asset } from 'expo-asset';
import { File } from 'expo-file-system';
import type { AssetDataUri } from './assetDataUri.types';

export const assetDataUri: AssetDataUri = async (source, mime) => {
  const asset = await Asset.fromModule(source as number).downloadAsync();
  const uri = asset.localUri ?? asset.uri;
  // In a release build a picture is a drawable resource: it counts as downloaded, but its name is no file.
  const file = uri.includes(':') ? uri : (await Asset.fromURI(uri).downloadAsync()).localUri;
  return `data:${mime};base64,${await new File(file ?? uri).base64()}`;
};
