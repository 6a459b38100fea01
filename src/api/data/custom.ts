/*
 * Lets a user look into a PostgreSQL database or a spreadsheet of their own. The probes send the
 * connection details or the document's address and return the tables or tabs found there. The
 * preview then fetches rows of one table for chosen columns and turns each cell into text. No call
 * relies on an earlier one, so the preview sends the full connection again.
 */
import { isRecord } from '@/lib/isRecord';
import { api } from '../client';
import { path } from '../path';
import {
  flag,
  id,
  listOf,
  listOrEmpty,
  numberOrNull,
  numberOrZero,
  shape,
  text,
  textOrNull,
  type Reader,
} from '../reply';
import { SLOW_OPERATION_MS } from '../transport/timeLimits';

/**
 * Both the probe and the preview carry this whole object, password included, in the request body.
 */
export type PgConnection = {
  config: { host: string; port: number; database: string; ssl_mode: string };
  credentials: { user: string; password: string };
};

export type PgTable = {
  schema: string;
  name: string;
  approx_rows: number | null;
  too_big: boolean;
  large_table: boolean;
  incremental_supported: boolean;
  primary_key: string[] | null;
  columns: { name: string; type: string; primary_key?: boolean }[];
};

const readTable = shape<PgTable>({
  schema: id,
  name: id,
  approx_rows: numberOrNull,
  too_big: flag,
  large_table: flag,
  columns: listOrEmpty(shape<PgTable['columns'][number]>({ name: id })),
});

/** A row as texts in the order of the columns, whether it comes as a list or by column name. */
const readRow =
  (columns: string[]): Reader<string[]> =>
  (row) => {
    // A list is matched to the columns by position, so the first cell gets the first name. A row
    // shorter than the columns leaves the rest undefined, which is shown as a dash.
    const byName = isRecord(row)
      ? row
      : Object.fromEntries(columns.map((name, at) => [name, listOf((cell) => cell)(row)[at]]));
    // For the columns tags and id, the record { id: 7, tags: ['a'] } becomes ["a"] and 7, in that
    // order; other keys are dropped.
    return columns.map((name) => cellText(byName[name]));
  };

/**
 * Only null and undefined become a dash; 0, false and an empty text stay as they are. Objects go
 * through JSON, as String would give [object Object].
 */
function cellText(value: unknown): string {
  if (value === null || value === undefined) return '—';
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

export type SheetsDocument = {
  title: string;
  tabs: { id: string | number; title: string; rows_total: number }[];
};

const readDocument = shape<SheetsDocument>({
  title: text,
  tabs: listOf(shape<SheetsDocument['tabs'][number]>({ title: id, rows_total: numberOrZero })),
});

/** The values that the wizards ask the user to copy into their database or spreadsheet. */
export type CustomSourceMeta = {
  sheets_service_email?: string | null;
  egress_ip?: string | null;
  pg_readonly_sql?: string | null;
};

const readMeta = shape<CustomSourceMeta>({
  sheets_service_email: textOrNull,
  egress_ip: textOrNull,
  pg_readonly_sql: textOrNull,
});

/** The service asks the foreign system, which may take its time. */
const probe = { method: 'POST', reads: true, silenceMs: SLOW_OPERATION_MS };

/** The user's own databases and spreadsheets. */
export const custom = {
  pgProbe: (org: string, body: PgConnection) =>
    api(path`/orgs/${org}/custom/pgext/probe`, { body, ...probe }).then(listOf(readTable)),

  // The columns that are asked for also serve to read the reply, so the cells of each row line up
  // with body.columns.
  pgPreview: (
    org: string,
    body: PgConnection & { schema: string; table: string; columns: string[] },
  ) =>
    api(path`/orgs/${org}/custom/pgext/preview`, { body, ...probe }).then(
      listOf(readRow(body.columns)),
    ),

  sheetsProbe: (org: string, url: string) =>
    api(path`/orgs/${org}/custom/gsheets/document`, { body: { url }, ...probe }).then(readDocument),

  meta: () => api('/catalog/custom-meta').then(readMeta),
};
