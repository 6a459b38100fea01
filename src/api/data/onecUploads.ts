/*
 * Sends a 1C database file for one point and reports what became of it. An upload yields a record
 * whose id can be passed to get, while state gives the records of a point along with whether
 * uploads are enabled and how large a file may be.
 */
import { api, apiBinary } from '../client';
import { path } from '../path';
import {
  boolean,
  flag,
  id,
  listOrEmpty,
  numberOrNull,
  numberOrZero,
  orNull,
  shape,
  string,
  text,
  textOrNull,
} from '../reply';
import { fileUploadFetch } from '../uploads';

export type OnecUpload = {
  id: string;
  file_name: string;
  size_bytes: number;
  /**
   * Typed as any text, so code that compares it has to cope with a value it doesn't know.
   */
  status: string;
  created_at: string;
  finished_at?: string | null;
  error?: { message: string } | null;
  result?: {
    unchanged?: boolean;
    tables?: number;
    records?: number;
    warnings?: { code: string; message: string }[] | null;
  } | null;
};

export type OnecUploadsState = {
  enabled: boolean;
  /** The largest file, if there is a limit. */
  max_bytes: number | null;
  items: OnecUpload[];
};

const readUpload = shape<OnecUpload>({
  id,
  file_name: text,
  size_bytes: numberOrZero,
  status: text,
  created_at: text,
  finished_at: textOrNull,
  error: orNull(shape({ message: string })),
  result: orNull(
    shape({
      unchanged: flag,
      tables: numberOrZero,
      records: numberOrZero,
      warnings: listOrEmpty(shape({ code: text, message: string })),
    }),
  ),
});

/**
 * A null max_bytes means no limit, so test for null before comparing a file's size with it.
 */
const readState = shape<OnecUploadsState>({
  enabled: boolean,
  max_bytes: numberOrNull,
  items: listOrEmpty(readUpload),
});

/** Database files of 1C that are sent from this device. */
export const onecUploads = {
  /** Newest first. */
  state: (org: string, point: string) =>
    api(path`/orgs/${org}/connections/onecdt/uploads?point_id=${point}`).then(readState),

  get: (org: string, upload: string) =>
    api<OnecUpload>(path`/orgs/${org}/connections/onecdt/uploads/${upload}`),

  // The point and the file name travel in the query, as the request body is the file itself. The
  // reply is read like an entry of the list.
  upload: (
    org: string,
    point: string,
    file: { uri: string; name: string },
    onProgress: (bytesSent: number, bytesExpected: number) => void,
  ) =>
    apiBinary(
      path`/orgs/${org}/connections/onecdt/uploads?point_id=${point}&file_name=${file.name}`,
      fileUploadFetch(file.uri, onProgress),
    ).then(readUpload),
};
