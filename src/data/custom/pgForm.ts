import type { PgConnection, PgTable } from '@/api/data/custom';

/** PostgreSQL's own names for them. */
export const SSL_MODES = ['require', 'verify-full', 'prefer', 'disable'] as const;

export type PgForm = {
  host: string;
  port: string;
  database: string;
  user: string;
  password: string;
  sslMode: (typeof SSL_MODES)[number];
};

export const EMPTY_PG_FORM: PgForm = {
  host: '',
  port: '5432',
  database: '',
  user: '',
  password: '',
  sslMode: 'require',
};

export function parsePort(typed: string): number | null {
  const port = /^\d+$/.test(typed.trim()) ? Number(typed) : 0;
  return port >= 1 && port <= 65_535 ? port : null;
}

/** Null while the form is incomplete. The password goes as typed: spaces may be part of it. */
export function pgConnection(form: PgForm): PgConnection | null {
  const [host, database, user] = [form.host.trim(), form.database.trim(), form.user.trim()];
  const port = parsePort(form.port);
  if (!host || !port || !database || !user || !form.password) return null;
  return {
    config: { host, port, database, ssl_mode: form.sslMode },
    credentials: { user, password: form.password },
  };
}

/** Both names may contain dots, so joining them with one would confuse tables. */
export const tableKey = ({ schema, name }: PgTable) => JSON.stringify([schema, name]);

/** Ticks may be left from an earlier probe; only those of loadable tables in this one count. */
export function tickedTables(found: PgTable[], ticked: readonly string[]) {
  return found
    .filter((table) => !table.too_big && ticked.includes(tableKey(table)))
    .map(({ schema, name }) => ({ schema, name }));
}
