import { isRecord } from '@/lib/isRecord';
import { ApiError } from './errors';

/**
 * Turns a piece of a reply into the type that the client relies on, or throws "BAD_RESPONSE", which screens show
 * like any other failed load: `api(path).then(listOf(shape<Row>({ id, name: text })))`.
 */
export type Reader<T> = (value: unknown) => T;

function unreadable(expected: string): never {
  throw new ApiError('BAD_RESPONSE', `The reply has no ${expected} where one is required.`);
}

export const string: Reader<string> = (value) =>
  typeof value === 'string' ? value : unreadable('string');

export const number: Reader<number> = (value) =>
  typeof value === 'number' && Number.isFinite(value) ? value : unreadable('number');

export const boolean: Reader<boolean> = (value) =>
  typeof value === 'boolean' ? value : unreadable('boolean');

/** A string without which its record is of no use. */
export const id: Reader<string> = (value) => string(value) || unreadable('id');

export function oneOf<const T>(allowed: readonly T[]): Reader<T> {
  return (value) => (allowed.includes(value as T) ? (value as T) : unreadable('known value'));
}

/** The state of something that the service works on. A word that this build doesn't know yet means that it goes on. */
export function progressOf<const T extends string>(
  states: readonly T[],
  goesOn: NoInfer<T>,
): Reader<T> {
  return orElse(oneOf(states), goesOn);
}

/** Makes a field forgiving: one that is absent or wrong becomes `fallback` instead of failing its record. */
export function orElse<T, const F>(read: Reader<T>, fallback: F): Reader<T | F> {
  return (value) => {
    // Absent fields are common, and a thrown error is slow.
    if (value == null) return fallback;
    try {
      return read(value);
    } catch {
      return fallback;
    }
  };
}

export const orNull = <T>(read: Reader<T>): Reader<T | null> => orElse(read, null);

export const text: Reader<string> = orElse(string, '');
export const textOrNull = orNull(string);
export const flag: Reader<boolean> = orElse(boolean, false);
export const numberOrZero: Reader<number> = orElse(number, 0);
export const numberOrNull = orNull(number);

/** An object. The listed fields are read; the others pass unchecked. */
export function shape<T extends object>(fields: {
  [Name in keyof T]?: Reader<T[Name]>;
}): Reader<T> {
  const readers = Object.entries(fields) as [string, Reader<unknown>][];
  return (value) => {
    if (!isRecord(value)) return unreadable('object');
    const checked = readers.map(([name, read]) => [name, read(value[name])]);
    return { ...value, ...Object.fromEntries(checked) } as T;
  };
}

/**
 * A list without its unreadable items. If none is readable it fails: "you have nothing" would be untrue. Some services
 * write an empty list as null.
 */
export function listOf<T>(read: Reader<T>): Reader<T[]> {
  return (value) => {
    if (value === null) return [];
    if (!Array.isArray(value)) return unreadable('list');
    const items = value.flatMap((item: unknown) => {
      try {
        return [read(item)];
      } catch {
        return [];
      }
    });
    return items.length === 0 && value.length > 0 ? unreadable('readable item') : items;
  };
}

/** A list inside a record that is still of use without it. */
export function listOrEmpty<T>(read: Reader<T>): Reader<T[]> {
  const readList = orNull(listOf(read));
  return (value) => readList(value) ?? [];
}

export const strings = listOrEmpty(string);
