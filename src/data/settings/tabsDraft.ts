import type { SheetTable } from '@/api/data/connections';
import type { SheetsDocument } from '@/api/data/custom';

export const MAX_DESCRIPTION = 500;

export type SheetTabRow = {
  name: string;
  rowsTotal: number | null;
  /** Loaded by the binding, but no longer in the document. */
  missing: boolean;
};

export type TabChoice = { on: boolean; description: string };

/** By tab name. A map, because a tab may be called "constructor". */
export type TabsDraft = ReadonlyMap<string, TabChoice>;

export function buildTabRows(tabs: SheetsDocument['tabs'], current: SheetTable[]): SheetTabRow[] {
  const missing = current.filter(({ name }) => !tabs.some(({ title }) => title === name));
  return [
    ...tabs.map(({ title, rows_total }) => ({
      name: title,
      rowsTotal: rows_total,
      missing: false,
    })),
    ...missing.map(({ name }) => ({ name, rowsTotal: null, missing: true })),
  ];
}

export function draftFromCurrent(current: SheetTable[]): TabsDraft {
  return new Map(
    current.map(({ name, description }) => [name, { on: true, description: description ?? '' }]),
  );
}

export function choiceOf(draft: TabsDraft, name: string): TabChoice {
  return draft.get(name) ?? { on: false, description: '' };
}

/** The loaded tabs with the user's edits on top: the others follow what colleagues change. */
export function editedTabs(current: SheetTable[], edits: TabsDraft): TabsDraft {
  return new Map([...draftFromCurrent(current), ...edits]);
}

export function diffTabs(rows: SheetTabRow[], current: SheetTable[], draft: TabsDraft) {
  const isOn = ({ name }: { name: string }) => choiceOf(draft, name).on;
  const describe = (name: string) => choiceOf(draft, name).description.trim();
  const kept = current.filter(isOn);
  const added = rows.filter((row) => isOn(row) && !current.some(({ name }) => name === row.name));
  const removes = kept.length < current.length;
  const redescribes = kept.some(
    ({ name, description }) => describe(name) !== (description ?? '').trim(),
  );
  const tables: SheetTable[] = [
    // Without a `header_row` the service keeps the one it has.
    ...kept.map(({ name }) => ({ name, description: describe(name) })),
    ...added.map(({ name }) => ({ name, header_row: 1, description: describe(name) })),
  ];
  return {
    tables,
    removes,
    dirty: added.length > 0 || removes || redescribes,
    valid: tables.length > 0 && tables.every(({ description }) => description),
  };
}
