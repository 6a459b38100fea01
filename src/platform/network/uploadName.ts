/** A safe local file name: the last path segment, which can't escape the folder. */
export function uploadName(given: string): string {
  const name = given.split(/[/\\]/).at(-1)?.trim() ?? '';
  return ['', '.', '..'].includes(name) ? 'file' : name;
}
