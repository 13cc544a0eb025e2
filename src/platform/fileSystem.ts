import { type Directory, File, Paths, UploadType } from 'expo-file-system';
import ReactNativeBlobUtil from 'react-native-blob-util';
import { checkedFileName } from './checkedFileName';
import { filePath } from './filePath';
import { randomUuid } from './random';

/** The files at the top of one of the application's own directories, by name. */
export type FileDirectory = {
  /** Names of the files; directories are left out. */
  list(): Promise<string[]>;
  exists(name: string): Promise<boolean>;
  /** The file's local address; nothing when it is not there. */
  find(name: string): Promise<string | undefined>;
  /** Adds to the end of the file, or creates it. */
  appendText(name: string, text: string): Promise<void>;
  /** Replaces the file, or creates it; resolves with its local address. */
  writeBase64(name: string, base64: string): Promise<string>;
  /** Replaces the file only once the whole answer is there; resolves with its local address. */
  download(address: string, name: string): Promise<string>;
  /** A file that is not there counts as deleted. */
  delete(name: string): Promise<void>;
};

function openDirectory(directory: Directory): FileDirectory {
  const fileAt = (name: string) => new File(directory, checkedFileName(name));

  return {
    list: async () =>
      directory
        .list()
        .filter((entry) => entry instanceof File)
        .map((file) => file.name),
    exists: async (name) => fileAt(name).exists,
    find: async (name) => {
      const file = fileAt(name);
      return file.exists ? file.uri : undefined;
    },
    appendText: async (name, text) => fileAt(name).write(text, { append: true }),
    writeBase64: async (name, base64) => {
      const file = fileAt(name);
      file.write(base64, { encoding: 'base64' });
      return file.uri;
    },
    download: async (address, name) => {
      const file = fileAt(name);
      const partial = fileAt(`${name}.part`);
      await File.downloadFileAsync(withoutBlanks(address), partial, {
        idempotent: true,
        // Without a listener Android copies on the thread that fingerprint and secure store wait for.
        onProgress: () => {},
      });
      await partial.move(file, { overwrite: true });
      return file.uri;
    },
    delete: async (name) => {
      const file = fileAt(name);
      if (file.exists) file.delete();
    },
  };
}

/** Android refuses to download from an address that holds one. */
const withoutBlanks = (address: string) => new URL(address).href;

/** Files that stay until the application deletes them. */
export const documentFiles = openDirectory(Paths.document);

/** Files that the system may delete when it needs room. */
export const cacheFiles = openDirectory(Paths.cache);

/** Where the phone's cameras and picture tools leave their files in the cache. */
const pictureDirectories = ['Camera', 'ImageManipulator', 'ImagePicker'];

/** Deletes all of `cacheFiles`, and every photo and picked file of the application. */
export async function clearCacheFiles(): Promise<void> {
  for (const entry of Paths.cache.list()) {
    if (entry instanceof File || pictureDirectories.includes(entry.name)) remove(entry);
  }
}

/**
 * Copies a file of another application, such as a drive in the cloud, and resolves with the copy's local
 * address. What `File` copies comes out empty if the other one sends it piece by piece.
 */
export async function copyToCache(address: string): Promise<string> {
  const copy = new File(Paths.cache, randomUuid());
  try {
    await ReactNativeBlobUtil.fs.cp(address, filePath(copy.uri));
  } catch (failure) {
    remove(copy);
    throw failure;
  }
  return copy.uri;
}

/**
 * Deletes a photo or a copy that was made for the application, once nobody needs it. Never rejects.
 * A picture that is the customer's own has no "file:" address, and stays.
 */
export async function discardFile(localUri: string): Promise<void> {
  if (localUri.startsWith('file:')) remove(new File(localUri));
}

/** One that can't be deleted is no reason to leave the others. */
function remove(entry: File | Directory): void {
  try {
    if (entry.exists) entry.delete();
  } catch (failure) {
    console.warn('[files] not deleted', failure);
  }
}

/** In bytes; 0 when the file is not there. */
export async function fileSize(localUri: string): Promise<number> {
  return new File(localUri).size || 0;
}

/**
 * Sends a file's content as the body of an HTTP PUT with the given headers. The file is named by its
 * local address or by its name among `documentFiles`. An answer with an error status resolves too.
 */
export async function putFile(
  address: string,
  localUriOrDocumentName: string,
  headers?: Record<string, string>,
): Promise<{ status: number }> {
  const file = localUriOrDocumentName.includes('://')
    ? new File(localUriOrDocumentName)
    : new File(Paths.document, checkedFileName(localUriOrDocumentName));
  const { status } = await file.upload(address, {
    httpMethod: 'PUT',
    uploadType: UploadType.BINARY_CONTENT,
    headers,
  });
  return { status };
}
