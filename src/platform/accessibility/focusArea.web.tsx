/*
 * Makes its children inert while inactive and remembers which element inside was focused last. On
 * activation a layout effect hands the element to `activateArea`, which moves the focus; the
 * function it returns is the effect's cleanup, so the area leaves the shared list when it turns
 * inactive or unmounts.
 */
import { useLayoutEffect, useRef, type ComponentRef, type FocusEvent } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { activateArea } from './activeAreas.web';
import type { FocusAreaProps } from './focusArea.types';
import { inertProps } from './inertProps';

export function FocusArea({ active, children }: FocusAreaProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const lastFocused = useRef<HTMLElement | null>(null);

  useLayoutEffect(() => {
    const area = view.current as unknown as HTMLElement | null;
    // `lastFocused` is read through a function, so a later recovery gets the newest element.
    return active && area ? activateArea(area, () => lastFocused.current) : undefined;
  }, [active]);

  const tracking = {
    onFocus({ currentTarget, target }: FocusEvent<HTMLElement>) {
      // Events of the sheets that it opens bubble here too.
      if (currentTarget.contains(target)) lastFocused.current = target;
    },
  } as unknown as ViewProps;
  return (
    <View ref={view} style={styles.area} {...tracking} {...(!active && inertProps)}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1, outlineWidth: 0 } });
