/** The service's clock, which a test can fake. */
export type Clock = ReturnType<typeof createClock>;

export function createClock(now: () => Date = () => new Date()) {
  const ms = () => now().getTime();
  return {
    ms,
    iso: () => now().toISOString(),
    later: ({ minutes }: { minutes: number }) => ms() + minutes * 60_000,
    /** The time that many hours ago, as records hold it. */
    ago: ({ hours }: { hours: number }) => new Date(ms() - hours * 3_600_000).toISOString(),
  };
}
