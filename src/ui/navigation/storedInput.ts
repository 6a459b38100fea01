import { isRecord } from '@/lib/isRecord';
import { createPersisted } from '@/platform/storage/persisted';

/** The input of each form as JSON, by the form's name. */
type Texts = Readonly<Partial<Record<string, { json: string; at: number }>>>;

const NONE: Texts = {};
/** Later nobody remembers it, and it would pass for what the service has. */
const LONGEST_MS = 7 * 86_400_000;

const texts = createPersisted<Texts>('pelmora.forms', {
  lifetime: 'session',
  perTab: true,
  isTyped: true,
  fallback: NONE,
  parse: (stored) =>
    Object.fromEntries(
      Object.entries(stored as Texts).filter(([, one]) => Date.now() - one!.at < LONGEST_MS),
    ),
});

export const loadInput = texts.load;

/** Whether two states of a form hold the same input. */
export const isSameInput = (one: unknown, other: unknown) =>
  Object.is(one, other) || toText(one) === toText(other);

/** Stores what a form holds, for the next start of the client. Undefined removes it. */
export function storeInput(name: string, value: unknown) {
  const json = toText(value);
  if (texts.get()[name]?.json === json) return;
  void texts.update((old) => {
    const all = { ...old, [name]: json === undefined ? undefined : { json, at: Date.now() } };
    return Object.values(all).some(Boolean) ? all : NONE;
  });
}

/** What was stored, where it still fits a form that begins with `initial`. */
export function readInput<T>(name: string, initial: T): T | undefined {
  const input = texts.get()[name];
  if (!input) return undefined;
  const stored: unknown = JSON.parse(input.json, reviveMap);
  if (typeof stored !== typeof initial) return undefined;
  // An update may have added fields.
  return (
    isRecord(initial) && !(initial instanceof Map) ? { ...initial, ...stored! } : stored
  ) as T;
}

/** Undefined for what isn't stored. */
const toText = (value: unknown): string | undefined => JSON.stringify(value, replaceMap);

/** As in the connection string of a database. */
const ADDRESS_WITH_PASSWORD = /:\/\/[^\s/]*:[^\s/]*@/;

function replaceMap(_: string, value: unknown) {
  if (typeof value === 'string' && ADDRESS_WITH_PASSWORD.test(value)) return undefined;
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
