/*
 * Checks the attachment helpers, mostly with tables: limits when adding, size texts, file types,
 * payloads for a request, and what is accepted from a drop or a paste. Only the redrawing of
 * photos is mocked; the payload test passes its own reader instead of touching files.
 */
import { setLocale } from '@/i18n/locale';
import { clipboardFiles } from '@/platform/files/dataTransfer';
import { redrawFiles } from '@/platform/files/pickedImage';
import { addAttachments, MAX_ATTACHMENT_BYTES, type ComposerAttachment } from './attachment';
import { attachmentsToPayload } from './encodeAttachments';
import { EXT_TO_MIME, extForMime, fileKind, imageMimeOf, mimeFor, shareUti } from './fileTypes';
import { formatSize } from './formatSize';
import { acceptWebFiles, droppedFileKind } from './webFiles';

jest.mock('@/platform/files/pickedImage');

/**
 * Makes attachments that differ only in size. An undefined size is counted as 0 bytes.
 */
const sized = (sizes: (number | undefined)[]) =>
  sizes.map((size): ComposerAttachment => ({ kind: 'image', uri: 'file:///a', size }));
const MAX = MAX_ATTACHMENT_BYTES;

// Columns: name, sizes held, sizes incoming, resulting length, limit hit. In the first row 1 +
// (MAX - 1) + 0 equals the limit, which still passes. In the fourth only one slot is free, so the
// huge item is cut off before the sizes are added up.
test.each([
  ['exactly the size limit', [1], [MAX - 1, undefined], 3, null],
  ['one byte over adds none, though the first would fit', [], [1, MAX], 0, 'size'],
  ['more than the free slots', [1, 1, 1, 1], [1, 1, 1], 5, 'count'],
  ['an item that got no slot does not count', [1, 1, 1, 1], [1, MAX], 5, 'count'],
  ['a full list', [1, 1, 1, 1, 1], [1], 5, 'count'],
])('adding: %s', (_, held, incoming, length, exceeded) => {
  const result = addAttachments(sized(held), sized(incoming));
  expect([result.list.length, result.exceeded]).toEqual([length, exceeded]);
});

// Small sizes round up to at least 1 KB, and 0 gives no text. 1,023,488 bytes are 999.5 KB, which
// shows as 1000 KB; megabytes start at 1,048,576 and take the locale's decimal mark.
test.each([
  ['en', 0, ''],
  ['en', 300, '1 KB'],
  ['en', 1536, '2 KB'],
  ['en', 1_023_488, '1000 KB'],
  ['en', 1_048_576, '1.0 MB'],
  ['ru', 1_048_576, '1,0 МБ'],
] as const)('size in %s of %d bytes', async (locale, bytes, text) => {
  await setLocale(locale);
  // The table is written with plain spaces, but the result has a no-break space between number and
  // unit.
  expect(formatSize(bytes)).toBe(text.replace(' ', '\u00A0'));
});

// Only the part after the last dot counts, in any case. A name without a dot has no extension, so
// "pdf" stays generic.
test.each([
  ['Отчёт.PDF', 'pdf', 'application/pdf'],
  ['archive.tar.csv', 'csv', 'text/csv'],
  ['stock.xlsx', 'excel', EXT_TO_MIME.xlsx],
  ['pdf', 'generic', 'application/octet-stream'],
  ['a.constructor', 'generic', 'application/octet-stream'],
])('kind and type of %s', (name, kind, mime) => {
  expect([fileKind(name), mimeFor(name)]).toEqual([kind, mime]);
});

// Parameters and case are ignored. An unlisted type has no extension, yet an image still gets the
// general image identifier.
test.each([
  ['text/comma-separated-values; charset=utf-8', 'csv', 'public.comma-separated-values-text'],
  ['IMAGE/JPEG', 'jpg', 'public.jpeg'],
  [EXT_TO_MIME.xlsx, 'xlsx', 'org.openxmlformats.spreadsheetml.sheet'],
  ['image/gif', undefined, 'public.image'],
  ['application/zip', undefined, 'public.data'],
])('extension and identifier of %s', (mime, ext, uti) => {
  expect([extForMime(mime), shareUti(mime)]).toEqual([ext, uti]);
});

test('photos are numbered by their place among all attachments, and read only when they have to be', async () => {
  await setLocale('en');
  // Begins with the PNG signature in base64, so `imageMimeOf` returns `image/png` despite the JPEG
  // fallback.
  const png = 'iVBORw0KGgoAAA';
  // The second item brings its own content and is not read. The third has neither content nor
  // type, so it is read and sent as JPEG.
  const payload = await attachmentsToPayload(
    [
      { kind: 'file', uri: 'a', name: 'sales.csv' },
      { kind: 'image', uri: 'b', base64: png, mime: imageMimeOf(png, 'image/jpeg') },
      { kind: 'image', uri: 'c' },
    ],
    async (uri) => `read ${uri}`,
  );
  expect(payload).toEqual([
    { name: 'sales.csv', mime: 'text/csv', data_b64: 'read a' },
    { name: 'photo-2.jpg', mime: 'image/png', data_b64: png },
    { name: 'photo-3.jpg', mime: 'image/jpeg', data_b64: 'read c' },
  ]);
});

// An empty type leaves the decision to the name. A generic type still lets a spreadsheet through
// by its extension, but not a photo; a known document type is enough for a name without one.
test.each([
  ['a.png', '', 'image'],
  ['a.png', 'application/octet-stream', null],
  ['a.gif', 'image/gif', null],
  ['a.xlsx', 'application/octet-stream', 'file'],
  ['export', 'Text/CSV; charset=utf-8', 'file'],
  ['a.txt', 'text/plain', null],
])('a dropped %s of type "%s"', (name, type, kind) => {
  expect(droppedFileKind(name, type)).toBe(kind);
});

// Copied cells can come with a picture of themselves. A table in the HTML or a tab in the text
// means that the text is wanted, so no file is returned.
test.each([
  ['a screenshot', {}, 1],
  ['cells as a table', { 'text/html': '<TABLE border=0>' }, 0],
  ['cells as text', { 'text/plain': '1\t2' }, 0],
])('pasting %s', (_, texts: Record<string, string>, count) => {
  // Has just the two members needed here, hence the cast.
  const clipboard = { files: [{}], getData: (type: string) => texts[type] ?? '' };
  expect(clipboardFiles(clipboard as unknown as DataTransfer)).toHaveLength(count);
});

// The mock fails on its first call and succeeds on its second, so the photos have to be redrawn in
// separate calls.
test('a dropped photo that cannot be drawn does not take the others with it', async () => {
  const photo = { name: 'a.png', type: 'image/png' } as File;
  jest
    .mocked(redrawFiles)
    .mockRejectedValueOnce(new Error('Failed to load the image'))
    .mockResolvedValueOnce([{ uri: 'blob:a', width: 1, height: 1 }]);
  expect(await acceptWebFiles([photo, photo])).toMatchObject([{ kind: 'image', uri: 'blob:a' }]);
});
