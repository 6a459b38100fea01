/**
 * Secrets of this device. `session` entries open only while the phone is unlocked and never leave it;
 * the synchronous pair serves what must be known before the first screen is chosen.
 */
export type SecureStore = {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
  readAtStart(key: string): string | null;
  writeForStart(key: string, value: string): void;
};
