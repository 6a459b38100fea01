import type { ComponentRef } from 'react';
import type { View } from 'react-native';

export type ViewCapture = {
  /** A PNG of the view as a file URI; empty where views can't be captured. Rejects on failure. */
  capture(view: ComponentRef<typeof View>): Promise<string>;
  /** Deletes a captured file. */
  release(uri: string): void;
};
