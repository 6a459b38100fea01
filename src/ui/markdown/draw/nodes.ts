import type { Token } from 'markdown-it';

/** A node of the parsed tree, from "body" down to "text". */
export type MarkdownNode = {
  /** What it is, such as "paragraph", "heading2", "list_item" or "strong". */
  type: string;
  /** Unique in its tree, and stable while the text grows. */
  key: string;
  /** Its index among its siblings. */
  index: number;
  /** What a text, a code or a fence holds. */
  content: string;
  /** The source markup; for a list item, the character after its number. */
  markup: string;
  attributes: Readonly<Record<string, string | number>>;
  /** Data attached by parser plug-ins. */
  sourceMeta: object | null;
  children: MarkdownNode[];
};

/** Builds the tree from a token stream; each block's inline content goes under a "textgroup". */
export function buildTree(tokens: Token[]): MarkdownNode {
  const body = createNode('body', '0', 0);
  addTokens(body, tokens);
  return body;
}

function addTokens(root: MarkdownNode, tokens: Token[]): void {
  const open = [root];
  for (const token of tokens) {
    const parent = open.at(-1) ?? root;
    // The paragraphs of a list without blank lines are hidden: their text belongs to the items.
    if (token.hidden || isEmpty(token)) continue;
    if (token.nesting < 0) {
      open.pop();
      continue;
    }
    const node = addChild(parent, token);
    if (token.nesting > 0) open.push(node);
    else addTokens(node, token.children ?? []);
  }
}

function isEmpty(token: Token): boolean {
  if (token.type === 'inline') return (token.children ?? []).every(isEmpty);
  return token.type === 'text' && token.content === '';
}

function addChild(parent: MarkdownNode, token: Token): MarkdownNode {
  const index = parent.children.length;
  const node: MarkdownNode = {
    ...createNode(nodeType(token), `${parent.key}.${index}`, index),
    // An inline token's content duplicates its children's.
    content: token.type === 'inline' ? '' : token.content,
    markup: token.markup,
    attributes: Object.fromEntries(token.attrs ?? []),
    sourceMeta: token.meta,
  };
  parent.children.push(node);
  return node;
}

function nodeType({ type, tag }: Token): string {
  if (type === 'inline') return 'textgroup';
  if (type === 'heading_open') return `heading${tag.slice(1)}`;
  return type.replace(/_open$/, '');
}

function createNode(type: string, key: string, index: number): MarkdownNode {
  return {
    type,
    key,
    index,
    content: '',
    markup: '',
    attributes: {},
    sourceMeta: null,
    children: [],
  };
}

/** The plain text of a node. */
export function nodeText(node: MarkdownNode): string {
  if (node.type === 'softbreak' || node.type === 'hardbreak') return ' ';
  if (node.type === 'text' || node.type === 'code_inline') return node.content;
  return node.children.map(nodeText).join('');
}

export function hasMark(node: MarkdownNode): boolean {
  return node.type === 'mark' || node.children.some(hasMark);
}
