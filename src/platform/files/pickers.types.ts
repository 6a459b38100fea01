export type PickedDocument = { uri: string; name: string; size?: number; mime?: string };

export type PickedImage = {
  uri: string;
  name?: string;
  width: number;
  height: number;
  size?: number;
  mime?: string;
  base64?: string;
};

/** Each resolves to null when the user cancels, and rejects when what was picked can't be read. */
export type Pickers = {
  /** True in a browser, which opens a chooser only from inside a press: no timer or `await` before the call. */
  pickerNeedsPress: boolean;
  /**
   * The photos as `redrawPicture` gives them, at the quality of a JPEG: 0.92 by default. A browser ignores any `limit`
   * above 1.
   */
  pickImages(options: {
    limit: number;
    quality?: number;
    base64?: boolean;
    /** Some of the photos can't be read: only the others are returned. */
    onLeftOut?: () => void;
  }): Promise<PickedImage[] | null>;
  /** The content is never read into memory, so a file may be of any size. */
  pickDocuments(options?: {
    /** MIME types; any file by default. */
    types?: readonly string[];
    /** Such as ".csv": desktop browsers don't know every file's MIME type. */
    extensions?: readonly string[];
    multiple?: boolean;
  }): Promise<PickedDocument[] | null>;
};
