import Parser, { type MarkdownIt, type MarkdownItOptions } from 'markdown-it';
import { leadPlugin } from './leadPlugin';
import { markPlugin } from './markPlugin';
import { richMarkdownPlugin } from './richMarkdownPlugin';
import { safeAddressesPlugin } from './safeAddresses';

export type ParserFlags = { highlight: boolean; rich: boolean; lead: boolean };

/** A parser for text that the AI or other people wrote. */
export function createParser(options: MarkdownItOptions = {}): MarkdownIt {
  const parser = new Parser({ typographer: true, linkify: true, ...options });
  // Only full addresses become links: "итого.за" is a slip of the keyboard, not a site.
  parser.linkify.set({ fuzzyLink: false, fuzzyEmail: false });
  return parser.use(safeAddressesPlugin);
}

const parsers = new Map<string, MarkdownIt>();

/** The cached parser for these flags. */
export function parserFor({ highlight, rich, lead }: ParserFlags): MarkdownIt {
  const key = [highlight, rich, lead].join(':');
  const made = parsers.get(key);
  if (made) return made;

  const parser = createParser();
  if (rich) parser.use(richMarkdownPlugin);
  if (highlight) parser.use(markPlugin);
  if (lead) parser.use(leadPlugin);
  parsers.set(key, parser);
  return parser;
}
