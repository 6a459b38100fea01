/*
 * Turns the problem that a source reports into dictionary keys and into finished, translated text.
 * The code of a problem is tried first, then its kind, and a generic error comes last, so an
 * unfamiliar or absent problem still gets a message. Permission problems can take another path:
 * their missing rights are checked entry by entry and listed in the message. Nothing here keeps
 * state, and the functions that translate get the translator from their caller.
 */
import type { SourceProblem } from '@/api/data/connection';
import type { TextKey } from '@/i18n/dictionary';
import type { Translate } from '@/i18n/translate';

export type MissingRight = { code: string; name?: string | null };

type MaybeProblem = SourceProblem | null | undefined;

/**
 * The keys are typed as unknown so that an absent or unfamiliar code can be looked up without a
 * cast. It simply finds nothing.
 */
const PROBLEM_KEYS: ReadonlyMap<unknown, TextKey> = new Map([
  ['IIKO_CLOUD_ORG_NOT_FOUND', 'mng.prob.orgNotFound'],
  ['IIKO_SERVER_REJECTED', 'mng.prob.serverRejected'],
  ['IIKO_SERVER_NOT_FOUND', 'mng.prob.serverNotFound'],
  ['FITBASE_CLUB_REJECTED', 'mng.prob.clubRejected'],
  ['MACDENT_CLINIC_MISMATCH', 'mng.prob.clinicMismatch'],
  ['GSHEETS_NO_ACCESS', 'mng.prob.sheetsNoAccess'],
  ['GSHEETS_SHEET_MISSING', 'mng.prob.sheetMissing'],
  ['GSHEETS_COLUMN_MISSING', 'mng.prob.sheetColumnMissing'],
  ['PGEXT_COLUMN_NOT_FOUND', 'mng.prob.columnMissing'],
  ['GSHEETS_HEADER_MISSING', 'mng.prob.headerMissing'],
  ['PGEXT_HOST_NOT_FOUND', 'mng.prob.hostNotFound'],
  ['PGEXT_DB_NOT_FOUND', 'mng.prob.dbNotFound'],
  ['PGEXT_TABLE_NOT_FOUND', 'mng.prob.tableMissing'],
  ['PGEXT_SCHEMA_BREAKING', 'mng.prob.schemaBreaking'],
  ['PGEXT_EMPTY_SUSPICIOUS', 'mng.prob.emptyData'],
  ['REVIEWS_2GIS_CONFIG_INVALID', 'mng.prob.reviewsLink'],
  ['REVIEWS_2GIS_REJECTED', 'mng.prob.reviewsLink'],
  ['REVIEWS_YANDEX_CONFIG_INVALID', 'mng.prob.reviewsLink'],
  ['WEATHER_COORDS_MISSING', 'mng.prob.weatherCity'],
]);

export function problemStatusKey(problem: MaybeProblem): TextKey {
  if (problem?.kind === 'permission') return 'mng.src.statusPermission';
  return problem?.kind === 'config' ? 'mng.src.statusConfig' : 'mng.src.statusError';
}

export function problemMessageKey(problem: MaybeProblem): TextKey {
  const own = PROBLEM_KEYS.get(problem?.code);
  // A known code wins over the kind: REVIEWS_YANDEX_CONFIG_INVALID with the kind config gives
  // mng.prob.reviewsLink, not mng.prob.config.
  if (own) return own;
  if (problem?.kind === 'permission') return 'mng.prob.permission';
  return problem?.kind === 'config' ? 'mng.prob.config' : 'mng.src.errExplain';
}

/** What is wrong with a source and what to do about it. */
export function problemText(problem: MaybeProblem, name: string, t: Translate): string {
  const rights = namedRights(problem);
  // A permission problem without a usable right falls back to the message for its code or kind. An
  // empty rights_console is replaced by the name of the source.
  const text =
    rights.length === 0
      ? t(problemMessageKey(problem), { name })
      : t(rights.length === 1 ? 'mng.prob.rightOne' : 'mng.prob.rightMany', {
          name,
          rights: rightsBullets(rights),
          console: problem?.rights_console || name,
        });
  return problem?.login ? `${loginLine(problem.login, t)}\n\n${text}` : text;
}

export function namedRights(problem: MaybeProblem): MissingRight[] {
  return problem?.kind === 'permission' ? validRights(problem.missing_rights) : [];
}

/**
 * Accepts any value. A non-array gives an empty list, an entry without a string code is dropped,
 * and a name that is not a string becomes null: of [{ code: 'R', name: {} }, { code: 7 }] only {
 * code: 'R', name: null } remains.
 */
export function validRights(rights: unknown): MissingRight[] {
  if (!Array.isArray(rights)) return [];
  return rights
    .filter((right) => typeof right?.code === 'string')
    .map(({ code, name }) => ({ code, name: typeof name === 'string' ? name : null }));
}

export function rightLabel({ code, name }: MissingRight): string {
  return name ? `${name} (${code})` : code;
}

export function rightsLine(rights: MissingRight[]): string {
  return rights.map(rightLabel).join(', ');
}

export function rightsBullets(rights: MissingRight[]): string {
  return rights.map((right) => `• ${rightLabel(right)}`).join('\n');
}

export function loginLine(login: string, t: Translate): string {
  return t('mng.prob.login', { login });
}

/**
 * The keys of this object define SourceReason, so a new reason is added here and the type follows.
 */
const REASON_KEYS = {
  auth: 'mng.data.reasonAuth',
  permission: 'mng.src.statusPermission',
  config: 'mng.src.statusConfig',
  stale: 'mng.data.reasonStale',
} as const;

/** Why a source is listed in a health digest. */
export type SourceReason = keyof typeof REASON_KEYS;

export function asSourceReason(value: unknown): SourceReason | null {
  // Object.hasOwn ignores inherited names such as 'toString', which the in operator would let
  // through, so the cast holds for each value that passes.
  return typeof value === 'string' && Object.hasOwn(REASON_KEYS, value)
    ? (value as SourceReason)
    : null;
}

export function reasonChipKey(reason: SourceReason): TextKey {
  return REASON_KEYS[reason];
}
