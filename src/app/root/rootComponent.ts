import type { ComponentType } from 'react';
import { selectCaptureMode } from '../../capture/captureMode';
import { mountPhoneFrame } from '../../platform/display/phoneFrame';
import { buildSettings } from '../../platform/version/buildSettings';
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
  const mode = selectCaptureMode(buildSettings.captureMode);
  // A capture tool sizes the window itself and calls into the top page, so its apps get no frame.
  if (mode !== 'app') return (require('./captureRoots') as typeof CaptureRoots).CAPTURE_ROOTS[mode];
  if (mountPhoneFrame()) return null;
  return (require('./mainRoot') as typeof MainRoot).startMainRoot();
}
