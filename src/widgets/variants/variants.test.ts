/*
 * Tests the helpers for concepts, wishes and paging with tables of cases, then the render cache
 * and the hook that loads the variant list. The API client is replaced by a held service, so a
 * request stays open until a test answers or refuses it by method and path. This lets replies
 * arrive out of order.
 */
import { act, renderHook } from '@testing-library/react-native';
import { answer, forgetRequests, refuse } from '@/session/testing/heldService';
import { restingPage } from './carousel/paging';
import { splitConcept } from './concept';
import { suggestScope } from './edit/scope';
import { forgetVariantRenders, rememberVariantRender, variantRender } from './renderCache';
import { useWidgetVariants } from './useWidgetVariants';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
afterEach(forgetRequests);

// A name loses its prefix and quotes, and the body gets a capital letter. With 41 letters before
// the colon there is no name, and the whole text stays the body.
test.each([
  ['Идея «Пульс»: — крупное число', 'Пульс', 'Крупное число'],
  [' Pulse: a big figure ', 'Pulse', 'A big figure'],
  [`${'x'.repeat(41)}: late colon`, null, `${'x'.repeat(41)}: late colon`],
  [undefined, null, ''],
])('splits the concept %j', (concept, name, body) => {
  expect(splitConcept(concept)).toEqual({ name, body });
});

// The first wish names both data and a colour: content words are tested first, so "all" wins. The
// last one has "вид" only as the start of "видео", which must not count as a look.
test.each([
  ['Выручку другим ЦВЕТОМ', 'all'],
  ['покажи за неделю', 'all'],
  ['потёмнее', 'one'],
  ['другой вид, пожалуйста', 'one'],
  ['добавь видео', null],
])('the wish "%s" suggests the scope %s', (wish, scope) => {
  expect(suggestScope(wish)).toBe(scope);
});

// With three pages the indices run from 0 to 2, so a flick forward at 2 has nowhere to go.
test.each([
  ['a slow short drag returns', 1.3, 0, 1],
  ['a flick turns one page only', 0.1, 30, 1],
  ['a flick back', 1.9, -5, 1],
  ['the last page holds', 2, 9, 2],
])('%s', (_, position, velocity, page) => {
  expect(restingPage(position, velocity, 3)).toBe(page);
});

test('the render cache drops the least recently written body, and forgets by whole widget ids', () => {
  const remember = (n: number) =>
    rememberVariantRender(`w${n}`, 'v', 'mobile', { bodyHtml: 'x', period: { period: 'day' } });
  const has = (n: number) => variantRender(`w${n}`, 'v', 'mobile') !== null;
  // The second write of 1 moves it behind 12, which leaves 2 as the oldest. Writing 13 makes
  // thirteen entries, one over the limit, and 2 is dropped.
  for (const n of [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 1, 13]) remember(n);
  expect([1, 2, 3].map(has)).toEqual([true, false, true]);
  forgetVariantRenders('w1');
  // `w10` begins with `w1` but survives, because the prefix compared includes the colon after the
  // id.
  expect([1, 10].map(has)).toEqual([false, true]);
});

test('the list ignores a reply for the previous widget, and outlives a failed reload', async () => {
  const request = (widget: string) => `GET /orgs/o/dashboards/d/widgets/${widget}/variants`;
  const { result, rerender } = await renderHook(
    (widget: string) => useWidgetVariants('o', 'd', widget, true),
    { initialProps: 'old' },
  );
  await rerender('new');
  await act(() => answer(request('new'), { available: true }));
  // The request for the old widget is answered last, so a hook that took whatever came latest
  // would end up with `available: false`.
  await act(() => answer(request('old'), { available: false }));
  await act(async () => result.current.reload());
  await act(() => refuse(request('new')));
  // The failed reload sets `error` and leaves the data alone. The answer had no `variants`, so the
  // empty array is filled in on the way to the hook.
  expect(result.current).toMatchObject({ error: true, data: { available: true, variants: [] } });
});
