export type Clipboard = {
  /** False when the system refused. */
  write(text: string): Promise<boolean>;
  /** Empty when there is no text or the system refused. */
  read(): Promise<string>;
};
