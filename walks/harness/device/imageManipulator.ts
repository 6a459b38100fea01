/*
 * Follows the chain of manipulate, edit, render and save without touching pixels: edits return the
 * same object, and only the save does work, through `putFile`.
 */
import { File, Paths } from 'expo-file-system';
import { putFile } from './files';

/** Stands in for expo-image-manipulator: every change saves an equal copy of the photo. */
export const ImageManipulator = {
  manipulate(uri: string) {
    const release = () => {};
    const saveAsync = async () => {
      // Only the base name is kept, so `a/1.jpg` and `b/1.jpg` save to one file and the later
      // replaces the earlier.
      const copy = `ImageManipulator/${Paths.basename(uri)}`;
      return { uri: await putFile(copy, await new File(uri).bytes()) };
    };
    // The reported size stays 1200 by 900 whatever the crop or resize.
    const image = { width: 1200, height: 900, saveAsync, release };
    const photo = {
      crop: () => photo,
      resize: () => photo,
      renderAsync: async () => image,
      release,
    };
    return photo;
  },
};

export const SaveFormat = { JPEG: 'jpeg', PNG: 'png', WEBP: 'webp' };
