import { lazyScreen } from '../../ui/lazy/lazyScreen';

// Inline: the failure message needs providers that only the roots themselves mount.
const ROOT = { inline: true };

/** The apps for filming, by capture mode. Lazy, so that an ordinary build never loads them. */
export const CAPTURE_ROOTS = {
  'glass-lab': lazyScreen(() => import('../../capture/glassLab/GlassLabCaptureApp'), null, ROOT),
  'reorder-lab': lazyScreen(
    () => import('../../capture/reorderLab/ReorderLabCaptureApp'),
    null,
    ROOT,
  ),
  'ai-chat': lazyScreen(() => import('../../capture/AiChatDemoCaptureApp'), null, ROOT),
  full: lazyScreen(() => import('../../capture/TrainingDemoCaptureApp'), null, ROOT),
  'site-showcase': lazyScreen(
    () => import('../../capture/showcase/ShowcaseCaptureApp'),
    null,
    ROOT,
  ),
};
