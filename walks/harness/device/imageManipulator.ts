/** Stands in for expo-image-manipulator: every change leaves the photo as it is. */
export const ImageManipulator = {
  manipulate(uri: string) {
    const image = { width: 1200, height: 900, saveAsync: async () => ({ uri }) };
    const photo = { crop: () => photo, resize: () => photo, renderAsync: async () => image };
    return photo;
  },
};

export const SaveFormat = { JPEG: 'jpeg', PNG: 'png' };
