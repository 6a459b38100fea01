export type UploadReply = { status: number; headers: Record<string, string>; body: string };

/** Files of this device on their way to the service. */
export type FileUploads = {
  appendLocalFile(form: FormData, field: string, fileUri: string): Promise<void>;
  /** Appends the file under the name that the user sees; the result removes what was written for that. */
  appendNamedFile(
    form: FormData,
    field: string,
    fileUri: string,
    fileName: string,
  ): Promise<() => void>;
  /** Posts the file's bytes as they are; rejects when no reply came. */
  postFile(
    url: string,
    headers: Record<string, string>,
    fileUri: string,
    onProgress: (bytesSent: number, bytesExpected: number) => void,
  ): Promise<UploadReply>;
};
