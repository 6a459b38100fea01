import { useRef, useState } from 'react';
import type { MenuViewProps } from './MenuView.types';

/** What the open menu shows; null while it is closed. Opening or closing it again does nothing. */
export function useMenuState<Menu>({
  onOpenMenu,
  onCloseMenu,
}: Pick<MenuViewProps, 'onOpenMenu' | 'onCloseMenu'>) {
  const [menu, setMenu] = useState<Menu | null>(null);
  // A ref, because the second of two quick presses comes before the re-render.
  const isOpen = useRef(false);

  return {
    menu,
    open(next: Menu) {
      if (isOpen.current) return;
      isOpen.current = true;
      setMenu(next);
      onOpenMenu?.();
    },
    /** Shows something else in the open menu. */
    replace: setMenu,
    close() {
      if (!isOpen.current) return;
      isOpen.current = false;
      setMenu(null);
      onCloseMenu?.();
    },
  };
}
