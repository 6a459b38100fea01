/*
 * Pins down how stored records become shown messages: reading the file line, not repeating a
 * pending question, and matching reloaded records with what is on screen. The two builders below
 * make minimal records, which the tests vary by id, text and file status.
 */
import type { ChatMessageRecord } from '@/api/assistant/chat';
import {
  messagesForPendingConversation,
  messagesFromConversation,
  splitAttachedFiles,
} from './message';

const asked = (text: string): ChatMessageRecord => ({
  id: 'q',
  role: 'user',
  text,
  created_at: '',
});
const answered = (files_status?: string) => ({
  ...asked('So.'),
  id: 'a',
  role: 'assistant' as const,
  files_status,
});

// In the second row only empty names remain after trimming, so the text stays whole. In the third
// the marker isn't on the last line.
test.each([
  ['Why?\n📎 a.csv, b.jpg', 'Why?', ['a.csv', 'b.jpg']],
  ['Why?\n📎 , ', 'Why?\n📎 , ', []],
  ['Why?\n📎 a.csv\nMore', 'Why?\n📎 a.csv\nMore', []],
])('the file marker of %j', (stored, text, files) => {
  expect(splitAttachedFiles(stored)).toEqual({ text, files });
});

// While files are being prepared, the record before the answer is compared. In the last row the
// finished answer is compared instead, so the question is added as a third message.
test.each([
  ['stored with other spacing', [asked(' Why  so? ')], 1],
  ['stored with its files', [asked('Why so?\n📎 a.csv')], 1],
  ['answered, its file still coming', [asked('Why so?'), answered('preparing')], 2],
  ['asked again after an answer', [asked('Why so?'), answered()], 3],
])('a running question that is %s shows once', (_, records, length) => {
  expect(messagesForPendingConversation(records, 'Why so?')).toHaveLength(length);
});

// The names differ on purpose: text and number of files decide the match.
test('a photo that was sent from this screen stays a picture when the conversation reloads', () => {
  const attachments = [{ kind: 'image' as const, uri: 'file:///a.jpg' }];
  const reloaded = messagesFromConversation(
    [asked('Why?\n📎 photo-1.jpg')],
    [{ kind: 'user', text: 'Why?', attachments }],
  );
  expect(reloaded).toMatchObject([{ id: 'q', attachments, sentFiles: [] }]);
});

// Both questions lack an id. Answer "a" stands at place 3 in the shown list, so the question is
// taken from place 2, not from 0.
test('a question that was asked again keeps its own file, not that of the refused one', () => {
  const question = (name: string) => ({
    kind: 'user' as const,
    text: 'Why?',
    attachments: [{ kind: 'file' as const, uri: `file:///${name}`, name }],
  });
  const reloaded = messagesFromConversation(
    [asked('Why?\n📎 june.pdf'), answered()],
    [
      question('may.docx'),
      { kind: 'ai', text: 'Not supported', failed: true },
      question('june.pdf'),
      { kind: 'ai', id: 'a', text: 'So.' },
    ],
  );
  expect(reloaded[0]).toMatchObject({ attachments: [{ name: 'june.pdf' }], sentFiles: [] });
});

// The filter compares by identity, so a message that was rebuilt with equal content would fail
// here too.
test('a reload replaces only what changed, and the new question, which has got its id', () => {
  const [question, last] = [asked('Why?'), { ...answered(), id: 'b' }];
  const shown = messagesFromConversation([question, answered('preparing'), last]);
  const newAnswer = { ...answered(), id: 'c' };
  shown.push({ kind: 'user', text: 'And?', attachments: [] });
  shown.push(...messagesFromConversation([newAnswer]));

  const newQuestion = { ...asked('And?'), id: 'r' };
  const records = [question, answered('failed'), last, newQuestion, newAnswer];
  const reloaded = messagesFromConversation(records, shown);
  expect(reloaded.filter((message, index) => message !== shown[index])).toMatchObject([
    { id: 'a' },
    { id: 'r' },
  ]);
});
