/** A name from outside as a single path segment: no separators, and never "", "." or "..". */
export function pathSegment(name: string): string {
  return /^\.*$/.test(name) ? `_${name}` : name.replace(/[/\\]/g, '_');
}
