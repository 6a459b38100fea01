import { files } from './files';
import type { OpenFile } from './openFile.types';

/** A blob opened in a tab would run with this page's origin, so files are saved instead. */
export const previewFile: OpenFile['previewFile'] = async () => false;

export const shareFile: OpenFile['shareFile'] = async (uri, { name }) => {
  // The browser says nothing when a link leads nowhere.
  if ((await files.size(uri)) === null) throw new Error('No such file');
  saveFileOnWeb(files.loadableUri(uri), name);
};

function saveFileOnWeb(url: string, fileName: string) {
  const link = document.createElement('a');
  Object.assign(link, { href: url, download: fileName, rel: 'noopener', hidden: true });
  document.body.append(link);
  link.click();
  link.remove();
}
