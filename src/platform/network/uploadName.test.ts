/*
 * Checks that both kinds of slash separate folders, and that an empty or `..` segment becomes
 * `file`.
 */
import { uploadName } from './uploadName';

test.each([
  ['меню.pdf', 'меню.pdf'],
  ['../../databases/app.db', 'app.db'],
  ['C:\\reports\\may.xlsx', 'may.xlsx'],
  ['photos/..', 'file'],
  ['folder/', 'file'],
])('%s is kept as %s', (given, kept) => expect(uploadName(given)).toBe(kept));
