import { useRef, useState } from 'react';

/** How often a page that navigates away is restored; without a limit it could reload for ever. */
const MAX_RETURNS = 3;

/** The key of the mounted web view: each reload gets a new one, and none is mounted in between. */
export function useDocumentLife(html: string) {
  const [{ life, isDown }, setState] = useState({ life: 0, isDown: false });
  const returns = useRef({ html, count: 0 });

  const takeDown = () => setState((state) => ({ ...state, isDown: true }));
  const reload = () => setState((state) => ({ life: state.life + 1, isDown: false }));

  /** The page navigated away from the document. */
  const bringBack = () => {
    if (returns.current.html !== html) returns.current = { html, count: 0 };
    returns.current.count += 1;
    if (returns.current.count > MAX_RETURNS) takeDown();
    else reload();
  };

  return { life, isDown, takeDown, reload, bringBack };
}
