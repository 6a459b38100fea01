import type { Token } from 'markdown-it';

/** A piece of a parsed text, from the "body" down to the plain "text". */
export type MarkdownNode = {
  /** What it is, such as "paragraph", "heading2", "list_item" or "strong". */
  type: string;
  /** Unique in its tree, and the same again for the same place in a text that grows. */
  key: string;
  /** Its place among its siblings. */
  index: number;
  /** What a text, a code or a fence holds. */
  content: string;
  /** The signs that made it; of a list item the sign after its number. */
  markup: string;
  attributes: Readonly<Record<string, string | number>>;
  /** What the parser's plug-ins read in it. */
  sourceMeta: object | null;
  children: MarkdownNode[];
};

/** The tree of a token stream; the running text of each block stands under a "textgroup". */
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
    // A block's running text repeats what its pieces hold.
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
