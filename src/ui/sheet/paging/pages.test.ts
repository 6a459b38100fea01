/*
 * Checks the page list that `turnTo` builds: which pages stay, what they show and where they move.
 */
import { turnTo, type Page } from './pages';

const first: Page = { id: 0, key: 'list', content: 'List', from: 0, to: 0 };

test('a page that is replaced leaves with what it showed last, however fast the next one comes', () => {
  const updated = turnTo([first], { key: 'list', content: 'Longer list', direction: 'forward' });
  const icon = turnTo(updated, { key: 'icon', content: 'Icon', direction: 'forward' });
  // Turning backward sends the icon page to the right, while the first list page keeps its own way
  // out to the left.
  const back = turnTo(icon, { key: 'list', content: 'List again', direction: 'backward' });
  expect(back).toEqual([
    { id: 0, key: 'list', content: 'Longer list', from: 0, to: -1 },
    { id: 1, key: 'icon', content: 'Icon', from: 1, to: 1 },
    { id: 2, key: 'list', content: 'List again', from: -1, to: 0 },
  ]);
});

test('the same page again changes nothing', () => {
  const pages = [first];
  // `toBe` checks identity, since `PageSheetTransition` sets state whenever it gets another array.
  expect(turnTo(pages, { key: 'list', content: 'List', direction: 'backward' })).toBe(pages);
});
