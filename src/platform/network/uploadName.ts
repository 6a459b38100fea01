/** The name under which a file may be written here: what stands after the last separator, never a way out of the folder. */
export function uploadName(given: string): string {
  const name = given.split(/[/\\]/).at(-1)?.trim() ?? '';
  return ['', '.', '..'].includes(name) ? 'file' : name;
}
