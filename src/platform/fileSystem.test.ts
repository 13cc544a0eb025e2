/*
 * Runs the cache functions against a disk that is a mere set of addresses. `cache` empties and
 * fills it at the start of a test, the mocked `File` changes it, and `left` tells what remains.
 * Entries with 'locked' in their address refuse to be deleted, which shows that one failure
 * doesn't end the work.
 */
import { Paths } from 'expo-file-system';
import { cacheFiles, clearCacheFiles, discardFile } from './fileSystem';

/**
 * Jest lifts the mock above this line, and lets its factory use outer variables only if their
 * names start with `mock`.
 */
const mockPaths = new Set<string>();
jest.mock('expo-file-system', () => {
  class Entry {
    uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    get name() {
      return this.uri.split('/').at(-1);
    }
    get exists() {
      return mockPaths.has(this.uri);
    }
    delete() {
      if (this.uri.includes('locked')) throw new Error('Locked');
      mockPaths.delete(this.uri);
    }
  }
  class File extends Entry {
    static async downloadFileAsync(address: string, file: File, options: { onProgress?: unknown }) {
      if (/\s/.test(address)) throw new Error('Not an address');
      if (!options.onProgress) throw new Error('Everything else waits');
      mockPaths.add(file.uri);
    }
    async move(file: File) {
      mockPaths.delete(this.uri);
      mockPaths.add(file.uri);
    }
  }
  // A dot makes an entry a file: 'May.pdf' is an instance of `File`, while 'Camera' isn't and can
  // be chosen by its name alone.
  const list = () =>
    [...mockPaths].map((path) => (path.includes('.') ? new File(path) : new Entry(path)));
  return { File, Paths: { cache: { list, toString: () => 'file:///cache' }, document: {} } };
});

const cache = (...names: string[]) => {
  mockPaths.clear();
  for (const name of names) mockPaths.add(`file:///cache/${name}`);
};
const left = () => [...mockPaths].map((uri) => uri.replace('file:///cache/', ''));

// A locked entry ends in a warning, which would clutter the output.
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation(() => {}));

test('the cache loses documents, photos and picked files, also past one that stays', async () => {
  cache('locked.pdf', 'May.pdf', 'Camera', 'ImagePicker', 'image_manager_disk_cache', 'WebView');
  expect(Paths.cache.list()).toHaveLength(6);
  await clearCacheFiles();
  expect(left()).toEqual(['locked.pdf', 'image_manager_disk_cache', 'WebView']);
});

test("a copy is deleted, the customer's own picture never", async () => {
  cache('a.jpg', 'b.jpg', 'locked.jpg');
  mockPaths.add('content://media/1.jpg');
  for (const uri of [...mockPaths].filter((path) => !path.includes('b.jpg')))
    await discardFile(uri);
  expect(left()).toEqual(['b.jpg', 'locked.jpg', 'content://media/1.jpg']);
});

test('a document is downloaded from an address with blanks, while the phone does other things', async () => {
  cache();
  await cacheFiles.download('https://a.example/May 2026.pdf', 'May.pdf');
  // 'May.pdf.part' would be left here if the download weren't moved to its final name.
  expect(left()).toEqual(['May.pdf']);
});
