import { parseAttribution } from './attribution';

/** "4 of 5" with its label, short enough for a table. */
function summary(text: string) {
  const review = parseAttribution(text);
  if (!review) return null;
  const ratings = [review.main, ...review.aspects].map((rating) =>
    rating ? [rating.label, rating.valueText, rating.scale].filter(Boolean).join(' ') : '-',
  );
  return { meta: review.meta, ratings };
}

test.each([
  [
    '— гость · 12.03 · 4,5 из 5 · кухня 5 · сервис 3.',
    { meta: ['гость', '12.03'], ratings: ['4,5 5', 'кухня 5 5', 'сервис 3 5'] },
  ],
  ['-- ресторан, 8 of 10', { meta: ['ресторан'], ratings: ['8 10'] }],
  ['— 4/5', { meta: [], ratings: ['4 5'] }],
  ['– гость; 12.03.2024', { meta: ['гость', '12.03.2024'], ratings: ['-'] }],
  ['— ==гость== · 5/5', { meta: ['гость'], ratings: ['5 5'] }],
  // Without a scale anywhere, a seven tells that it isn't out of five.
  ['— гость · кухня 4 · сервис 7', { meta: ['гость'], ratings: ['-', 'кухня 4', 'сервис 7'] }],
  ['— гость · 4 из 5 · сервис 7', { meta: ['гость'], ratings: ['4 5', 'сервис 7'] }],
  // Days and months are no ratings.
  ['— гость · 12/03', { meta: ['гость', '12/03'], ratings: ['-'] }],
  ['— гость · 05/12', { meta: ['гость', '05/12'], ratings: ['-'] }],
  ['— гость · 12/3', { meta: ['гость', '12/3'], ratings: ['-'] }],
  ['— Гость 5 · 4', null],
  ['— Айгуль', null],
  ['—гость · 5/5', null],
  ['— ', null],
  [`— гость · ${'а '.repeat(20_000)}!`, null],
])('%s', (text, read) => {
  expect(summary(text)).toEqual(read);
});
