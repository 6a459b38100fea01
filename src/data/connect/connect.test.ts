/*
 * Checks the rules behind the connect flow without drawing anything: how a draft becomes a
 * request, how systems are grouped, and which points can take a system.
 */
import { systemFor } from '../catalogue/systemFor';
import { canConnectMore, groupCatalog } from './catalogGroups';
import { catalogOffer, connectTarget } from './catalogPoints';
import {
  connectablePointIds,
  connectRequest,
  credentialsComplete,
  EMPTY_DRAFT,
  withCredential,
  withPointValue,
} from './connectDraft';

test('sends credentials as typed, and only the points whose required fields are filled', () => {
  // The key "constructor" is chosen because every plain object inherits a property of that name; a
  // draft kept in Maps has no such entry, so the value comes out empty.
  const fields = [
    { key: 'url', label: '', required: true },
    { key: 'constructor', label: '', required: false },
  ];
  // Each point covers one case: the first is filled, the second gets only a space, and the third
  // is filled but disabled.
  const points = [
    { id: 'p-srv-1', name: '' },
    { id: '2', name: '' },
    { id: '3', name: '', disabled: true },
  ];
  let draft = withCredential(EMPTY_DRAFT, 'password', ' secret ');
  for (const [id, url] of [
    ['p-srv-1', ' a.b '],
    ['2', ' '],
    ['3', 'c.d'],
  ] as const)
    draft = withPointValue(draft, id, 'url', url);

  // The url is trimmed, both for this check and in the request, while the password keeps its
  // spaces.
  const pointIds = connectablePointIds(points, fields, draft);
  expect(pointIds).toEqual(['p-srv-1']);
  expect(connectRequest('iiko', pointIds, fields, draft)).toEqual({
    plugin_id: 'iiko',
    point_ids: ['1'],
    credentials: { password: ' secret ' },
    point_config: { 1: { url: 'a.b', constructor: '' } },
  });
  // Without fields the key is absent altogether, not an empty object.
  expect(connectRequest('iiko', pointIds, [], draft)).not.toHaveProperty('point_config');
  expect(credentialsComplete([{ key: 'password' }, { key: 'note', required: false }], draft)).toBe(
    true,
  );
  // A lookup in a plain object would find the inherited function here instead of nothing.
  expect(credentialsComplete([{ key: 'toString' }], draft)).toBe(false);
});

test('private systems have a group of their own, except for ads', () => {
  const sys = (category: string, visibility?: 'private') =>
    systemFor({ id: category, title: '', category }, { visibility });
  // The input is deliberately not in display order, so the expectation below also proves the
  // sorting.
  const groups = groupCatalog([
    sys('erp'),
    sys('ads', 'private'),
    sys('pg'),
    sys('pos', 'private'),
  ]);
  expect(groups.map(({ id, items }) => `${id}: ${items[0]?.id}`)).toEqual([
    'private: pos',
    'ads: ads',
    'custom: pg',
    'other: erp',
  ]);
});

// The rows cover the default of one, a limit with room left, and no limit.
test.each([
  [undefined, 1, false],
  [3, 2, true],
  [null, 9, true],
])('with a limit of %s and %i connected, another fits: %s', (connectionLimit, connected, fits) => {
  expect(canConnectMore(systemFor({ id: 'x', title: '' }, { connectionLimit }), connected)).toBe(
    fits,
  );
});

test('a system goes to every point that has its city and not yet the system', () => {
  const weather = systemFor({ id: 'weather', title: '' }, { geo: true });
  const point = (id: string, city: string | null, ...connectedIds: string[]) => ({
    id,
    name: id,
    city,
    connectedIds,
  });
  // One point has no city, one has the system already, and one has a city but only another system.
  const [online, old, fresh] = [
    point('online', null),
    point('old', 'Tashkent', 'weather', 'iiko'),
    point('new', 'Samarkand', 'iiko'),
  ];
  // Only "new" stays enabled. In the offers below, "online" is not counted for lack of a city, so
  // beside it "old" alone decides on "connected"; adding "new", which has no weather yet, gives
  // "connect".
  const { points } = connectTarget(weather, [online, old, fresh]);
  expect(points.filter(({ disabled }) => !disabled).map(({ id }) => id)).toEqual(['new']);
  expect(
    [[online], [online, old], [old, fresh]].map((points) => catalogOffer(weather, points)),
  ).toEqual(['needsCity', 'connected', 'connect']);
});
