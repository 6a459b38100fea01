import { canvasMeasure } from '../runtime/page';

const clamp = (value: number, least: number, most: number) =>
  Math.min(most, Math.max(least, value));

/** The row of phone frames: sizes them to the upper area and turns them as they leave the middle. */
export function createCarousel(stage: HTMLElement, frames: HTMLElement[]) {
  let spacing = 0;

  function measure() {
    const insets = (canvasMeasure('--top') || 62) + (canvasMeasure('--bottom') || 34);
    const scale = clamp((canvasMeasure('--H') - 250 - insets - 12 - 14) / 874, 0.34, 0.62);
    stage.style.setProperty('--k', scale.toFixed(4));
    spacing = 402 * scale + 14 + 64;
  }

  /** `position` is a slide's index, or lies between two during a drag. */
  function place(position: number, { animated }: { animated: boolean }) {
    stage.classList.toggle('animated', animated);
    frames.forEach(({ style }, index) => {
      const distance = Math.abs(index - position);
      const shift = clamp(index - position, -1.6, 1.6);
      // No transform in the middle, so that the screen's text is drawn sharp.
      style.transform =
        distance < 0.001
          ? 'none'
          : `translateX(${shift * spacing}px) rotateY(${-44 * shift}deg) scale(${1 - 0.1 * Math.min(1, distance)})`;
      style.opacity = distance > 1.7 ? '0' : '1';
      style.zIndex = String(10 - Math.round(distance));
    });
  }

  return { measure, place };
}
