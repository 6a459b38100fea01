/*
 * Makes a screen inert while inactive and remembers the element that was focused last. On
 * activation it passes both to `activateScreen`, and the function that returns serves as the
 * effect's cleanup.
 */
import { useLayoutEffect, useRef, type ComponentRef, type FocusEvent } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { activateScreen } from './activeScreen.web';
import { inertProps } from './inertProps';
import type { ScreenAreaProps } from './screenArea.types';

export function ScreenArea({ active, children }: ScreenAreaProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const lastFocused = useRef<HTMLElement | null>(null);

  // Layout effects run after React has updated the page, so `inert` is already gone; an inert
  // element couldn't take the focus.
  useLayoutEffect(() => {
    const screen = view.current as unknown as HTMLElement | null;
    return active && screen ? activateScreen(screen, () => lastFocused.current) : undefined;
  }, [active]);

  const tracking = {
    onFocus({ target }: FocusEvent<HTMLElement>) {
      lastFocused.current = target;
    },
  } as unknown as ViewProps;
  return (
    <View ref={view} style={styles.area} {...tracking} {...(!active && inertProps)}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1, outlineWidth: 0 } });
