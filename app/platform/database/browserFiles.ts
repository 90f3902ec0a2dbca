const STORE = 'files';

let connection: Promise<IDBDatabase | undefined> | undefined;

/** Stays open: a page that is being closed has no time left to open it. */
function connect(): Promise<IDBDatabase | undefined> {
  connection ??= new Promise((resolve) => {
    if (typeof indexedDB === 'undefined') return resolve(undefined);
    const opening = indexedDB.open('databases', 1);
    opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
    opening.onsuccess = () => resolve(opening.result);
    opening.onerror = () => resolve(undefined);
  });
  return connection;
}

/** Files of the browser's own storage. Where there is none, nothing outlives the page. */
async function withStore<T>(mode: IDBTransactionMode, work: (store: IDBObjectStore) => IDBRequest<T>) {
  const files = await connect();
  if (!files) return undefined;
  return new Promise<T | undefined>((resolve) => {
    const transaction = files.transaction(STORE, mode);
    const request = work(transaction.objectStore(STORE));
    transaction.oncomplete = () => resolve(request.result);
    transaction.onabort = () => resolve(undefined);
    transaction.commit();
  }).catch(() => undefined);
}

export const readFile = (name: string) => withStore<Uint8Array | undefined>('readonly', (store) => store.get(name));
export const writeFile = (name: string, content: Uint8Array) =>
  withStore('readwrite', (store) => store.put(content, name));
export const removeFile = (name: string) => withStore('readwrite', (store) => store.delete(name));
