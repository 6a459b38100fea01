import { TABLES } from './bundled/tables';
import type { Entry } from './table';

type KeyOf<Table> = Table extends unknown ? keyof Table : never;

export type TextKey = KeyOf<(typeof TABLES)[keyof typeof TABLES]>;

/**
 * Every text in every language, for development and tests; a release loads one language (`messages`).
 * There is no list to keep: scripts/generate/languages.ts finds each file under `tables`.
 */
export const DICT: Readonly<Record<TextKey, Entry>> = Object.assign({}, ...Object.values(TABLES));
