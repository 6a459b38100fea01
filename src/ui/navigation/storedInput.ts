import { isRecord } from '@/lib/isRecord';
import { createPersisted } from '@/platform/storage/persisted';

/** As JSON, by the name of the form. */
type Texts = Readonly<Partial<Record<string, string>>>;

const NONE: Texts = {};
/** Later nobody remembers it, and it would pass for what the service has. */
const LONGEST_MS = 7 * 86_400_000;

const texts = createPersisted<Texts>('pelmora.forms', {
  lifetime: 'session',
  perTab: true,
  isTyped: true,
  fallback: NONE,
  toStored: (all) => ({ at: Date.now(), all }),
  parse: (stored) => {
    if (!isRecord(stored) || !isRecord(stored.all)) return undefined;
    return Date.now() - Number(stored.at) < LONGEST_MS ? (stored.all as Texts) : undefined;
  },
});

export const loadInput = texts.load;

/** Whether two states of a form hold the same input. */
export const isSameInput = (one: unknown, other: unknown) =>
  Object.is(one, other) || toText(one) === toText(other);

/** Stores what a form holds, for the next start of the client. Undefined removes it. */
export function storeInput(name: string, value: unknown) {
  const text = value === undefined ? undefined : toText(value);
  if (texts.get()[name] === text) return;
  void texts.update((old) => {
    const all = { ...old, [name]: text };
    return Object.values(all).some(Boolean) ? all : NONE;
  });
}

/** What was stored, where it still fits a form that begins with `initial`. */
export function readInput<T>(name: string, initial: T): T {
  const text = texts.get()[name];
  if (text === undefined) return initial;
  const stored: unknown = JSON.parse(text, reviveMap);
  if (typeof stored !== typeof initial) return initial;
  // An update may have added fields.
  return (
    isRecord(initial) && !(initial instanceof Map) ? { ...initial, ...stored! } : stored
  ) as T;
}

const toText = (value: unknown) => JSON.stringify(value, replaceMap);

function replaceMap(_: string, value: unknown) {
  if (value instanceof Map) return { mapEntries: [...value] };
  // The content of a picked file is too large.
  return isRecord(value) && 'base64' in value ? { ...value, base64: undefined } : value;
}

/** A picked file can't be read again after a restart. */
function reviveMap(_: string, value: unknown) {
  if (!isRecord(value)) return value;
  if (Array.isArray(value.mapEntries)) return new Map(value.mapEntries as [unknown, unknown][]);
  return 'uri' in value ? null : value;
}
