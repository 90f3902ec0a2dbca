const STORE = 'files';

/** Files of the browser's own storage. Where there is none, nothing outlives the page. */
function withStore<T>(mode: IDBTransactionMode, work: (store: IDBObjectStore) => IDBRequest<T>): Promise<T | undefined> {
  if (typeof indexedDB === 'undefined') return Promise.resolve(undefined);
  return new Promise((resolve) => {
    const opening = indexedDB.open('databases', 1);
    opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
    opening.onerror = () => resolve(undefined);
    opening.onsuccess = () => {
      const transaction = opening.result.transaction(STORE, mode);
      const request = work(transaction.objectStore(STORE));
      transaction.oncomplete = () => {
        opening.result.close();
        resolve(request.result);
      };
      transaction.onerror = () => resolve(undefined);
    };
  });
}

export const readFile = (name: string) => withStore<Uint8Array | undefined>('readonly', (store) => store.get(name));
export const writeFile = (name: string, content: Uint8Array) =>
  withStore('readwrite', (store) => store.put(content, name));
