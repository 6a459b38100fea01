import type { ImageSourcePropType } from 'react-native';

/** Loads a bundled picture ahead, so that a view that shows it later has it in its first frame. */
export type PreloadPicture = (picture: ImageSourcePropType) => void;
