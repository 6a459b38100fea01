import { id, listOf, shape, string } from '@/api/reply';

/** Noted before a create request goes out, so that its record can be found if the reply is lost. */
export type Attempt = {
  /** The ids that existed before the first try. */
  before: string[];
  /** The name of every try: the user may change it in between. */
  names: string[];
};

type Named = { id: string; name: string };

export const readAttempt = shape<Attempt>({ before: listOf(id), names: listOf(string) });

export function nextAttempt(earlier: Attempt | null, existing: Named[], name: string): Attempt {
  return {
    before: earlier?.before ?? existing.map((record) => record.id),
    names: [...new Set([...(earlier?.names ?? []), name.trim()])],
  };
}

/** Matches by name too: a colleague's point, or an organisation joined meanwhile, is also new. */
export function createdBy<T extends Named>(attempt: Attempt | null, records: T[]): T | undefined {
  if (!attempt) return undefined;
  return records.find(
    (record) => !attempt.before.includes(record.id) && attempt.names.includes(record.name),
  );
}
