/** Keeps 3D canvases from drawing more pixels than the screen shows of them. */

declare global {
  interface Window {
    /** Set by a page that draws itself smaller than it is laid out. */
    PelmoraMonitor?: { width: number; height: number };
  }
  interface HTMLCanvasElement {
    __pelmoraFit?: boolean;
  }
}

/** How much larger than needed a canvas may be before it is worth a change. */
const TOLERANCE = 1.05;

const getContext = HTMLCanvasElement.prototype.getContext;

function getFittedContext(this: HTMLCanvasElement, ...request: Parameters<typeof getContext>) {
  if (/webgl/.test(request[0]) && !this.__pelmoraFit) {
    this.__pelmoraFit = true;
    fit(this);
  }
  return getContext.apply(this, request);
}

HTMLCanvasElement.prototype.getContext = getFittedContext as typeof getContext;

function fit(canvas: HTMLCanvasElement) {
  const monitor = window.PelmoraMonitor;
  const shown = monitor ? Math.min(innerWidth / monitor.width, innerHeight / monitor.height) : 1;
  const needed = canvas.clientWidth * shown * devicePixelRatio;
  if (needed <= 0 || canvas.width <= needed * TOLERANCE) return;
  const factor = needed / canvas.width;
  canvas.width = Math.round(canvas.width * factor);
  canvas.height = Math.round(canvas.height * factor);
}
