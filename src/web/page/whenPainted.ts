/** Pages out of sight are never painted, and say so after this time all the same. */
const PAINT_LIMIT_MS = 2000;

export function whenPainted(tell: () => void): void {
  const onceDrawn = (then: () => void) => requestAnimationFrame(() => requestAnimationFrame(then));
  window.addEventListener('load', () => {
    setTimeout(tell, PAINT_LIMIT_MS);
    // The first frame requests the fonts, and a second one paints with them.
    onceDrawn(() => void document.fonts.ready.then(() => onceDrawn(tell)));
  });
}
