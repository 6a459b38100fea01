/*
 * Follows the stored release record through a start and a close: the first row values decide
 * whether it becomes pending or seen, and closing leaves it seen in every case.
 */
import type * as Storage from '@/platform/storage/keyValueStore';
import type * as WhatsNew from './whatsNew';

const record = (state: string, release = 'agents-2026-11') => JSON.stringify({ release, state });

test.each([
  ['first start, signed in', null, true, 'pending'],
  ['first start, signed out', null, false, 'seen'],
  ['an earlier release was seen', record('seen', 'older'), true, 'pending'],
  ['a broken record', '{', true, 'pending'],
  ['already seen', record('seen'), true, 'seen'],
  ['still pending after a sign-out', record('pending'), false, 'pending'],
])('%s', async (_, stored, hadSession, state) => {
  // The state module keeps its store between calls, so each row loads fresh copies; the imports
  // above are types only.
  jest.resetModules();
  const { keyValueStore } = require('@/platform/storage/keyValueStore') as typeof Storage;
  const { prepareWhatsNew, closeWhatsNew } = require('./whatsNew') as typeof WhatsNew;
  if (stored) await keyValueStore.set('pelmora.whatsNew', stored);

  await prepareWhatsNew(hadSession);
  expect(await keyValueStore.get('pelmora.whatsNew')).toBe(record(state));

  closeWhatsNew();
  // closeWhatsNew does not hand back the promise of its write, so the test lets a timer pass
  // before reading.
  await new Promise((resolve) => setTimeout(resolve));
  expect(await keyValueStore.get('pelmora.whatsNew')).toBe(record('seen'));
});
