let last = 0;

/** A number that this page has not used yet. */
export function nextNumber(): number {
  return (last += 1);
}
