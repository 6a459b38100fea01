import { captureRef, releaseCapture } from 'react-native-view-shot';
import type { ViewCapture } from './viewCapture.types';

export const viewCapture: ViewCapture = {
  capture: (view) => captureRef(view, { format: 'png', quality: 1 }),
  release: releaseCapture,
};
