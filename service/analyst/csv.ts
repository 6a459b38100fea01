/** Starts with a byte order mark, without which Excel misreads Cyrillic. */
export const toCsv = (table: string[][]) =>
  `\uFEFF${table.map((row) => row.map((cell) => `"${cell.replaceAll('"', '""')}"`).join(',')).join('\r\n')}`;
