import { useEffect, useState } from 'react';
import { reducedTransparency } from '@/platform/accessibility/reducedTransparency';

export type GlassMode = 'blur' | 'opaque';

/** Opaque until the system has said that transparency is welcome, and for as long as it isn't. */
export function useGlassMode(): GlassMode {
  const [reduced, setReduced] = useState(true);

  useEffect(() => {
    // A change is newer than the answer to the query, whichever arrives first.
    let answerIsStale = false;
    const unsubscribe = reducedTransparency.subscribe((value) => {
      answerIsStale = true;
      setReduced(value);
    });
    reducedTransparency.read().then(
      (value) => !answerIsStale && setReduced(value),
      () => {},
    );
    return unsubscribe;
  }, []);

  return reduced ? 'opaque' : 'blur';
}
