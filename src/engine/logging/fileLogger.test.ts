import { velkHttpClient } from '@/engine/http/velkHttpClient';
import { putFile } from '@/platform/fileSystem';
import { deleteLogsFile, uploadLogs } from './fileLogger';
import { appendLogLine } from './logFiles';

const mockFiles = new Map<string, string>();

jest.mock('@/platform/fileSystem', () => ({
  documentFiles: {
    list: async () => [...mockFiles.keys()],
    exists: async (name: string) => mockFiles.has(name),
    appendText: async (name: string, text: string) =>
      mockFiles.set(name, (mockFiles.get(name) ?? '') + text),
    delete: async (name: string) => mockFiles.delete(name),
  },
  putFile: jest.fn(),
}));
jest.mock('@/engine/session/deviceIdentity', () => ({
  getDeviceInfo: () => ({ id: 'd1', name: 'Phone', platform: 'android', model: 'M' }),
}));
jest.mock('@/engine/http/velkHttpClient', () => ({ velkHttpClient: { post: jest.fn() } }));

const post = jest.mocked(velkHttpClient.post);
const put = jest.mocked(putFile);

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2025, 2, 7, 12), doNotFake: ['setTimeout'] });
  mockFiles.clear();
  post.mockReset().mockResolvedValue({ data: { code: 0, data: 'https://store/signed' } });
  put.mockReset().mockResolvedValue({ status: 200 });
});

afterEach(() => jest.useRealTimers());

test('asks for no address when nothing was logged today', async () => {
  mockFiles.set('logs_6-3-2025.txt', 'old');

  expect(await uploadLogs()).toBeUndefined();
  expect(post).not.toHaveBeenCalled();
});

test("uploads the day's file, the latest line included", async () => {
  appendLogLine('latest');
  let sent: string | undefined;
  put.mockImplementation(async (_address, file) => {
    appendLogLine('meanwhile');
    await new Promise((resolve) => setTimeout(resolve, 5));
    sent = mockFiles.get(file);
    return { status: 204 };
  });

  expect(await uploadLogs()).toBe('front-logs/prod3-7-Phone-d1.txt');
  expect(post).toHaveBeenCalledWith('/velk-service-user/minio/gen/upload/url', {
    fileName: 'front-logs/prod3-7-Phone-d1.txt',
  });
  expect(put).toHaveBeenCalledWith('https://store/signed', 'logs_7-3-2025.txt');
  expect(sent).toBe('latest\n');
});

test.each([
  ['the app server refuses', () => post.mockRejectedValue({ code: 5, msg: 'no' }), { code: 5 }],
  ['there is no address', () => post.mockResolvedValue({ data: { code: 0, data: {} } }), {}],
  ['the store refuses', () => put.mockResolvedValue({ status: 403 }), { message: /403/ }],
])('rejects when %s', async (_, prepare, failure) => {
  appendLogLine('line');
  prepare();

  await expect(uploadLogs()).rejects.toMatchObject(
    'message' in failure ? { message: expect.stringMatching(failure.message) } : failure,
  );
});

test('deletes the log files of other days', async () => {
  jest.setSystemTime(new Date(2025, 2, 1));
  for (const name of ['1-3-2025', '28-2-2025', '11-3-2025']) {
    mockFiles.set(`logs_${name}.txt`, 'x');
  }
  mockFiles.set('statement.pdf', 'x');

  await deleteLogsFile();

  expect([...mockFiles.keys()]).toEqual(['logs_1-3-2025.txt', 'statement.pdf']);
});
