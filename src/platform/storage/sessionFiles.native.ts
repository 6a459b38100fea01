import { Directory, Paths } from 'expo-file-system';
import type { SessionFiles } from './sessionFiles.types';

const ROOT = 'session';
/** Where pickers, the recorder and printing leave copies of the user's files. */
const COPIES = ['DocumentPicker', 'ImagePicker', 'ImageManipulator', 'Audio', 'Print'];

export const sessionFiles: SessionFiles = {
  folder: (name) => new Directory(Paths.cache, ROOT, name).uri,
  async clear() {
    for (const name of [ROOT, ...COPIES]) {
      try {
        const folder = new Directory(Paths.cache, name);
        if (folder.exists) folder.delete();
      } catch {}
    }
  },
};
