/*
 * Covers the two formatters by tables, then drives the whole section by pressing its rows and
 * reading the texts that follow. The image cache and the update service are replaced by mocks,
 * while the time of the last update goes through the secure store, whose entry is deleted before
 * each test.
 */
import { render, screen } from '@testing-library/react-native';
import * as imageCache from '@/platform/imageCache';
import { secureStore } from '@/platform/secureStore';
import * as updates from '@/platform/updates';
import { Application } from '@/testing/Application';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { AppInfoSection } from './AppInfoSection';
import { formatBytes } from './formatBytes';
import { formatTime } from './formatTime';

prepareScreenTests();

beforeEach(() => secureStore.deleteItem('updateTime'));

async function open() {
  render(<AppInfoSection />, { wrapper: Application });
  await pass();
}

it.each([
  [undefined, '-'],
  [1023, '1023 B'],
  [1536, '1.5 KB'],
  [1_048_576, '1.00 MB'],
])('writes %s bytes as %s', (size, text) => expect(formatBytes(size)).toBe(text));

// The expected texts hold for a time zone five hours behind UTC: 01:02 on 7 March becomes 20:02 on
// 6 March. A text that is no date comes back unchanged.
it.each([
  [null, '-'],
  ['2026-03-07T01:02:03.000Z', '2026-03-06 20:02:03'],
  ['Sat, 07 Mar 2026 01:02:03 GMT', '2026-03-06 20:02:03'],
  ['yesterday', 'yesterday'],
])('writes the time %s as %s', (time, text) => expect(formatTime(time)).toBe(text));

it('empties the image cache once and measures it again, also when that fails', async () => {
  const cache = { getSize: jest.fn(async () => 2048), clear: jest.fn(async () => {}) };
  jest.replaceProperty(imageCache, 'imageCache', cache);
  await open();
  screen.getByText('2.0 KB');

  // Set before the press, because the size is read again as soon as clearing is over. The three
  // reads counted at the end are the first load, the one after the success and the one after the
  // failure.
  cache.getSize.mockResolvedValue(0);
  await press('Clear image cache');
  screen.getByText('Image cache cleared');
  screen.getByText('0 B');

  cache.clear.mockRejectedValue(new Error('busy'));
  await press('Clear image cache');
  screen.getByText('Error: busy');
  expect(cache.getSize).toHaveBeenCalledTimes(3);
});

it('says what a build without the module for web pages lacks', async () => {
  await open();
  await press('Clear H5 cache');
  screen.getByText('Error: WebViewCache native module missing, rebuild the app');
});

describe('the check for an update', () => {
  const createdAt = '2026-03-07T01:02:03.000Z';
  // `jest.spyOn` returns the existing spy when a method is already spied on, so each of these
  // calls serves both to set a result and to inspect the calls.
  const service = {
    check: () => jest.spyOn(updates, 'checkForUpdate'),
    download: () => jest.spyOn(updates, 'fetchUpdate'),
    restart: () => jest.spyOn(updates, 'restart'),
  };

  beforeEach(() => {
    service.check().mockResolvedValue({ createdAt });
    service.download().mockResolvedValue(true);
    service.restart().mockResolvedValue();
  });

  it('ends where there is none', async () => {
    service.check().mockResolvedValue(undefined);
    await open();
    await press('Check for hot update');
    screen.getByText('Already the latest version');
    expect(service.download()).not.toHaveBeenCalled();
  });

  it('notes the time of a downloaded update before the restart', async () => {
    // The expectation sits inside the restart, since afterwards nobody could tell which came
    // first. The noted text is the same moment as `createdAt`, written in the UTC form of HTTP
    // dates.
    service.restart().mockImplementation(async () => {
      expect(await secureStore.getItem('updateTime')).toBe('Sat, 07 Mar 2026 01:02:03 GMT');
    });
    await open();
    await press('Check for hot update');
    screen.getByText('Restarting...');
    expect(service.restart()).toHaveBeenCalledTimes(1);
  });

  it('leaves everything as it is when the download fails, and can be tried again', async () => {
    // Fails once only; the second press falls back to the successful download set in `beforeEach`.
    service.download().mockRejectedValueOnce(new Error('offline'));
    await open();
    await press('Check for hot update');
    screen.getByText('Error: offline');
    expect(await secureStore.getItem('updateTime')).toBeNull();

    await press('Check for hot update');
    screen.getByText('Restarting...');
  });
});
