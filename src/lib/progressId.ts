/** The id of an AI job, made here so that the client knows it before the service has answered. */
export function newProgressId(): string {
  return newTimedId(10);
}

/** An id that no other call on this device gets: the time, then chance. */
export function newTimedId(randomLength: number): string {
  const chance = Math.random()
    .toString(36)
    .slice(2, 2 + randomLength);
  return `${Date.now().toString(36)}-${chance}`;
}
