import { stackPresentation } from '@/lib/stackPresentation';
import { supportsNativeWidgetSystemZoom } from '@/platform/system/nativeWidgets';

/** The stack options of the "report-presentation" route. Its viewers have gestures of their own. */
export function reportPresentationOptions(reducedMotion: boolean) {
  return {
    presentation: stackPresentation('fullScreenModal'),
    animation: !reducedMotion && supportsNativeWidgetSystemZoom() ? 'default' : 'fade',
    gestureEnabled: false,
    fullScreenGestureEnabled: false,
  } as const;
}
