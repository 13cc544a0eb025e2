/*
 * Checks that a picked document reaches the cache by a copy outside the picker, and that a failed
 * copy leaves nothing there. The mocks share one map from file address to content, which the tests
 * inspect.
 */
import { pickDocument } from './documentPicker';

const mockCache = new Map<string, string>();

jest.mock('expo-document-picker', () => ({
  getDocumentAsync: async ({ copyToCacheDirectory = true }) => {
    // The picker copies unless told otherwise, so leaving the option out fails as well.
    if (copyToCacheDirectory) throw new Error('The screen stands still');
    const uri = 'content://drive/document/1';
    return { canceled: false, assets: [{ uri, name: '账单.pdf', mimeType: 'application/pdf' }] };
  },
}));
jest.mock('expo-file-system', () => ({
  Paths: { cache: 'file:///cache' },
  File: class {
    uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    get exists() {
      return mockCache.has(this.uri);
    }
    delete() {
      mockCache.delete(this.uri);
    }
    /**
     * Writes empty content, so a copy made this way would fail the comparison with the whole
     * document.
     */
    copy = async () => mockCache.set(this.uri, '');
  },
}));
const mockDrive = { isConnected: true };
jest.mock('react-native-blob-util', () => ({
  fs: {
    cp: async (address: string, path: string) => {
      // Something is written even when the copy fails, so the caller has to delete it.
      mockCache.set(`file://${path}`, mockDrive.isConnected ? `all of ${address}` : 'half of it');
      if (!mockDrive.isConnected) throw new Error('The drive is gone');
    },
  },
}));

beforeEach(() => mockCache.clear());

test('a document in the cloud is copied while the phone does other things', async () => {
  const document = await pickDocument(['application/pdf']);
  // The picker's answer has no size, which becomes null.
  expect(document).toMatchObject({ name: '账单.pdf', mimeType: 'application/pdf', size: null });
  expect([...mockCache]).toEqual([[document?.uri, 'all of content://drive/document/1']]);
});

test('half a document is refused, and not kept', async () => {
  mockDrive.isConnected = false;
  await expect(pickDocument(['application/pdf'])).rejects.toThrow('The drive is gone');
  expect(mockCache.size).toBe(0);
});
