/*
 * Pins down the key search and its helpers on one-line sources: a repeated key is refused, a
 * template may match too many keys, and only an import written directly inside a lazy call is
 * dropped.
 */
import { mentionedKeys, mergeTables, withoutLazyImports } from './textKeys.ts';

test('a key in two tables is refused, naming both', () => {
  const entry = { en: 'Save' };
  expect(() => mergeTables({ common: { save: entry }, team: { save: entry } })).toThrow(
    "'save' is in both common and team",
  );
});

const KEYS = ['tab.chat', 'org.role.admin', 'org.role.user', 'org.title'];

// Inside `t`, `${area}.${name}` becomes `^.*\..*$` and finds every key. The last case has the same
// shape outside `t`, with no letter next to the dot, so it finds none.
test.each([
  ["t('tab.chat')", ['tab.chat']],
  ["const LABELS = { a: 'org.title', b: 'chat' }", ['org.title']],
  ['const key = `org.role.${role}`', ['org.role.admin', 'org.role.user']],
  ["t(('org.role.' + role) as TextKey)", ['org.role.admin', 'org.role.user']],
  ['t(`${area}.title`)', ['org.title']],
  ['t(`${area}.${name}`)', KEYS],
  ['const version = `${major}.${minor}`', []],
])('%s may ask for %j', (code, keys) => {
  expect([...mentionedKeys(KEYS, [code])]).toEqual(keys);
});

// The last case keeps its import because `lazyScreen(load)` has no `() =>` right after the
// bracket.
test.each([
  ["lazyScreen(() => import('./A'), <Wait />)", false],
  ["lazySheet(\n  () => import('./A'),\n)", false],
  ["firstScreen(() => import('./A'))", true],
  ["lazyScreen(load); void import('./A')", true],
])('%j can run before all texts are there: %s', (code, followed) => {
  expect(withoutLazyImports(code).includes('./A')).toBe(followed);
});
