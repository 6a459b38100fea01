import { useEffectEvent, useLayoutEffect, useRef, type ComponentRef } from 'react';
import type { View } from 'react-native';
import type { UseSizeProps } from './sizeProps.types';

export const useSizeProps: UseSizeProps = (onSize) => {
  const ref = useRef<ComponentRef<typeof View>>(null);
  const report = useEffectEvent(onSize);

  useLayoutEffect(() => {
    const element: unknown = ref.current;
    if (!(element instanceof HTMLElement)) return undefined;
    const observer = new ResizeObserver(() => {
      const { offsetWidth: width, offsetHeight: height } = element;
      // Under `display: none` it has no size to report.
      if (width > 0) report({ width, height });
    });
    observer.observe(element);
    return () => observer.disconnect();
  }, []);

  return { ref };
};
