/** In px from the window's top left corner. */
export type WindowRect = { x: number; y: number; width: number; height: number };

type Measurable = {
  measureInWindow: (
    callback: (x: number, y: number, width: number, height: number) => void,
  ) => void;
};

/** Measures a view in window coordinates; no result for a view that isn't laid out. */
export function measureWindowRect(view: Measurable | null, callback: (rect: WindowRect) => void) {
  view?.measureInWindow((x, y, width, height) => {
    if (width > 0 && height > 0) callback({ x, y, width, height });
  });
}
