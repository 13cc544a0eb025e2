/*
 * Keeps the application's files in IndexedDB, one object store for documents and one for the
 * cache, with file names as keys and Blobs as values. Operations on a store await the shared
 * connection, open a transaction of their own and wait for its requests through `settle`. The
 * local address of a stored file is an object URL made from its Blob: it ends with the page, while
 * the name finds the content again later.
 */
import { checkedFileName } from './checkedFileName';
import type { FileDirectory } from './fileSystem';

let database: Promise<IDBDatabase> | undefined;

function settle<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

function openDatabase(): Promise<IDBDatabase> {
  // Calls that come while the database opens share one promise. A failure clears it, so that the
  // next call tries again instead of meeting the same rejection.
  database ??= new Promise((resolve, reject) => {
    const request = indexedDB.open('files', 1);
    // Runs before `onsuccess`, and only where the browser has no database of this version yet: a
    // further store would need a version above 1.
    request.onupgradeneeded = () => {
      request.result.createObjectStore('documents');
      request.result.createObjectStore('cache');
    };
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => {
      database = undefined;
      reject(request.error);
    };
  });
  return database;
}

async function fetchContent(address: string): Promise<Blob> {
  const response = await fetch(address);
  // `fetch` resolves for a 404 as well; without this the error page would be stored as the file.
  if (!response.ok) throw new Error(`Download failed with status ${response.status}`);
  return response.blob();
}

/**
 * Keys are in lower case, as `typeOf` looks them up: 'May.PDF' is read as 'application/pdf', while
 * 'a.html' isn't listed and becomes 'application/octet-stream'.
 */
const typesByExtension: Record<string, string> = {
  pdf: 'application/pdf',
  png: 'image/png',
  txt: 'text/plain',
};

/**
 * A stored file's local address belongs to the application's own origin, so the name alone decides how
 * the browser reads it: a server can't have it taken for a page with scripts.
 */
const typeOf = (name: string) =>
  typesByExtension[name.slice(name.lastIndexOf('.') + 1).toLowerCase()] ??
  'application/octet-stream';

type StoreName = 'documents' | 'cache';

/**
 * A transaction ends by itself once no request is pending, so callers make theirs at once and wait
 * for nothing else in between.
 */
async function openStore(storeName: StoreName, mode: IDBTransactionMode): Promise<IDBObjectStore> {
  return (await openDatabase()).transaction(storeName, mode).objectStore(storeName);
}

async function readContent(storeName: StoreName, name: string): Promise<Blob> {
  const store = await openStore(storeName, 'readonly');
  const content: Blob | undefined = await settle(store.get(checkedFileName(name)));
  if (!content) throw new Error(`No such file: ${name}`);
  return content;
}

/** A directory is an object store of the browser's database, from file name to content. */
function openDirectory(storeName: StoreName): FileDirectory {
  const write = async (name: string, part: BlobPart): Promise<string> => {
    const content = new Blob([part], { type: typeOf(name) });
    await settle((await openStore(storeName, 'readwrite')).put(content, checkedFileName(name)));
    return URL.createObjectURL(content);
  };

  return {
    list: async () =>
      (await settle((await openStore(storeName, 'readonly')).getAllKeys())).map(String),
    exists: async (name) => {
      const store = await openStore(storeName, 'readonly');
      return (await settle(store.getKey(checkedFileName(name)))) !== undefined;
    },
    find: async (name) => {
      const store = await openStore(storeName, 'readonly');
      const content: Blob | undefined = await settle(store.get(checkedFileName(name)));
      return content && URL.createObjectURL(content);
    },
    appendText: async (name, text) => {
      // Reading and writing share one transaction: of two appends at the same time, the second
      // waits for the first and keeps its text.
      const store = await openStore(storeName, 'readwrite');
      const written: Blob | undefined = await settle(store.get(checkedFileName(name)));
      await settle(store.put(new Blob([written ?? '', text], { type: typeOf(name) }), name));
    },
    writeBase64: async (name, base64) =>
      write(
        name,
        Uint8Array.from(atob(base64), (char) => char.charCodeAt(0)),
      ),
    // The content is complete before `write` opens its transaction, so a failed download leaves
    // the old file as it was.
    download: async (address, name) => write(name, await fetchContent(address)),
    delete: async (name) => {
      await settle((await openStore(storeName, 'readwrite')).delete(checkedFileName(name)));
    },
  };
}

export const documentFiles = openDirectory('documents');

export const cacheFiles = openDirectory('cache');

export async function clearCacheFiles(): Promise<void> {
  await settle((await openStore('cache', 'readwrite')).clear());
}

export const copyToCache = async (address: string): Promise<string> => address;

/** What a page took or picked lies in its memory alone, and goes with it. */
export async function discardFile(_localUri: string): Promise<void> {}

export async function fileSize(localUri: string): Promise<number> {
  return (await fetchContent(localUri)).size;
}

export async function putFile(
  address: string,
  localUriOrDocumentName: string,
  headers?: Record<string, string>,
): Promise<{ status: number }> {
  // 'blob:' and the like are fetched, while 'May.pdf' has no scheme and is looked up among the
  // documents.
  const isLocalUri = /^(blob|data|https?):/.test(localUriOrDocumentName);
  const content = isLocalUri
    ? await fetchContent(localUriOrDocumentName)
    : await readContent('documents', localUriOrDocumentName);
  // The bytes alone: a Blob would add its type as a header that the address isn't signed for.
  const body = await content.arrayBuffer();
  const { status } = await fetch(address, { method: 'PUT', headers, body });
  return { status };
}
