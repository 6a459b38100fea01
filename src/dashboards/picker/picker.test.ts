/*
 * Checks the picker's logic without rendering: sorting and grouping, captions, menus by right, the
 * rules of the create draft, the count of viewers and the store's handling of overlapping changes.
 * Small builders make dashboards and members, where each test overrides just the fields it is
 * about. Most expectations are compact strings, so a change of order fails as well as a change of
 * content.
 */
import { setLocale } from '@/i18n/locale';
import type { OrgMember } from '@/session/members';
import { fromApi, type Dashboard } from '../dashboard';
import { dashboardPath, pointsCaption } from './captions';
import {
  nameForSource,
  newCreateDraft,
  pointsFor,
  settledLook,
  shareOf,
} from './create/createDraft';
import { dashboardMenu } from './list/menus';
import { createPicker, type Page } from './pickerStore';
import { initialOpenGroups, pickerSections } from './sections';
import { EMPTY_SHARE, placeOf, viewersCount } from './sharing/shareDraft';

// Captions and names are compared as English text, so the locale has to be set before any test
// runs.
beforeAll(() => setLocale('en'));

/**
 * The name doubles as the id, and fields are spread last so that they override what fromApi filled
 * in.
 */
const dash = (name: string, fields: Partial<Dashboard> = {}): Dashboard => ({
  ...fromApi({ id: name, name, created_at: '' }),
  ...fields,
});
/**
 * Folder id and name are equal, which is why group keys in the expectations read like names.
 */
const inFolder = (name: string, folder: string) =>
  dash(name, { folderId: folder, folderName: folder });

test('sections list personal dashboards first, then loose ones before folders, all by name', () => {
  const sections = pickerSections([
    inFolder('Shop 10', 'West'),
    inFolder('shop 9', 'West'),
    dash('Zoo'),
    inFolder('Bar', 'East'),
    dash('Notes', { personal: true }),
  ]);
  // "shop 9" before "Shop 10" shows that sorting ignores case and compares numbers by value; plain
  // string order would put "Shop 10" first.
  expect(
    sections.map(({ groups }) =>
      groups.map(({ key, dashboards }) => `${key}: ${dashboards.map(({ name }) => name)}`),
    ),
  ).toEqual([['none-mine: Notes'], ['none-shared: Zoo', 'East: Bar', 'West: shop 9,Shop 10']]);
});

// Each dashboard has a folder of its own, so the count is also the number of folders. The limit
// lies between 12 and 13; beyond it few groups open, but f5, which holds the selected d5, must be
// among them.
test.each([
  [12, 14],
  [13, 3],
])('with %i dashboards in folders, %i groups start open', (count, open) => {
  const list = Array.from({ length: count }, (_, n) => inFolder(`d${n}`, `f${n}`));
  expect(initialOpenGroups(list, 'd5')).toHaveLength(open);
  expect(initialOpenGroups(list, 'd5')).toContain('f5');
});

// The dashboard's name has a leading space and a small letter, yet the single point "Airport"
// gives null: a caption that would only repeat the name is dropped. One unknown id turns the text
// into a count, and that count is of ids, so the duplicate in a, b, a still makes 3.
test.each([
  [[], null],
  [['a'], null],
  [['b'], 'Bay'],
  [['b', 'a'], 'Bay and Airport'],
  [['gone'], '1 location'],
  [['a', 'gone'], '2 locations'],
  [['a', 'b', 'a'], '3 locations'],
])('the points %j of " airport" read %s', (pointIds, caption) => {
  const points = [
    { id: 'a', name: 'Airport' },
    { id: 'b', name: 'Bay' },
  ];
  expect(pointsCaption(dash(' airport', { pointIds }), points)).toBe(caption);
});

test('a path names the scope only when asked to', () => {
  const filed = inFolder('Bar', 'East');
  expect([
    dashboardPath(filed, true),
    dashboardPath(filed, false),
    dashboardPath(dash('Bar'), false),
  ]).toEqual(['Shared · East', 'East', null]);
});

// senior sets both canGrant and canDeleteShared. The personal dashboard keeps its delete entry
// without either.
test.each([
  ['a personal one', { personal: true }, false, 'icon,move,publish,rename,delete'],
  ['a shared one', {}, true, 'icon,move,access,rename,delete'],
  ['a shared one, for an editor', {}, false, 'icon,move,rename'],
  ["the director's", { headOnly: true }, true, 'icon,move,rename,delete'],
])('the menu of %s', (_, fields, senior, menu) => {
  const rights = { canManage: true, structure: true, canGrant: senior, canDeleteShared: senior };
  expect(dashboardMenu(dash('Bar', fields), rights).join()).toBe(menu);
});

