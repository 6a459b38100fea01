/** Stands in for expo-image-manipulator: every change leaves the photo as it is. */
export const ImageManipulator = {
  manipulate(uri: string) {
    const release = () => {};
    const image = { width: 1200, height: 900, saveAsync: async () => ({ uri }), release };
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
