import { otherTabs } from './otherTabs.web';

test('a reloaded tab finds its own value before what older ones have left, also without locks', async () => {
  const stored = [
    'draft',
    'draft@tab-1700000000000-0.5',
    'draft@tab-1800000000000-0.1',
    'drafts@tab-1900000000000-0.1',
  ];
  expect(await otherTabs.abandonedKeys('draft', stored)).toEqual([
    'draft@tab-1800000000000-0.1',
    'draft@tab-1700000000000-0.5',
    'draft',
  ]);
});