const member = (user_id: string, fields: Partial<OrgMember> = {}): OrgMember => ({
  user_id,
  name: null,
  email: null,
  role: 'user',
  is_you: false,
  ...fields,
});
/**
 * Three of the five differ from a plain member: the user, an admin and someone from support.
 */
const MEMBERS = [
  member('me', { is_you: true }),
  member('boss', { role: 'admin' }),
  member('support', { is_support_team: true }),
  member('ann'),
  member('bob'),
];

// By the title, me, boss and support drop out of the six grants. The 3 that remain then include
// 'left', an id with no entry in MEMBERS.
test("the viewers count leaves out the grants of those who can't be ticked", () => {
  expect(viewersCount(MEMBERS, ['ann', 'boss', 'left', 'support', 'me', 'bob'])).toBe(3);
});

// The draft keeps what was picked under the other scope, and shareOf filters it on the way out.
// With false as its second argument the picked people go even for a shared dashboard.
test('a personal dashboard takes no people or folder from an earlier "Team" choice', () => {
  const share = { picked: ['ann'], folderId: 'old', newName: 'New', useNew: true };
  const shared = { ...newCreateDraft('shared'), share };
  expect(shareOf({ ...shared, scope: 'mine' }, true)).toEqual(EMPTY_SHARE);
  expect(shareOf(shared, false).picked).toEqual([]);
  // Both the old folder and the new name are held at once; useNew alone decides which one is sent.
  expect([placeOf(share), placeOf({ ...share, useNew: false })]).toEqual([
    { folder_name: 'New' },
    { folder_id: 'old' },
  ]);
});

// An empty name and the untouched suggestion "Bar — copy" both give way to the new source's name,
// while "Mine" counts as typed.
test("a copy's name follows its source until the user types one", () => {
  const [bar, zoo] = [
    { dashboard: dash('Bar'), org: null },
    { dashboard: dash('Zoo'), org: null },
  ];
  const draft = { ...newCreateDraft('mine'), source: bar };
  expect(['', 'Bar — copy', 'Mine'].map((name) => nameForSource({ ...draft, name }, zoo))).toEqual([
    'Zoo — copy',
    'Zoo — copy',
    'Mine',
  ]);
});

// origin ties a look to the name it was suggested for. With it, renaming to "South Bay" gives SB;
// set to null, the look is the user's own and keeps the NQ of "North Quay".
test('the suggested look follows the name until the user changes it', () => {
  const draft = { ...newCreateDraft('mine'), name: 'North Quay' };
  const chosen = settledLook(draft);
  const renamed = { ...draft, name: 'South Bay' };
  expect(settledLook({ ...renamed, chosen }).look.letters).toBe('SB');
  expect(settledLook({ ...renamed, chosen: { ...chosen, origin: null } }).look.letters).toBe('NQ');
});

// Points are filtered against the ones that exist, and an empty outcome means all of them. With
// another organisation as the source, even the matching id b is ignored.
test.each([
  ['keeps its points that still exist', ['gone', 'b'], null, ['b']],
  ['gets all when none is left', ['gone'], null, ['a', 'b']],
  ['of another organisation gets all', ['b'], { id: 'x', name: 'X' }, ['a', 'b']],
])('a copy %s', (_, pointIds, org, expected) => {
  expect(pointsFor({ dashboard: dash('Bar', { pointIds }), org }, ['a', 'b'])).toEqual(expected);
});

// The calls interleave on purpose: the first change is still running when the second is tried and
// when its page is replaced.
test('one change runs at a time, and its late end leaves a page opened meanwhile alone', async () => {
  const picker = createPicker();
  const [first, second]: [Page, Page] = [
    { kind: 'move', id: 'a' },
    { kind: 'move', id: 'b' },
  ];
  const doubleTap = jest.fn(async () => 'again');
  picker.push(first);
  // Not awaited yet, so the picker is busy when doubleTap arrives and must refuse it without
  // calling it.
  const running = picker.run(async () => 'moved');
  void picker.run(doubleTap);
  picker.back();
  picker.push(second);
  expect(await running).toBe('moved');
  // first is no longer open, so leaving it must not close second.
  picker.leave(first);
  expect(picker.get()).toMatchObject({ pages: [second], busy: false });
  expect(doubleTap).not.toHaveBeenCalled();
});
