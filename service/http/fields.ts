/*
 * Wraps an untyped request body so that handlers read each field by name and expected type.
 * Readers throw a 422 naming the field, so handlers need no checks of their own for types. Several
 * build on one another: filled, optional and oneOf go through text, and texts through list.
 */
import { badRequest } from './failure.ts';

/** Typed access to a request body; a missing or mistyped field fails validation. */
export class Fields {
  private readonly values: Record<string, unknown>;

  constructor(body: unknown) {
    // A body that is not an object counts as empty, so required fields are then reported one by
    // one as they are read.
    this.values = isRecord(body) ? body : {};
  }

  has(name: string): boolean {
    // Null counts as absent, but an empty string, 0 and false count as present.
    return this.values[name] != null;
  }

  text(name: string): string {
    const value = this.values[name];
    if (typeof value !== 'string') throw badRequest(name);
    return value;
  }

  /** A non-blank string, trimmed. */
  filled(name: string): string {
    const value = this.text(name).trim();
    if (!value) throw badRequest(name);
    return value;
  }

  /** A string that may be absent or null. */
  optional(name: string): string | null {
    return this.has(name) ? this.text(name) : null;
  }

  flag(name: string): boolean {
    const value = this.values[name];
    if (typeof value !== 'boolean') throw badRequest(name);
    return value;
  }

  number(name: string): number {
    const value = this.values[name];
    // JSON such as 1e999 parses to Infinity, which is a number by type, hence the second test.
    if (typeof value !== 'number' || !Number.isFinite(value)) throw badRequest(name);
    return value;
  }

  list(name: string): unknown[] {
    const value = this.values[name];
    if (!Array.isArray(value)) throw badRequest(name);
    return value;
  }

  record(name: string): Fields {
    // Does not throw for a missing or mistyped object: the nested Fields is empty, and its own
    // readers fail instead.
    return new Fields(this.values[name]);
  }

  /** An object that the service stores without looking into it. */
  opaque(name: string): Record<string, unknown> {
    const value = this.values[name];
    if (!isRecord(value)) throw badRequest(name);
    return value;
  }

  texts(name: string): string[] {
    return this.list(name).map((value) => {
      if (typeof value !== 'string') throw badRequest(name);
      return value;
    });
  }

  oneOf<const Choice extends string>(name: string, choices: readonly Choice[]): Choice {
    const value = this.text(name);
    // Returns the entry from choices, which has the narrow type that the plain string lacks.
    const choice = choices.find((known) => known === value);
    if (choice === undefined) throw badRequest(name);
    return choice;
  }
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  // typeof also says "object" for null and arrays, so both are excluded by hand.
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
