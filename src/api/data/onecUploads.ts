import { api, apiBinary } from '../client';
import { path } from '../path';
import { fileUploadFetch } from '../uploads';

export type OnecUpload = {
  id: string;
  file_name: string;
  size_bytes: number;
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

/** Database files of 1C that are sent from this device. */
export const onecUploads = {
  /** Newest first. */
  state: (org: string, point: string) =>
    api<{ enabled: boolean; max_bytes: number; items: OnecUpload[] }>(
      path`/orgs/${org}/connections/onecdt/uploads?point_id=${point}`,
    ),

  get: (org: string, upload: string) =>
    api<OnecUpload>(path`/orgs/${org}/connections/onecdt/uploads/${upload}`),

  upload: (
    org: string,
    point: string,
    file: { uri: string; name: string },
    onProgress: (bytesSent: number, bytesExpected: number) => void,
  ) =>
    apiBinary<OnecUpload>(
      path`/orgs/${org}/connections/onecdt/uploads?point_id=${point}&file_name=${file.name}`,
      fileUploadFetch(file.uri, onProgress),
    ),
};
