import type { MarkdownIt } from 'markdown-it';
import { fonts } from '../../tokens/fonts';

const LEAD_STYLE = `font-family: ${fonts.body}; font-size: 16.5px; line-height: 24px`;

/** Gives the first paragraph a larger type, unless something else comes before it. */
export function leadPlugin(parser: MarkdownIt): void {
  parser.core.ruler.push('lead', ({ tokens }) => {
    const [first] = tokens;
    if (first?.type === 'paragraph_open') first.attrSet('style', LEAD_STYLE);
  });
}
