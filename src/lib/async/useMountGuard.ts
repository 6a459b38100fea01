import { useEffect, useRef } from 'react';

/** Tells, after an `await`, whether the component is still mounted. */
export function useMountGuard(): () => boolean {
  const mounted = useRef(true);
  useEffect(() => {
    mounted.current = true;
    return () => {
      mounted.current = false;
    };
  }, []);
  return () => mounted.current;
}
