/** Hands a local file to other apps. */
export type OpenFile = {
  /** Whether a viewer now shows the file. Never rejects: on false, offer `shareFile` instead. */
  previewFile(uri: string, mime?: string): Promise<boolean>;
  /** Opens the share sheet; a browser saves the file under `name`. */
  shareFile(
    uri: string,
    options: { name: string; mime: string; uti?: string; title?: string },
  ): Promise<void>;
};
