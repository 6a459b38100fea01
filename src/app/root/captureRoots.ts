import { selectCaptureMode } from '@/capture/captureMode';
import { buildSettings } from '@/platform/version/buildSettings';
import { lazyScreen } from '@/ui/lazy/lazyScreen';

// Inline: the failure message needs providers that only the roots themselves mount.
const ROOT = { inline: true };

/** Lazy: each has side effects at load. */
export const CAPTURE_ROOTS = {
  'glass-lab': lazyScreen(() => import('@/capture/glassLab/GlassLabCaptureApp'), null, ROOT),
  'reorder-lab': lazyScreen(() => import('@/capture/reorderLab/ReorderLabCaptureApp'), null, ROOT),
  'ai-chat': lazyScreen(() => import('@/capture/AiChatDemoCaptureApp'), null, ROOT),
  full: lazyScreen(() => import('@/capture/TrainingDemoCaptureApp'), null, ROOT),
  'site-showcase': lazyScreen(() => import('@/capture/showcase/ShowcaseCaptureApp'), null, ROOT),
};

/** The app for filming that this build names; null for a name that none has. */
export function captureRoot() {
  const mode = selectCaptureMode(buildSettings.captureMode);
  return mode === 'app' ? null : CAPTURE_ROOTS[mode];
}
