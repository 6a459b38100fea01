const BLOCK_SIZE = 16;

/** Neighbouring rows of one section; `start` counts the rows of the whole list before them. */
export type RowBlock<Row> = { key: string; start: number; rows: Row[] };

/** Cuts the rows of each section into blocks, so that a new page renders and lays out only the last one. */
export function inBlocks<Row, Section extends { key: string; rows: readonly Row[] }>(
  sections: readonly Section[],
): (Section & { blocks: RowBlock<Row>[] })[] {
  let start = 0;
  return sections.map((section) => {
    const rest = [...section.rows];
    const blocks: RowBlock<Row>[] = [];
    // Counted from the last row, so that a new one on top moves none into another block, which would remount it.
    for (let left = Math.ceil(rest.length / BLOCK_SIZE); left > 0; left -= 1) {
      const rows = rest.splice(0, rest.length - (left - 1) * BLOCK_SIZE);
      blocks.push({ key: `${section.key}-${left}`, start, rows });
      start += rows.length;
    }
    return { ...section, blocks };
  });
}
