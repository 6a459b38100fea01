/** The id of an AI job, generated here so that the client knows it before the service responds. */
export function newProgressId(): string {
  return newTimedId(10);
}

/** An id unique on this device: a timestamp plus a random suffix. */
export function newTimedId(randomLength: number): string {
  const chance = Math.random()
    .toString(36)
    .slice(2, 2 + randomLength);
  return `${Date.now().toString(36)}-${chance}`;
}
