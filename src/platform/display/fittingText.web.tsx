import { useLayoutEffect, useRef, type ComponentRef } from 'react';
import { Text } from 'react-native';
import type { FittingTextProps } from './fittingText.types';

const SHRINK_STEP = 0.02;

export function FittingText({ minimumFontScale, ...props }: FittingTextProps) {
  const text = useRef<ComponentRef<typeof Text>>(null);

  useLayoutEffect(() => {
    const element: unknown = text.current;
    if (!(element instanceof HTMLElement)) return;
    const fit = () => fitIntoWidth(element, minimumFontScale);
    // The observer first fires after layout and before paint, so it forces no extra reflow.
    const widths = new ResizeObserver(fit);
    widths.observe(element);
    // The first render may use a fallback font while the real one loads.
    document.fonts.addEventListener('loadingdone', fit);
    return () => {
      widths.disconnect();
      document.fonts.removeEventListener('loadingdone', fit);
    };
  }, [minimumFontScale, props.children, props.style]);

  return <Text {...props} ref={text} numberOfLines={1} />;
}

function fitIntoWidth(element: HTMLElement, minimumFontScale: number) {
  element.style.removeProperty('font-size');
  const share = element.clientWidth / element.scrollWidth;
  if (!(share < 1)) return;
  const size = Number.parseFloat(getComputedStyle(element).fontSize);
  // Glyph widths are rounded, so text doesn't shrink exactly in step with its size.
  for (let scale = share; ; scale -= SHRINK_STEP) {
    element.style.fontSize = `${size * Math.max(minimumFontScale, scale)}px`;
    if (scale <= minimumFontScale || fits(element)) return;
  }
}

/** Unlike `scrollWidth` this sees a fraction of a pixel, which already gets an ellipsis. */
function fits(element: HTMLElement): boolean {
  const text = document.createRange();
  text.selectNodeContents(element);
  return text.getBoundingClientRect().width <= element.getBoundingClientRect().width;
}
