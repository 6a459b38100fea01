import type { ComponentType } from 'react';
import { mountPhoneFrame } from '@/platform/display/phoneFrame';
import type * as CaptureRoots from './captureRoots';
import type * as MainRoot from './mainRoot';
import { updateRoot } from './updateRoot';

/**
 * Chooses the root of this process, once. Null in a wide browser window, where the client starts anew in a frame.
 * Roots are required, not imported: each has side effects at load, so only the chosen one may be evaluated.
 */
export function rootComponent(): ComponentType | null {
  const forcedUpdate = updateRoot();
  if (forcedUpdate) return forcedUpdate;
  // Read here, not from `buildSettings`, so that the bundler leaves the capture apps out of an ordinary build.
  if (process.env.EXPO_PUBLIC_CAPTURE_MODE) {
    const { captureRoot } = require('./captureRoots') as typeof CaptureRoots;
    const root = captureRoot();
    // A capture tool sizes the window itself and calls into the top page, so its apps get no frame.
    if (root) return root;
  }
  if (mountPhoneFrame()) return null;
  return (require('./mainRoot') as typeof MainRoot).startMainRoot();
}
