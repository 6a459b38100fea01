/**
 * The device's secrets. `session` entries are readable only while the phone is unlocked and never leave it; the
 * synchronous pair is for values needed before the first screen is chosen.
 */
export type SecureStore = {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
  readAtStart(key: string): string | null;
  writeForStart(key: string, value: string): void;
};
