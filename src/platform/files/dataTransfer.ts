/** The files of a paste. None for cells from a spreadsheet, which come with a picture of themselves. */
export function clipboardFiles(clipboard: DataTransfer | null): File[] {
  if (!clipboard) return [];
  const isRange =
    /<table[\s>]/i.test(clipboard.getData('text/html')) ||
    clipboard.getData('text/plain').includes('\t');
  if (isRange) return [];
  if (clipboard.files.length > 0) return [...clipboard.files];
  return [...clipboard.items].flatMap((item) => (item.kind === 'file' && item.getAsFile()) || []);
}

export function dragHasFiles(types: readonly string[] = []): boolean {
  return types.includes('Files');
}
