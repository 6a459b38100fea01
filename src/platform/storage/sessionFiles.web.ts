/*
 * Empties the whole "files" store on clear, whatever the keys' prefixes, and swallows a failure.
 */
import type { SessionFiles } from './sessionFiles.types';
import { database } from './webDatabase';

export const sessionFiles: SessionFiles = {
  folder: (name) => `${name}/`,
  clear: () => database.clear('files').catch(() => {}),
};
