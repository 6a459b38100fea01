import type { SecureStore as Twin } from './secureStore.types';
import { database } from './webDatabase';

/**
 * A browser has no key store. Entries are encrypted with a non-extractable key, so that a copy of the storage alone
 * reveals nothing.
 */
const KEY_NAME = 'secure-store-key';

let keyRequest: Promise<CryptoKey> | null = null;

async function encryptionKey(): Promise<CryptoKey> {
  keyRequest ??= (async () => {
    const kept = await database.get<CryptoKey>('keys', KEY_NAME);
    if (kept) return kept;
    const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
      'encrypt',
      'decrypt',
    ]);
    await database.set('keys', KEY_NAME, fresh);
    return fresh;
  })();
  // Don't cache a failure: the next call retries.
  keyRequest.catch(() => (keyRequest = null));
  return keyRequest;
}

/**
 * An index of entry names. Opening IndexedDB is the slowest step of a signed-out start; this tells synchronously
 * that it is empty.
 */
const NAMES = 'pelmora.secrets';

function heldNames(): string[] {
  return localStorage.getItem(NAMES)?.split(' ') ?? [];
}

type Sealed = { iv: Uint8Array<ArrayBuffer>; text: ArrayBuffer };

export const secureStore: Twin = {
  async get(key) {
    if (!heldNames().includes(key)) return null;
    // Together: at a start each round trip to the database waits behind a long task.
    const [sealed, keptKey] = await Promise.all([
      database.get<Sealed>('secrets', key),
      database.get<CryptoKey>('keys', KEY_NAME),
    ]);
    if (!sealed) return null;
    const open = { name: 'AES-GCM', iv: sealed.iv };
    const bytes = await crypto.subtle.decrypt(
      open,
      keptKey ?? (await encryptionKey()),
      sealed.text,
    );
    return new TextDecoder().decode(bytes);
  },
  async set(key, value) {
    // Written before the entry: a name without an entry is harmless.
    localStorage.setItem(NAMES, [...new Set([...heldNames(), key])].join(' '));
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const bytes = new TextEncoder().encode(value);
    const text = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await encryptionKey(), bytes);
    await database.set('secrets', key, { iv, text } satisfies Sealed);
  },
  async remove(key) {
    if (!heldNames().includes(key)) return;
    await database.remove('secrets', key);
    localStorage.setItem(
      NAMES,
      heldNames()
        .filter((name) => name !== key)
        .join(' '),
    );
  },
  // Only `localStorage` can be read synchronously, and it is no place for secrets.
  readAtStart: () => null,
  writeForStart: () => {},
};
