import type { MarkdownIt } from 'markdown-it';
import { markReviews } from './markReviews';
import { sparkRule } from './sparkRule';

const KINDS = ['metrics', 'plan', 'important', 'warning'] as const;

export type RichBlockKind = (typeof KINDS)[number];

/** A fence that is drawn as a block of its own; `label` is what stood after its first word. */
export type RichBlockMeta = { kind: RichBlockKind; label: string };

export function isRichBlockMeta(meta: object | null): meta is RichBlockMeta {
  return meta !== null && 'kind' in meta;
}

/** Adds what answers know beyond markdown: blocks of figures, callouts, sparklines and reviews. */
export function richMarkdownPlugin(parser: MarkdownIt): void {
  parser.inline.ruler.before('emphasis', 'spark', sparkRule);
  parser.core.ruler.push('rich_blocks', ({ tokens }) => {
    for (const token of tokens) {
      const meta = token.type === 'fence' ? richFence(token.info) : null;
      if (meta) Object.assign(token, { type: 'rich_block', meta });
    }
    markReviews(tokens);
  });
}

export function richFence(info: string): RichBlockMeta | null {
  const [first = '', ...label] = info.trim().split(/\s+/);
  const kind = KINDS.find((known) => known === first.toLowerCase());
  return kind ? { kind, label: label.join(' ') } : null;
}
