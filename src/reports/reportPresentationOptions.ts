import { supportsNativeWidgetSystemZoom } from '../platform/system/nativeWidgets';

/** The stack options of the "report-presentation" route. Its viewers have gestures of their own. */
export function reportPresentationOptions(reducedMotion: boolean) {
  return {
    presentation: 'transparentModal',
    animation: !reducedMotion && supportsNativeWidgetSystemZoom() ? 'default' : 'fade',
    gestureEnabled: false,
    fullScreenGestureEnabled: false,
  } as const;
}
