import { MOTION_CAP_TEMPLATE, SCREEN_CANVAS_SCRIPT } from '@/web/bundled/widgetPage';

/** Caps the frame rate of a page's callbacks and infinite animations. */
export function widgetMotionCapScript(fps: number): string {
  const script = MOTION_CAP_TEMPLATE.replace('__MOTION_FPS__', String(fps));
  return `<script data-pelmora-motion-cap>${script}</script>`;
}

/** Keeps 3D canvases from drawing more pixels than the screen shows. */
export const WIDGET_SCREEN_CANVAS_SCRIPT = `<script data-pelmora-screen-canvas>${SCREEN_CANVAS_SCRIPT}</script>`;
