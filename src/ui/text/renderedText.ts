import { isValidElement, type ReactNode } from 'react';

/** The plain text of nested `Text` children, which selection offsets refer to. */
export function renderedText(children: ReactNode): string {
  if (typeof children === 'string' || typeof children === 'number') return String(children);
  if (Array.isArray(children)) return children.map(renderedText).join('');
  if (isValidElement<{ children?: ReactNode }>(children)) {
    return renderedText(children.props.children);
  }
  return '';
}
