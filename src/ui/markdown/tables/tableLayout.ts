import type { TextStyle } from 'react-native';
import { NBSP } from '@/i18n/numbers';
import { nodeText, type MarkdownNode } from '../draw/nodes';
import { oncePerNode } from '../draw/oncePerNode';
import { attributeStyle } from '../draw/styleParts';
import { isChangeCell, isNumericCell } from '../reading/cells';
import { unbrokenFigures } from '../reading/figures';
import { parseSpark } from '../reading/spark';
import { textWidth } from './textWidth';

/** From this many columns a table scrolls sideways on any phone. */
export const SCROLL_FROM_COLUMNS = 5;
/** The font sizes that `markdownStyles` gives to cells. */
const TEXT_SIZE = 13.5;
const HEADING_SIZE = 12.5;
/** Longer words break: a phone should show more than one column. */
const MOST_WIDTH = 200;
/** As wide as the line of a sparkline. */
const SPARKLINE = NBSP.repeat(15);
/** Up to this width a column of words keeps its width as figures do. */
const NARROW = 52;

export type ColumnSize = { flexBasis: number; flexGrow: number; flexShrink: number };

export type TableLayout = {
  columns: number;
  align: TextStyle['textAlign'][];
  sizes: ColumnSize[];
  scroll: boolean;
};

/** Widths are in px, at the text's usual size. */
type Column = {
  isNumeric: boolean;
  align: TextStyle['textAlign'];
  /** Of its longest text. */
  width: number;
  /** Of its longest word or whole figure. */
  wordWidth: number;
};

/** Column widths and alignment, derived from the cells. */
export const tableLayout = oncePerNode((table: MarkdownNode): TableLayout => {
  const [header, ...otherHeads] = rowsOf(table, 'thead');
  const body = [...otherHeads, ...rowsOf(table, 'tbody')];
  const count = [header ?? [], ...body].reduce((most, { length }) => Math.max(most, length), 0);
  const columns = Array.from({ length: count }, (_, index) =>
    readColumn(
      header?.[index],
      body.map((row) => row[index]),
      index === 0,
    ),
  );

  const scroll = count >= SCROLL_FROM_COLUMNS;
  const sizes = scroll ? columns.map(({ width }) => columnSize(width, 1)) : fittingSizes(columns);
  return {
    columns: count,
    align: columns.map((column) => column.align),
    sizes,
    scroll,
  };
});

/** The plain text of a cell; empty where a row ends before the others. */
export function cellText(cell: MarkdownNode | undefined): string {
  return cell ? nodeText(cell).trim() : '';
}

function rowsOf(table: MarkdownNode, section: string): MarkdownNode[][] {
  return table.children
    .filter(({ type }) => type === section)
    .flatMap(({ children }) => children.map((row) => row.children));
}

type Cell = MarkdownNode | undefined;

function readColumn(header: Cell, cells: Cell[], isFirst: boolean): Column {
  const filled = cells.map(cellText).filter((text) => text !== '');
  const isNumeric = filled.length > 0 && filled.every(isFigure);
  const heading = cellText(header);
  const headingWord = widest(heading.split(/\s+/), HEADING_SIZE);
  const texts = cells.map((cell) => (cell ? measuredText(cell) : ''));
  return {
    isNumeric,
    align:
      attributeStyle(header?.attributes.style).textAlign ??
      (isNumeric && !isFirst ? 'right' : 'left'),
    // A heading may take two lines, but not break within a word.
    width: Math.max(widest(texts), 0.7 * textWidth(heading, HEADING_SIZE), headingWord),
    wordWidth: Math.max(widest(texts.flatMap(unbrokenParts)), headingWord),
  };
}

function isFigure(text: string): boolean {
  return isNumericCell(text) || isChangeCell(text);
}

function unbrokenParts(text: string): string[] {
  // Lines end after hyphens too: "Усть-Каменогорск" must not push the last column out of sight.
  return isFigure(text) ? [text] : unbrokenFigures(text).split(/ |(?<=\p{L}-)(?=\p{L})/u);
}

/** A text as wide as what a node shows. The letters of code are as wide as digits. */
function measuredText(node: MarkdownNode): string {
  if (node.type === 'spark') return SPARKLINE + parseSpark(node.content).value;
  if (node.type === 'code_inline') {
    const { content } = node;
    return isFigure(content) ? '0'.repeat(content.length) : content.replace(/\S/g, 'n');
  }
  return node.children.map(measuredText).join('') || nodeText(node);
}

/** Sizes by which figures get just what they need, and words the rest. */
function fittingSizes(columns: Column[]): ColumnSize[] {
  const sizes = columns.map(({ isNumeric, width, wordWidth }) =>
    isNumeric || width <= NARROW
      ? columnSize(width)
      : columnSize(wordWidth, Math.min(MOST_WIDTH, width)),
  );
  if (sizes.some((size) => size.flexGrow > 0)) return sizes;
  // Without words the widest figures take the rest, or the table would end before the answer does.
  const most = columns.reduce((widest, { width }) => Math.max(widest, width), 0);
  const growing = columns.findIndex(({ width }) => width === most);
  return sizes.map((size, index) => (index === growing ? { ...size, flexGrow: 1 } : size));
}

function columnSize(contentWidth: number, flexGrow = 0): ColumnSize {
  const flexBasis = Math.min(MOST_WIDTH, Math.max(56, Math.round(contentWidth + 18)));
  return { flexBasis, flexGrow, flexShrink: 0 };
}

function widest(texts: string[], fontSize = TEXT_SIZE): number {
  return texts.reduce((most, text) => Math.max(most, textWidth(text, fontSize)), 0);
}
