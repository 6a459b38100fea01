import { printToFileAsync } from 'expo-print';
import { files } from './files';
import type { Print } from './print.types';

const A4_POINTS = { width: 595, height: 842 };

export const printHtml: Print['printHtml'] = async (html, title) => {
  const { uri } = await printToFileAsync({ html, ...A4_POINTS });
  // Other apps show the file's name, which is random. A folder of its own keeps an earlier PDF of the same title.
  const named = files.join(uri.replace(/\.pdf$/, ''), `${title}.pdf`);
  await files.move(uri, named);
  return named;
};
