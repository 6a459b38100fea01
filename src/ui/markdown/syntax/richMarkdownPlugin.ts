import type { MarkdownIt } from 'markdown-it';
import { markReviews } from './markReviews';
import { sparkRule } from './sparkRule';

const KINDS = ['metrics', 'plan', 'important', 'warning'] as const;

export type RichBlockKind = (typeof KINDS)[number];

/** A fence rendered as a rich block; `label` is the rest of its info string. */
export type RichBlockMeta = { kind: RichBlockKind; label: string };

export function isRichBlockMeta(meta: object | null): meta is RichBlockMeta {
  return meta !== null && 'kind' in meta;
}

/** Adds the answer extensions: metric blocks, callouts, sparklines and reviews. */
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
