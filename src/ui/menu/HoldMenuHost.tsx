import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { useLingering } from '../motion/lingering';
import { HOLD_MENU_EXIT_MS, HoldMenu, type HoldMenuRequest } from './HoldMenu';

export type HoldMenuHandle = {
  /** Shows the menu, in place of one that is already there. */
  open: (request: HoldMenuRequest) => void;
  /** True when there was a menu to close. */
  close: () => boolean;
};

/** Renders long-press menus over a sheet; pass it as the sheet's `overlay`. */
export function HoldMenuHost({ ref }: { ref?: Ref<HoldMenuHandle> }) {
  const [shown, setShown] = useState<{ request: HoldMenuRequest; order: number } | null>(null);
  const { drawn, leaving } = useLingering(shown, HOLD_MENU_EXIT_MS);
  const order = useRef(0);

  function close() {
    setShown(null);
    return shown !== null;
  }

  useImperativeHandle(ref, () => ({
    open(request) {
      order.current += 1;
      setShown({ request, order: order.current });
    },
    close,
  }));

  return (
    drawn && (
      // Keyed, so that a menu replacing another animates in again.
      <HoldMenu key={drawn.order} request={drawn.request} leaving={leaving} onClose={close} />
    )
  );
}
