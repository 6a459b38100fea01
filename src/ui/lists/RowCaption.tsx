import type { ReactNode } from 'react';
import { AppText } from '../text/AppText';

/** A row's second line: a string gets the caption style, an element renders as is. */
export function RowCaption({ children }: { children?: ReactNode }) {
  return typeof children === 'string' ? <AppText variant="caption">{children}</AppText> : children;
}
