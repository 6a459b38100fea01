import { useState } from 'react';

/**
 * Changes each time a sheet opens, or shows another `subject` while open; it holds still while the sheet animates
 * out. As a `key` it resets state that has to live above the `Sheet`.
 */
export function useOpeningKey(visible: boolean, subject = ''): number {
  const [seen, setSeen] = useState({ visible, subject, key: 0 });
  if (seen.visible === visible && (!visible || seen.subject === subject)) return seen.key;
  const key = visible ? seen.key + 1 : seen.key;
  setSeen({ visible, subject, key });
  return key;
}
