/*
 * Checks the age groups at their edges and the short form of an entry's text.
 */
import { memorySections, memoryShort } from './memoryEntries';

// Now is noon on March 31. A date in the future counts as today, and an unreadable one as earlier.
// The entries at 23:00 show that calendar days count, not elapsed hours: March 23 is 8 days back,
// though only seven and a half have passed.
test.each([
  [new Date(2026, 3, 1), 'today'],
  [new Date(2026, 2, 30), 'yesterday'],
  [new Date(2026, 2, 24), 'week'],
  [new Date(2026, 2, 23, 23), 'month'],
  [new Date(2026, 1, 28, 23), 'earlier'],
  [null, 'earlier'],
])('an entry of %s is filed under %s', (date, key) => {
  const entry = {
    id: '1',
    text: '',
    created_at: date?.toISOString() ?? 'soon',
    author: null,
    can_delete: false,
    attachment: null,
  };
  expect(memorySections([entry], new Date(2026, 2, 31, 12))).toMatchObject([{ key }]);
});

// The emoji takes two code units, at indexes 89 and 90, so a cut at 90 would split it. The space
// before it goes as well.
test('a short form is one line, and never ends in half an emoji', () => {
  expect(memoryShort(' a\n\n b ')).toBe('a b');
  expect(memoryShort(`${'a'.repeat(88)} 😀 more`)).toBe(`${'a'.repeat(88)}…`);
});
