export type UploadReply = { status: number; headers: Record<string, string>; body: string };

/** Uploads of local files. */
export type FileUploads = {
  appendLocalFile(form: FormData, field: string, fileUri: string): Promise<void>;
  /** Appends the file under its display name. */
  appendNamedFile(form: FormData, field: string, fileUri: string, fileName: string): Promise<void>;
  /** Posts the raw bytes; rejects when there is no response. */
  postFile(
    url: string,
    headers: Record<string, string>,
    fileUri: string,
    onProgress: (bytesSent: number, bytesExpected: number) => void,
  ): Promise<UploadReply>;
};
