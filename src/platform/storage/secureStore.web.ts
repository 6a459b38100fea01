import type { SecureStore as Twin } from './secureStore.types';
import { database } from './webDatabase';

/**
 * A browser has no key store. Entries are encrypted with a key that scripts can use but never read out,
 * so that a copy of the storage alone opens nothing.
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
  // A failed start must not stay failed for as long as the page lives.
  keyRequest.catch(() => (keyRequest = null));
  return keyRequest;
}

/**
 * The names of the entries. To open the database takes longer than anything else at the start of a client that
 * nobody is signed in to; this says at once that there is nothing in it.
 */
const NAMES = 'pelmora.secrets';

function heldNames(): string[] {
  return localStorage.getItem(NAMES)?.split(' ') ?? [];
}

type Sealed = { iv: Uint8Array<ArrayBuffer>; text: ArrayBuffer };

export const secureStore: Twin = {
  async get(key) {
    if (!heldNames().includes(key)) return null;
    const sealed = await database.get<Sealed>('secrets', key);
    if (!sealed) return null;
    const open = { name: 'AES-GCM', iv: sealed.iv };
    const bytes = await crypto.subtle.decrypt(open, await encryptionKey(), sealed.text);
    return new TextDecoder().decode(bytes);
  },
  async set(key, value) {
    // Before the entry itself: a name without one does no harm.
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
  // Nothing in a browser can be read before the first screen but clear storage, which is no place for this.
  readAtStart: () => null,
  writeForStart: () => {},
};
