import { useRef, useState } from 'react';
import { createRateBudget } from '@/lib/async/rateBudget';

/** How often a page that navigates away is restored; without a limit it could reload for ever. */
const MAX_RETURNS = 3;

/** More than an honest page posts, even while it is dragged. A flood would keep the app from all other work. */
const MESSAGES = { burst: 600, perSecond: 300 };

/** The key of the mounted web view: each reload gets a new one, and none is mounted in between. */
export function useDocumentLife(html: string, onRemoved: (() => void) | undefined) {
  const [{ life, isDown }, setState] = useState({ life: 0, isDown: false });
  const returns = useRef({ html, count: 0 });
  const isRemoved = useRef(false);
  const [mayPost] = useState(() => createRateBudget(MESSAGES));

  const takeDown = () => setState((state) => ({ ...state, isDown: true }));
  const reload = () => {
    isRemoved.current = false;
    setState((state) => ({ life: state.life + 1, isDown: false }));
  };

  /** Takes down a page that does harm. */
  const remove = () => {
    // The rest of a flood is still coming in.
    if (isRemoved.current) return;
    isRemoved.current = true;
    takeDown();
    onRemoved?.();
  };

  /** The page navigated away from the document. */
  const bringBack = () => {
    if (returns.current.html !== html) returns.current = { html, count: 0 };
    returns.current.count += 1;
    if (returns.current.count > MAX_RETURNS) remove();
    else reload();
  };

  /** Counts a message of the page, and tells whether it may be handled. */
  const acceptMessage = () => {
    if (!mayPost()) remove();
    return !isRemoved.current;
  };

  return { life, isDown, takeDown, remove, reload, bringBack, acceptMessage };
}
