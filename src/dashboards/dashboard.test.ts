/*
 * Pins down two rules of the dashboard list: how a taken name gets its number, and which dashboard
 * is shown when none is chosen.
 */
import { firstVisibleDashboard, fromApi, uniqueDashName } from './dashboard';

// Names are compared with their case, and a number already in the name is not counted up: "Sales
// 2" becomes "Sales 2 2".
test.each([
  ['Sales', ['Stock'], 'Sales'],
  ['Sales', ['Sales', 'Sales 2'], 'Sales 3'],
  ['sales', ['Sales'], 'sales'],
  ['Sales 2', ['Sales 2'], 'Sales 2 2'],
])('%s among %s becomes %s', (name, taken, free) => {
  expect(uniqueDashName(name, taken)).toBe(free);
});

test.each([
  ['the first that is not hidden', ['-a', 'b', 'c'], undefined, 'b'],
  ['none that is left out', ['a', '-b', 'c'], 'a', 'c'],
  ['a hidden one when there is no other', ['a', '-b', '-c'], 'a', 'b'],
  ['nothing in an empty list', [], undefined, undefined],
])('shown is %s', (_, names, excluded, id) => {
  // A leading "-" marks a hidden dashboard and is cut from the id, so "-b" is hidden and has the
  // id "b".
  const list = names.map((name) =>
    fromApi({ id: name.replace('-', ''), name, hidden: name.startsWith('-'), created_at: '' }),
  );
  expect(firstVisibleDashboard(list, excluded)?.id).toBe(id);
});
