import { useEffect, useState } from 'react';

/** True for `ms` after each change of `value`. */
export function useJustChanged(value: boolean, ms: number): boolean {
  const [settled, setSettled] = useState(value);
  useEffect(() => {
    if (settled === value) return undefined;
    const timer = setTimeout(setSettled, ms, value);
    return () => clearTimeout(timer);
  }, [settled, value, ms]);
  return settled !== value;
}
