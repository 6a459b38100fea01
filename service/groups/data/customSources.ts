/*
 * Stands in for the spreadsheets and databases that users connect, with one fixed document and a
 * fixed list of tables; no outside connection is made. The wizard routes ask for master_user
 * membership before they open a source. On connecting, customSettings opens the source again
 * through the same openDocument and openDatabase, so what the wizard refuses can't be connected
 * either. Refusals depend only on the sent text.
 */
import type { CustomSourceMeta, PgTable, SheetsDocument } from '../../../src/api/data/custom.ts';
import { badRequest, Failure } from '../../http/failure.ts';
import { Fields } from '../../http/fields.ts';
import { route } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { membershipOf } from '../../world/access.ts';
import type { Binding } from './binding.ts';
import type { System } from './systems.ts';

const META = {
  sheets_service_email: 'reader@sheets.pelmora.example',
  egress_ip: '203.0.113.24',
  pg_readonly_sql:
    "CREATE ROLE pelmora LOGIN PASSWORD '<choose one>';\nGRANT USAGE ON SCHEMA public TO pelmora;\nGRANT SELECT ON ALL TABLES IN SCHEMA public TO pelmora;",
} satisfies CustomSourceMeta;

const DOCUMENT: SheetsDocument = {
  title: 'Plan and budget',
  tabs: [
    { id: 0, title: 'Plan', rows_total: 72 },
    { id: 1, title: 'Budget', rows_total: 216 },
    { id: 2, title: 'Suppliers', rows_total: 41 },
  ],
};

/**
 * Runs while the module loads, which works because table is a function declaration and is hoisted.
 * The sizes cover the flags: orders is large, events is both large and too big, the other two are
 * neither.
 */
const TABLES = [
  table('public', 'orders', 2_480_000),
  table('public', 'customers', 18_400),
  table('stock', 'items', 960),
  table('audit', 'events', 310_000_000),
];

/** Plays the user's own spreadsheets and databases. */
export const customSources: Group = ({ world }) => [
  route('GET /catalog/custom-meta', () => META),

  route('POST /orgs/:org/custom/gsheets/document', (call) => {
    membershipOf(world, call, 'master_user');
    return openDocument(call.body.filled('url'));
  }),

  route('POST /orgs/:org/custom/pgext/probe', (call) => {
    membershipOf(world, call, 'master_user');
    return openDatabase(call.body);
  }),

  route('POST /orgs/:org/custom/pgext/preview', (call) => {
    membershipOf(world, call, 'master_user');
    const { body } = call;
    const named = (one: PgTable) =>
      one.schema === body.filled('schema') && one.name === body.filled('table');
    // The database is opened first, so a bad host or password is reported before an unknown table.
    // Schema and name must both match.
    if (!openDatabase(body).some(named)) throw refuse('PGEXT_TABLE_NOT_FOUND');
    const columns = body.texts('columns');
    // Values depend on the column name alone: for id and total, the second row is id 2 and total
    // "2026-12-02 09:30".
    return [1, 2, 3].map((row) =>
      Object.fromEntries(
        columns.map((name) => [name, name === 'id' ? row : `2026-12-0${row} 09:30`]),
      ),
    );
  }),
];

/** What a new binding keeps of a wizard's request; nothing for the other systems. */
export function customSettings({ custom }: System, body: Fields): Partial<Binding> {
  if (custom !== 'gsheets' && custom !== 'pg') return {};
  const config = body.record('config');
  const sent = config.list('tables').map((one) => new Fields(one));
  // An empty selection is refused before the source is opened.
  if (sent.length === 0) throw badRequest('tables');
  if (custom === 'pg') {
    // Called only for its refusals; the tables it returns aren't used.
    openDatabase(body);
    // The database name becomes the title, and tables are named with their schema, such as
    // stock.items. The password isn't kept.
    return {
      values: new Map([['title', config.filled('database')]]),
      tables: sent.map((one) => ({
        name: `${one.filled('schema')}.${one.filled('name')}`,
        description: '',
      })),
    };
  }
  const url = config.filled('url');
  return {
    values: new Map([
      ['title', openDocument(url).title],
      ['url', url],
    ]),
    tables: sent.map((one) => ({
      name: one.filled('name'),
      header_row: one.number('header_row'),
      description: one.filled('description'),
    })),
  };
}

const refuse = (code: string) =>
  new Failure(code, 422, { ru: 'Источник недоступен', en: 'The source can’t be read' });

/** Any link to a spreadsheet opens, unless it contains "private" or "xlsx". */
function openDocument(url: string): SheetsDocument {
  // Takes either a link with /spreadsheets/d/ and at least one id character after it, or a bare id
  // of 20 or more letters, digits, hyphens and underscores. A bare id of 19 is refused.
  if (!/\/spreadsheets\/d\/[\w-]|^[\w-]{20,}$/.test(url)) throw refuse('GSHEETS_URL_INVALID');
  if (url.includes('private')) throw refuse('GSHEETS_NO_ACCESS');
  if (url.includes('xlsx')) throw refuse('GSHEETS_OFFICE_FILE');
  return DOCUMENT;
}

/** Refuses a host without a dot, a password that contains "wrong" and the database "missing". */
function openDatabase(body: Fields): PgTable[] {
  const config = body.record('config');
  // The port and the SSL mode are read only to have them checked; their values aren't used
  // further.
  config.number('port');
  config.oneOf('ssl_mode', ['disable', 'allow', 'prefer', 'require', 'verify-ca', 'verify-full']);
  // The order decides which refusal is seen: with a bad host and a bad password, the host is
  // reported.
  if (!config.filled('host').includes('.')) throw refuse('PGEXT_HOST_NOT_FOUND');
  if (body.record('credentials').text('password').includes('wrong'))
    throw refuse('PGEXT_AUTH_FAILED');
  if (config.filled('database') === 'missing') throw refuse('PGEXT_DB_NOT_FOUND');
  return TABLES;
}

function table(schema: string, name: string, rows: number): PgTable {
  // Both limits are exclusive: a table of exactly 1,000,000 rows isn't large yet, and one above
  // 100,000,000 has both flags.
  return {
    schema,
    name,
    approx_rows: rows,
    too_big: rows > 100_000_000,
    large_table: rows > 1_000_000,
    incremental_supported: true,
    primary_key: ['id'],
    columns: [
      { name: 'id', type: 'bigint', primary_key: true },
      { name: 'updated_at', type: 'timestamptz' },
    ],
  };
}
