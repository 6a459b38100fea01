/** The lines of a change's summary, without their bullets or numbers. */
export function summaryPoints(summary: string | null | undefined): string[] {
  return (summary ?? '')
    .split('\n')
    .map((line) => line.trim().replace(/^(?:[-–—•*]|\d+[.)])(?:\s+|$)/, ''))
    .filter(Boolean);
}
