/*
 * Checks what the settings and tabs drafts would send, and when they allow saving or ask for a
 * confirmation. Both halves start from small fixed data and apply one edit per case, mostly
 * comparing just the properties that the case is about.
 */
import type { SettingsField } from '@/api/data/connections';
import { settingsDraft, sheetOpenUrl } from './settingsDraft';
import { buildTabRows, diffTabs, draftFromCurrent, editedTabs, type TabChoice } from './tabsDraft';

/**
 * A null value makes the field a secret that is stored but not shown: `secure` is true and
 * `has_value` stays true.
 */
const field = (key: string, kind: string, value: string | null): SettingsField => ({
  key,
  label: key,
  kind,
  secure: value === null,
  editable: true,
  required: true,
  value,
  has_value: true,
});
const fields = [
  field('login', 'credential', 'api'),
  field('password', 'credential', null),
  field('title', 'text', 'Hall'),
  field('url', 'text', 'a.b'),
];

// Spaces alone don't count as a new password, yet ' x ' is sent with its spaces, since they may
// belong to the secret. The login ' new ' is trimmed to 'new'.
test.each<[string, Record<string, string>, object]>([
  ['spaces change nothing', { login: ' api ', password: ' ' }, { dirty: false, valid: true }],
  [
    'only a secret is sent untrimmed',
    { login: ' new ', password: ' x ' },
    { payload: { credentials: { login: 'new', password: ' x ' } } },
  ],
  ['a required field may not be emptied', { login: '' }, { dirty: true, valid: false }],
  [
    'a new title is saved at once',
    { title: 'Bar' },
    { needsConfirmation: false, payload: { config: { title: 'Bar' } } },
  ],
  ['a new link is confirmed first', { url: 'c.d' }, { needsConfirmation: true }],
])('%s', (_, edits, draft) => {
  expect(settingsDraft(fields, new Map(Object.entries(edits)))).toMatchObject(draft);
});

/**
 * 'Old' is connected but no longer in the document, which has a single tab. That tab is called
 * 'constructor', a name every plain object already has as a property, so a lookup by name in a
 * plain object would find something that isn't a tab.
 */
const current = [{ name: 'Old', header_row: 3, description: 'Sales' }];
const rows = buildTabRows([{ id: 1, title: 'constructor', rows_total: 5 }], current);

test.each<[string, string, TabChoice, object]>([
  [
    'a description padded with spaces is the same',
    'Old',
    { on: true, description: ' Sales ' },
    { dirty: false },
  ],
  ['one tab must stay', 'Old', { on: false, description: '' }, { removes: true, valid: false }],
  [
    'a new tab needs a description',
    'constructor',
    { on: true, description: ' ' },
    { dirty: true, valid: false },
  ],
])('%s', (_, name, choice, diff) => {
  // The draft starts as what is stored and changes one tab, so a difference can only come from
  // that choice.
  expect(
    diffTabs(rows, current, new Map(draftFromCurrent(current)).set(name, choice)),
  ).toMatchObject(diff);
});

test('a tab that the document lost stays listed, and only a new tab is sent with a header row', () => {
  // The document's own tab comes first, then the lost one.
  expect(rows.map(({ missing }) => missing)).toEqual([false, true]);
  const draft = new Map(draftFromCurrent(current)).set('constructor', {
    on: true,
    description: 'Plan',
  });
  // 'Old' is stored with header row 3, but the row isn't sent back for it; the new tab gets 1.
  expect(diffTabs(rows, current, draft).tables).toEqual([
    { name: 'Old', description: 'Sales' },
    { name: 'constructor', header_row: 1, description: 'Plan' },
  ]);
});

test("a colleague's tabs and descriptions stay beside the user's own", () => {
  const choice = { on: true, description: 'Plan' };
  const newest = [
    { name: 'Old', header_row: 3, description: 'Sales by day' },
    { name: 'Staff', header_row: 1, description: 'Shifts' },
  ];
  // Only 'constructor' was edited, so 'Old' takes the colleague's newer description. 'Staff' is
  // kept although `rows` was built without it.
  const draft = editedTabs(newest, new Map([['constructor', choice]]));
  expect(diffTabs(rows, newest, draft).tables).toEqual([
    { name: 'Old', description: 'Sales by day' },
    { name: 'Staff', description: 'Shifts' },
    { name: 'constructor', header_row: 1, description: 'Plan' },
  ]);
});

// A web link is trimmed and otherwise kept, even its capital scheme; a bare id becomes a
// spreadsheet address. A link with a script scheme must come out as an https address, never as it
// was stored.
test.each([
  [' HTTP://a.b/c ', /^HTTP:\/\/a\.b\/c$/],
  ['abcdefghij0123456789', /^https:.*\/spreadsheets\/d\/abcdefghij0123456789\/edit$/],
  ['javascript:alert(1)', /^https:\/\//],
])('the stored link %s opens on the web', (stored, url) => {
  expect(sheetOpenUrl(stored)).toMatch(url);
});
