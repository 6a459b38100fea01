import type { TextStyle } from 'react-native';
import { nodeText, type MarkdownNode } from '../draw/nodes';
import { oncePerNode } from '../draw/oncePerNode';
import { attributeStyle } from '../draw/styleParts';
import { isChangeCell, isNumericCell } from '../reading/cells';

/** From this many columns a table scrolls sideways on any phone. */
export const SCROLL_FROM_COLUMNS = 5;
/** Up to this many letters a column of words keeps its width as figures do. */
const NARROW = 6;

export type ColumnSize = { flexBasis: number; flexGrow: number; flexShrink: number };

export type TableLayout = {
  columns: number;
  align: TextStyle['textAlign'][];
  sizes: ColumnSize[];
  scroll: boolean;
  /** In anything narrower, names would break into letters. */
  minWidth: number;
};

type Column = {
  isNumeric: boolean;
  align: TextStyle['textAlign'];
  /** Of its longest text, in characters. */
  length: number;
  wordLength: number;
};

/** Column widths and alignment, derived from the cells. */
export const tableLayout = oncePerNode((table: MarkdownNode): TableLayout => {
  const [header, ...otherHeads] = rowsOf(table, 'thead');
  const body = [...otherHeads, ...rowsOf(table, 'tbody')];
  const count = longest([header ?? [], ...body]);
  const columns = Array.from({ length: count }, (_, index) =>
    readColumn(
      cellText(header?.[index]),
      body.map((row) => cellText(row[index])),
      attributeStyle(header?.[index]?.attributes.style).textAlign,
    ),
  );

  const scroll = count >= SCROLL_FROM_COLUMNS;
  const sizes = scroll
    ? columns.map(({ length }) => ({ ...fixedSize(length, 200), flexGrow: 1 }))
    : fittingSizes(columns);
  return {
    columns: count,
    align: columns.map((column) => column.align),
    sizes,
    scroll,
    minWidth: columns.reduce(
      (sum, column, index) => sum + (sizes[index]?.flexBasis || widthOf(column.wordLength, 88)),
      0,
    ),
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

function readColumn(header: string, texts: string[], align: TextStyle['textAlign']): Column {
  const filled = texts.filter((text) => text !== '');
  const isNumeric =
    filled.length > 0 && filled.every((text) => isNumericCell(text) || isChangeCell(text));
  const headerWord = longest(header.split(/\s+/));
  return {
    isNumeric,
    align: align ?? (isNumeric ? 'right' : 'left'),
    // A heading may take two lines, but not break within a word.
    length: Math.max(longest(texts), Math.ceil(0.7 * header.length), headerWord, 1),
    wordLength: Math.max(longest(texts.flatMap((text) => text.split(/\s+/))), headerWord),
  };
}

/** Sizes by which figures get just what they need, and words the rest. */
function fittingSizes(columns: Column[]): ColumnSize[] {
  const sizes = columns.map(({ isNumeric, length }) =>
    isNumeric || length <= NARROW ? fixedSize(length, 128) : flexibleSize(length),
  );
  if (sizes.some((size) => size.flexGrow > 0)) return sizes;
  // Without words the widest figures take the rest, or the table would end before the answer does.
  const most = columns.reduce((widest, { length }) => Math.max(widest, length), 0);
  const growing = columns.findIndex(({ length }) => length === most);
  return sizes.map((size, index) => (index === growing ? flexibleSize(most) : size));
}

function fixedSize(length: number, mostWidth: number): ColumnSize {
  return { flexBasis: widthOf(length, mostWidth), flexGrow: 0, flexShrink: 0 };
}

function flexibleSize(length: number): ColumnSize {
  return { flexBasis: 0, flexGrow: Math.min(24, Math.max(4, length)), flexShrink: 1 };
}

function widthOf(length: number, mostWidth: number): number {
  return Math.min(mostWidth, Math.max(56, Math.round(8 * length + 18)));
}

function longest(lists: ArrayLike<unknown>[]): number {
  return lists.reduce((most, { length }) => Math.max(most, length), 0);
}
