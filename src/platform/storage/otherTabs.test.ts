/*
 * Checks the order of abandoned keys: the one ending in this tab's id `0.7`, then newest to
 * oldest, and the plain key last. `drafts@…` is left out, as it doesn't begin with `draft@`.
 */
import { otherTabs } from './otherTabs.web';

jest.mock('./tabStorage', () => ({ tabStorage: { get: () => '0.7', set: () => {} } }));

test('a reloaded tab finds its own value before what others have left, also without locks', async () => {
  const stored = [
    'draft',
    'draft@tab-1600000000000-0.5',
    'draft@tab-1700000000000-0.7',
    'draft@tab-1800000000000-0.1',
    'drafts@tab-1900000000000-0.1',
  ];
  expect(await otherTabs.abandonedKeys('draft', stored)).toEqual([
    'draft@tab-1700000000000-0.7',
    'draft@tab-1800000000000-0.1',
    'draft@tab-1600000000000-0.5',
    'draft',
  ]);
});
