/** Rejects invalid widget input. The message is for the widget's author, so it is always Russian. */
export function check(holds: boolean, message: string): asserts holds {
  if (!holds) throw new Error(`widget-kit: ${message}`);
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null;
}

/** A text of at most `max` characters. */
export function isText(value: unknown, max = Infinity): value is string {
  return typeof value === 'string' && value.length <= max;
}
