import { useState } from 'react';

/**
 * A key that starts a form afresh each time it is shown, or shown for another subject. It holds still while the
 * sheet animates out.
 */
export function useOpeningKey(visible: boolean, subject: string): number {
  const [opening, setOpening] = useState({ key: 0, visible, subject });
  if (visible ? opening.visible && opening.subject === subject : !opening.visible)
    return opening.key;
  const key = opening.key + Number(visible);
  setOpening({ key, visible, subject });
  return key;
}
