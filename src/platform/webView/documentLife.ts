import { useRef, useState } from 'react';

/** How often a page that leaves by itself is brought back: one that keeps leaving would load for ever. */
const MAX_RETURNS = 3;

/** Which view shows the document: each life has a new one, and between two lives there is none. */
export function useDocumentLife(html: string) {
  const [{ life, isDown }, setState] = useState({ life: 0, isDown: false });
  const returns = useRef({ html, count: 0 });

  const takeDown = () => setState((state) => ({ ...state, isDown: true }));
  const reload = () => setState((state) => ({ life: state.life + 1, isDown: false }));

  /** Something else was loaded in the document's place. */
  const bringBack = () => {
    if (returns.current.html !== html) returns.current = { html, count: 0 };
    returns.current.count += 1;
    if (returns.current.count > MAX_RETURNS) takeDown();
    else reload();
  };

  return { life, isDown, takeDown, reload, bringBack };
}
