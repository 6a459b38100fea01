/*
 * Lets the user choose files through a hidden input and hands them on as object URLs. Images are
 * redrawn first, while documents keep their content. Nothing may be awaited before
 * `pickFilesOnWeb`, because its click has to happen within the user's press.
 */
import { openBlob, readBlob } from './localBlobs';
import { redrawFiles } from './pickedImage';
import type { Pickers } from './pickers.types';

export const pickerNeedsPress: Pickers['pickerNeedsPress'] = true;

export const pickImages: Pickers['pickImages'] = async ({ limit, ...options }) => {
  const chosen = await pickFilesOnWeb(['image/png', 'image/jpeg', 'image/webp'], limit > 1);
  return chosen && redrawFiles(chosen, options);
};

export const pickDocuments: Pickers['pickDocuments'] = async (options = {}) => {
  const { types = [], extensions = [], multiple = false } = options;
  // Extensions and MIME types share one `accept` list: `.csv` and `text/csv` become
  // `.csv,text/csv`.
  const chosen = await pickFilesOnWeb([...extensions, ...types], multiple);
  if (!chosen) return null;
  const documents = chosen.map((file) => ({
    uri: openBlob(file),
    name: file.name,
    size: file.size,
    mime: file.type || undefined,
  }));
  // A file that has gone since it was chosen should fail now, not when it is sent.
  await Promise.all(documents.map(({ uri }) => readBlob(uri)));
  return documents;
};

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
    // Closing the chooser without a choice fires no `change`; without this the promise would stay
    // pending and the input in the page.
    input.addEventListener('cancel', settle);
    input.click();
  });
}
