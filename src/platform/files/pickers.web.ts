import { files } from './files';
import type { PickedImage, Pickers } from './pickers.types';

export const pickerNeedsPress: Pickers['pickerNeedsPress'] = true;

export const pickImages: Pickers['pickImages'] = async ({ limit, base64 = false }) => {
  const chosen = await pickFilesOnWeb(['image/png', 'image/jpeg', 'image/webp'], limit > 1);
  return chosen && Promise.all(chosen.map((file) => readImage(file, base64)));
};

export const pickDocuments: Pickers['pickDocuments'] = async (options = {}) => {
  const { types = [], extensions = [], multiple = false } = options;
  const chosen = await pickFilesOnWeb([...extensions, ...types], multiple);
  if (!chosen) return null;
  // A file that has gone since it was chosen should fail now, not when it is sent.
  await Promise.all(chosen.map((file) => file.slice(0, 1).arrayBuffer()));
  return chosen.map((file) => ({
    uri: URL.createObjectURL(file),
    name: file.name,
    size: file.size,
    mime: file.type || undefined,
  }));
};

async function readImage(file: File, withBase64: boolean): Promise<PickedImage> {
  const bitmap = await createImageBitmap(file);
  const { width, height } = bitmap;
  bitmap.close();
  const uri = URL.createObjectURL(file);
  const base64 = withBase64 ? await files.readBase64(uri) : undefined;
  return {
    uri,
    name: file.name,
    width,
    height,
    size: file.size,
    mime: file.type || undefined,
    base64,
  };
}

function pickFilesOnWeb(accept: string[], multiple: boolean): Promise<File[] | null> {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept: accept.join(','), multiple, hidden: true });
  document.body.append(input);
  return new Promise((resolve) => {
    function settle() {
      input.remove();
      resolve(input.files?.length ? [...input.files] : null);
    }
    input.addEventListener('change', settle);
    input.addEventListener('cancel', settle);
    input.click();
  });
}
