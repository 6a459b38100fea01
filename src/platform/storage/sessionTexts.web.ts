/*
 * Keeps texts in the database's "files" store under a session folder's prefix, so that clearing
 * the session files removes them too.
 */
import { sessionFiles } from './sessionFiles';
import type { SessionTexts, TextPath } from './sessionTexts.types';
import { database } from './webDatabase';

/**
 * For example, ['drafts', 'a', 'b'] becomes 'drafts/a/b'.
 */
const keyOf = ([folder, ...names]: TextPath) => sessionFiles.folder(folder) + names.join('/');

export const sessionTexts: SessionTexts = {
  write: (path, text) => database.set('files', keyOf(path), text),
  async read(path) {
    const text = await database.get<string>('files', keyOf(path));
    // The database answers a missing key with undefined, but callers are promised a rejection. An
    // empty text still counts as found.
    if (text === undefined) throw new Error('No such file');
    return text;
  },
  remove: (path) => database.remove('files', keyOf(path)),
};
