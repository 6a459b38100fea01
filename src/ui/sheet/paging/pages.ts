import type { ReactNode } from 'react';

/** A sheet page, with its start and end offsets in page widths: 0 in place, 1 to the right. */
export type Page = { id: number; key: string; content: ReactNode; from: number; to: number };

type Turn = { key: string; content: ReactNode; direction: string };

/** The pages to render, newest last; earlier ones are animating out with their last content. */
export function turnTo(pages: readonly Page[], { key, content, direction }: Turn): readonly Page[] {
  const current = pages.at(-1);
  if (current?.key === key) {
    return current.content === content ? pages : [...pages.slice(0, -1), { ...current, content }];
  }
  const side = direction === 'forward' ? 1 : -1;
  const leaving = pages.map((page) => (page === current ? { ...page, to: -side } : page));
  return [...leaving, { id: (current?.id ?? 0) + 1, key, content, from: side, to: 0 }];
}
