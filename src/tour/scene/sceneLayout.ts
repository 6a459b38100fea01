export const TOUR_BACKGROUND = '#FAF8FB';

/** The logo core's diameter, and its scale in the pose in which one scene hands it to the next. */
export const CORE_SIZE = 130;
export const CORE_HANDOFF_SCALE = 1.055;

/** How far below the top inset Skip ends. */
export const SKIP_CLEARANCE = 43;
/** The top of a canvas is empty, so it may reach this far under Skip. */
const CANVAS_HEADROOM = 15;
/** A canvas that the window's height limits would otherwise touch the caption. */
const CAPTION_GAP = 12;

export const NARROW_SCREEN_WIDTH = 375;

export function isCompactDemoScreen(width: number, height: number): boolean {
  return height < 760 || width < NARROW_SCREEN_WIDTH;
}

export function continueButtonBottom(bottomInset: number): number {
  return Math.max(bottomInset + 10, 18);
}

export type CanvasSize = { width: number; height: number };

export type CanvasLayout = ReturnType<typeof getCanvasLayout>;

/** Fits a fixed canvas between Skip and the caption. `canvasLeft` and `canvasTop` place it unscaled. */
export function getCanvasLayout(
  canvas: CanvasSize,
  width: number,
  height: number,
  insets: { top: number; bottom: number },
) {
  const compact = isCompactDemoScreen(width, height);
  const buttonBottom = continueButtonBottom(insets.bottom);
  const copyHeight = compact ? 100 : 126;
  const copyTop = Math.max(0, height - (buttonBottom + 64) - copyHeight);
  const minTop = insets.top + SKIP_CLEARANCE - CANVAS_HEADROOM;
  const room = Math.max(0, copyTop - CAPTION_GAP - minTop);
  const sceneScale = Math.min(1, (width - 20) / canvas.width, room / canvas.height);
  const sceneCenterY = Math.max(copyTop / 2, minTop + (canvas.height * sceneScale) / 2);
  return {
    compact,
    buttonBottom,
    copyHeight,
    copyTop,
    sceneCenterY,
    sceneScale,
    canvasLeft: (width - canvas.width) / 2,
    canvasTop: sceneCenterY - canvas.height / 2,
  };
}
