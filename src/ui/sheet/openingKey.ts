import { useState } from 'react';

/** Changes each time a sheet opens. As a `key` it resets state that has to live above the `Sheet`. */
export function useOpeningKey(visible: boolean): number {
  const [seen, setSeen] = useState({ visible, key: 0 });
  if (seen.visible === visible) return seen.key;
  const key = visible ? seen.key + 1 : seen.key;
  setSeen({ visible, key });
  return key;
}
