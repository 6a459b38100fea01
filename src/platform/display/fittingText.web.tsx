import { useLayoutEffect, useRef, type ComponentRef } from 'react';
import { Text } from 'react-native';
import type { FittingTextProps } from './fittingText.types';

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
  element.style.fontSize = `${size * Math.max(minimumFontScale, share)}px`;
}
