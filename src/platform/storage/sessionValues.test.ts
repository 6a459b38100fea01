/*
 * Takes a typed and an untyped session value through an expired session and the next sign-in, then
 * through one of three continuations. The typed text must come back for its author alone, and
 * storage must keep no other copy.
 */
import { resetSessionState } from '@/lib/state/sessionReset';
import { keyValueStore } from './keyValueStore';
import { createPersisted } from './persisted';
import {
  removeExpiredValues,
  removeLeftInput,
  removeSessionValues,
  takeLeftInput,
} from './sessionValues';

const open = (key: string, isTyped: boolean) =>
  createPersisted(key, { lifetime: 'session', isTyped, fallback: '', parse: String });

const texts = async () => Promise.all((await keyValueStore.keys()).map(keyValueStore.get));

test.each([
  ['its author signs in again', () => takeLeftInput('author'), 'private draft'],
  ['somebody else signs in', () => takeLeftInput('other'), ''],
  [
    'a sign-out follows before that',
    () => removeLeftInput().then(() => takeLeftInput('author')),
    '',
  ],
])('after an expired session what was typed is hidden, until %s', async (_, next, expected) => {
  // Records the owner first: without one, the expiry would keep nothing of what was typed.
  await takeLeftInput('author');
  const draft = open('draft', true);
  const cached = open('cached', false);
  await draft.set('private draft');
  await cached.set('private reply');

  resetSessionState();
  await removeExpiredValues();
  // What was set aside carries no session mark, so this removal passes over it.
  await removeSessionValues(); // the next sign-in
  expect(await open('draft', true).load()).toBe('');

  await next();
  expect([await draft.load(), await cached.load()]).toEqual([expected, '']);
  // Searches the raw texts under all keys, so a leftover copy fails the test even where no value
  // loads it.
  const left = (await texts()).join().match(/private \w+/g) ?? [];
  expect(left).toEqual(expected ? [expected] : []);
});
