import { useEffect, useState } from 'react';

/** Keeps what is no longer shown for `ms` more, so that it can leave with a movement. */
export function useLingering<T>(shown: T | null, ms: number) {
  const [drawn, setDrawn] = useState(shown);
  if (shown !== null && shown !== drawn) setDrawn(shown);
  const leaving = shown === null && drawn !== null;

  useEffect(() => {
    if (!leaving) return undefined;
    const gone = setTimeout(() => setDrawn(null), ms);
    return () => clearTimeout(gone);
  }, [leaving, ms]);

  return { drawn: shown ?? drawn, leaving };
}
