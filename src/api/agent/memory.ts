/*
 * Reads and edits the list of an organisation's memory entries, each a text with an optional
 * attachment. `list` serves the other two operations as well: `add` gives it to `sendOnce` and
 * `remove` to `deleteListed`, both as the way to see what the service holds.
 */
import { api } from '../client';
import { deleteListed } from '../deleteListed';
import { path, serviceUrl } from '../path';
import { flag, id, listOf, numberOrZero, orNull, shape, text, textOrNull } from '../reply';
import { isSameFileName, isSameText } from '../sameText';
import { sendOnce } from '../sendOnce';
import { postForm, type LocalFile } from './postForm';

/** `kind` "photo" marks a picture. */
export type MemoryAttachment = { name: string; size: number; mime: string; kind: string };

export type MemoryEntry = {
  id: string;
  text: string;
  created_at: string;
  author: string | null;
  can_delete: boolean;
  attachment: MemoryAttachment | null;
};

export type MemoryList = { entries: MemoryEntry[]; can_edit: boolean };

const readEntry = shape<MemoryEntry>({
  id,
  text,
  created_at: text,
  author: textOrNull,
  can_delete: flag,
  attachment: orNull(
    shape<MemoryAttachment>({ name: text, size: numberOrZero, mime: text, kind: text }),
  ),
});

/** What the agent remembers about the organisation. */
export const memory = {
  // Missing or null `entries` read as an empty list; any other value goes to `listOf` unchanged.
  list: (org: string) =>
    api(path`/orgs/${org}/agent/memory`).then(
      shape<MemoryList>({ entries: (value) => listOf(readEntry)(value ?? []), can_edit: flag }),
    ),

  add: (org: string, entry: { text: string; file: LocalFile | null }) =>
    sendOnce({
      kind: 'memory',
      key: [org, entry],
      look: async () => (await memory.list(org)).entries,
      // Text and file name must both match, or the same note with another file would pass for this
      // one. With no file on either side, both names are undefined.
      find: (added) =>
        added.find(
          ({ text, attachment }) =>
            isSameText(text, entry.text) && isSameFileName(attachment?.name, entry.file?.name),
        ),
      // Without a file, `postForm` still sends a form, holding just the text.
      send: () =>
        postForm(path`/orgs/${org}/agent/memory`, entry.file, { text: entry.text }).then(readEntry),
    }),

  remove: (org: string, entry: string) =>
    deleteListed(
      path`/orgs/${org}/agent/memory/${entry}`,
      entry,
      async () => (await memory.list(org)).entries,
    ),

  fileUrl: (org: string, entry: string) =>
    serviceUrl(path`/orgs/${org}/agent/memory/${entry}/file`),
};
