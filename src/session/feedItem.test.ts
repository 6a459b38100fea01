/*
 * Maps one base notification, overlaid with each row's fields, and checks just the properties the
 * row names.
 */
import { setLocale } from '@/i18n/locale';
import { feedItemFromRecord } from './feedItem';

/**
 * The bare '# ' line strips to nothing and is skipped, so the snippet is the third line without
 * its marks.
 */
const record = {
  id: 'n1',
  kind: 'trigger',
  title: 'Sales',
  body_md: '# \n\n## **Revenue** fell  \nmore',
  created_at: new Date(2026, 2, 1, 9, 5).toISOString(),
  is_read: false,
  target_id: 'd1',
};
/**
 * Under 24 hours after the record's 09:05, yet the next calendar day, hence "Yesterday".
 */
const now = new Date(2026, 2, 2, 8);
const thread = { dialogId: 'd1', assignmentId: null, messageId: null };

test.each([
  ['a trigger without ids of its own', {}, { agentThread: thread, snippet: 'Revenue fell' }],
  [
    'a trigger that names its dialog',
    { payload: { dialog_id: 'd2' } },
    { agentThread: { dialogId: 'd2' } },
  ],
  ['another kind', { kind: 'news' }, { agentThread: null, attachments: [] }],
  ['a text of blank lines', { body_md: ' \n\n' }, { snippet: '' }],
  ['yesterday', {}, { day: 'Yesterday', time: '09:05' }],
  ['long ago', { created_at: new Date(2025, 2, 1).toISOString() }, { day: 'Mar 1' }],
])('%s', (_, more, expected) => {
  setLocale('en');
  expect(feedItemFromRecord({ ...record, ...more }, now)).toMatchObject(expected);
});
