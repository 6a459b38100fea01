/*
 * Stores each text as a file below the session folder that the path's first name selects. Failures
 * of the file calls reach the caller.
 */
import { files } from '../files/files';
import type { SessionTexts, TextPath } from './sessionTexts.types';

const uriOf = ([folder, ...names]: TextPath) => files.join(files.sessionDir(folder), ...names);

export const sessionTexts: SessionTexts = {
  write: (path, text) => files.writeText(uriOf(path), text),
  read: (path) => files.readText(uriOf(path)),
  remove: (path) => files.remove(uriOf(path)),
};
