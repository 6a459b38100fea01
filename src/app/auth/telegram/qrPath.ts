import { qrMatrix } from '@/platform/display/qrMatrix';

/** The empty border without which cameras don't find a code. */
const QUIET_ZONE = 4;

/** A text as a QR code: the modules of one side, border included, and the path of the dark ones. */
export function qrPath(text: string): { modules: number; path: string } {
  const matrix = qrMatrix(text);
  const side = Math.round(Math.sqrt(matrix.length));
  const rows = Array.from({ length: side }, (_, y) => matrix.slice(y * side, (y + 1) * side));
  return { modules: side + 2 * QUIET_ZONE, path: rows.map(rowPath).join('') };
}

/** One flat rectangle for each run of dark modules. */
export function rowPath(row: readonly boolean[], y: number): string {
  const marks = row.map((dark) => (dark ? '#' : ' ')).join('');
  return Array.from(marks.matchAll(/#+/g), ({ index, 0: { length } }) => {
    return `M${index + QUIET_ZONE} ${y + QUIET_ZONE}h${length}v1h-${length}z`;
  }).join('');
}
