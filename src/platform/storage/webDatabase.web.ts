const NAME = 'pelmora';
const STORES = ['keys', 'secrets', 'files'] as const;
type StoreName = (typeof STORES)[number];

/** IndexedDB may never answer, when another tab blocks it for example. */
const TIMEOUT_MS = 5_000;

let opening: Promise<IDBDatabase> | null = null;

function open(): Promise<IDBDatabase> {
  opening ??= new Promise((resolve, reject) => {
    const request = indexedDB.open(NAME, 1);
    request.addEventListener('upgradeneeded', () => {
      for (const store of STORES) request.result.createObjectStore(store);
    });
    request.addEventListener('success', () => resolve(request.result));
    request.addEventListener('error', () => {
      opening = null;
      reject(request.error);
    });
  });
  return opening;
}

/** What a call fails with once the browser has closed the connection, as it does to pages in the background. */
const CONNECTION_LOST = ['InvalidStateError', 'UnknownError', 'AbortError'];

async function run<T>(...call: Parameters<typeof attempt<T>>): Promise<T> {
  const connection = open();
  try {
    return await attempt(...call);
  } catch (error) {
    if (!(error instanceof DOMException && CONNECTION_LOST.includes(error.name))) throw error;
    // Another call may have connected anew already.
    if (opening === connection) opening = null;
    return attempt(...call);
  }
}

async function attempt<T>(
  store: StoreName,
  mode: IDBTransactionMode,
  action: (objects: IDBObjectStore) => IDBRequest<T>,
): Promise<T> {
  const db = await withTimeout(open());
  const result = new Promise<T>((resolve, reject) => {
    const transaction = db.transaction(store, mode);
    const request = action(transaction.objectStore(store));
    transaction.addEventListener('complete', () => resolve(request.result));
    transaction.addEventListener('abort', () => reject(transaction.error));
  });
  // A large file may rightly take longer.
  return store === 'files' ? result : withTimeout(result);
}

function withTimeout<T>(request: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('IndexedDB did not answer.')), TIMEOUT_MS);
    void request.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/** The browser's IndexedDB store: keys, encrypted entries and files. */
export const database = {
  get: <T>(store: StoreName, key: string): Promise<T | undefined> =>
    run(store, 'readonly', (objects) => objects.get(key) as IDBRequest<T | undefined>),
  set: async (store: StoreName, key: string, value: unknown): Promise<void> => {
    await run(store, 'readwrite', (objects) => objects.put(value, key));
  },
  remove: async (store: StoreName, key: string): Promise<void> => {
    await run(store, 'readwrite', (objects) => objects.delete(key));
  },
  clear: async (store: StoreName): Promise<void> => {
    // Creating the database only to empty it would slow down a first visit.
    if (!opening && !(await indexedDB.databases()).some(({ name }) => name === NAME)) return;
    await run(store, 'readwrite', (objects) => objects.clear());
  },
};
