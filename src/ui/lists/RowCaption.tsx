import type { ReactNode } from 'react';
import { AppText } from '../text/AppText';

/** The second line of a row: a text in its usual look, or an element as it is. */
export function RowCaption({ children }: { children?: ReactNode }) {
  return typeof children === 'string' ? <AppText variant="caption">{children}</AppText> : children;
}
