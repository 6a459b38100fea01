/** What goes back into the composer after a stop: a draft begun while waiting wins over the stopped text. */
export function draftAfterStop(draft: string, stopped: string): string {
  return draft.trim() ? draft : stopped;
}
