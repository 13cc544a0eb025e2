/*
 * Takes over the console and checks which lines reach the log and in what shape. Appended text
 * lands in a map instead of files. Each test logs first and then reads a day's file through
 * writtenLines, which lets the writing finish. The clock stands still until a test sets it.
 */
import { documentFiles } from '@/platform/fileSystem';
import { withWrittenLogs } from './logFiles';
import { takeOverConsole } from './takeOverConsole';

const mockFiles = new Map<string, string>();

jest.mock('@/platform/fileSystem', () => ({
  documentFiles: {
    appendText: async (name: string, text: string) =>
      mockFiles.set(name, (mockFiles.get(name) ?? '') + text),
  },
}));

const platformConsole = { ...console };
const platformError = jest.fn();

beforeEach(() => {
  // Months count from zero, so this is noon on 7 March, the day of the default file name.
  jest.useFakeTimers({ now: new Date(2025, 2, 7, 12), doNotFake: ['setTimeout'] });
  mockFiles.clear();
  platformError.mockClear();
  // Has to come before the takeover, which keeps the console.error it finds and reports its own
  // failures there.
  console.error = platformError;
  takeOverConsole();
});

afterEach(() => {
  jest.useRealTimers();
  Object.assign(console, platformConsole);
});

/** What the day's file holds, without the time stamps. */
async function writtenLines(file = 'logs_7-3-2025.txt'): Promise<string[]> {
  await withWrittenLogs(async () => undefined);
  const lines = (mockFiles.get(file) ?? '').split('\n').slice(0, -1);
  return lines.map((line) => line.replace(/^\S+ \S+ \| /, ''));
}

test('writes lines in order, redacted, and nothing of the plain ones', async () => {
  console.log('plain');
  console.debug('debug');
  console.info('[a] first', { token: 'x', n: 1 });
  console.warn('[b] second');
  expect(await writtenLines()).toHaveLength(2);
  console.error(new Error('third'));
  console.info('[a] first');

  expect(await writtenLines()).toEqual([
    'INFO | [a] first | {"token":"[REDACTED]","n":1}',
    'WARN | [b] second',
    expect.stringMatching(/^ERROR \| \[error\] \| \{"name":"Error","message":"third","stack":/),
    'INFO | [a] first',
  ]);
  expect(platformError).not.toHaveBeenCalled();
});

test('writes of an address only the page that it leads to', async () => {
  console.warn('[WebView] http error', {
    url: 'https://a.example.com/SSOLogin?ticket=T1#T2',
    n: 5,
  });
  console.info(
    "Could not open URL 'tamrix://pay?code=T3': no application",
    '{"to":"wss://b/c?d=T4"}',
  );

  expect(await writtenLines()).toEqual([
    'WARN | [WebView] http error | {"url":"https://a.example.com/SSOLogin","n":5}',
    `INFO | Could not open URL 'tamrix://pay': no application | {"to":"wss://b/c"}`,
  ]);
});

test('writes each line to the file of its own day', async () => {
  // No await stands between the two calls, so the clock already shows 8 March when any later step
  // runs. The first line keeps its day only if that is taken at the call.
  jest.setSystemTime(new Date(2025, 2, 7, 23, 59, 59, 999));
  console.info('late');
  jest.setSystemTime(new Date(2025, 2, 8));
  console.info('early');

  expect(await writtenLines('logs_7-3-2025.txt')).toEqual(['INFO | late']);
  expect(await writtenLines('logs_8-3-2025.txt')).toEqual(['INFO | early']);
});

test('writes a repeated warning once in ten seconds, counted from the one written', async () => {
  const start = Date.now();
  // After 9,999 ms the window is still open, after 10,000 it is not. Had the dropped line
  // restarted the count, the last would come 1 ms later and be dropped too. Texts that differ only
  // in digits count as repeats.
  for (const elapsed of [0, 9_999, 10_000]) {
    jest.setSystemTime(start + elapsed);
    console.warn(`after ${elapsed}`);
    console.error(`after ${elapsed}`);
  }

  expect(await writtenLines()).toEqual([
    'WARN | after 0',
    'ERROR | after 0',
    'WARN | after 10000',
    'ERROR | after 10000',
  ]);
});

test('forgets earlier warnings when there are too many to remember', async () => {
  const word = (index: number) => String.fromCharCode(0x4e00 + index);
  // No time passes, so only the limit frees a key. These 201 words bring the map past 200; word 0
  // is still known and dropped, word 201 empties the map, and then word 0 is new again.
  for (let index = 0; index < 201; index++) console.warn(word(index));
  console.warn(word(0));
  console.warn(word(201));
  console.warn(word(0));

  expect((await writtenLines()).slice(201)).toEqual([`WARN | ${word(201)}`, `WARN | ${word(0)}`]);
});

test('drops a line that the writing of another gives rise to', async () => {
  const chatty = () => 1;
  // Called while the outer line is being formatted, so the inner line is dropped. It returns
  // undefined, which JSON cannot show, hence the text [function].
  chatty.toJSON = () => console.info('again', chatty);
  console.info('once', chatty);
  console.info('after');

  expect(await writtenLines()).toEqual(['INFO | once | [function]', 'INFO | after']);
});

test('survives a value that cannot be logged', async () => {
  const broken = {
    get name() {
      throw new Error('no name');
    },
  };
  expect(() => console.info('broken', broken)).not.toThrow();
  console.info('after', 10n);

  expect(platformError).toHaveBeenCalledWith('[logging] persist failed:', expect.any(Error));
  expect(await writtenLines()).toEqual(['INFO | after | "10"']);
});

test('goes on after a line that could not be written', async () => {
  console.info('first');
  // Writes the first line out before the failure is set up, so that the single rejection falls on
  // the second.
  await writtenLines();
  jest.spyOn(documentFiles, 'appendText').mockRejectedValueOnce(new Error('busy'));
  console.info('lost');
  await writtenLines();
  console.info('third');

  expect(await writtenLines()).toEqual(['INFO | first', 'INFO | third']);
});
