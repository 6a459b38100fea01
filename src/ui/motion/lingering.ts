import { useEffect, useState } from 'react';

/** Keeps the last non-null value for `ms`, for an exit animation. */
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
