/*
 * Lets the watcher follow a real temporary folder and counts its reports after each kind of
 * change. The steps build on one another, as the file written first is then touched, rewritten and
 * at last removed.
 */
import { mkdirSync, mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { followChanges } from './followChanges';

test('tells of files that are written, added and removed, but not of those only read', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'followed-'));
  const below = join(folder, 'below');
  const file = join(below, 'calls.ts');
  mkdirSync(below);
  writeFileSync(file, 'one');
  const writtenAt = new Date(2026, 0, 1);
  // With the time of writing fixed, the first step below can change the time of reading alone.
  utimesSync(file, writtenAt, writtenAt);
  const onChange = jest.fn();
  const stop = followChanges(folder, onChange);
  const countAfter = async (act: () => void) => {
    onChange.mockClear();
    act();
    // Longer than the 200 ms in which the watcher gathers events, so a burst has become one call
    // by now.
    await wait(500);
    return onChange.mock.calls.length;
  };

  expect(await countAfter(() => utimesSync(file, new Date(), writtenAt))).toBe(0);
  expect(await countAfter(() => writeFileSync(file, 'two'))).toBe(1);
  expect(await countAfter(() => writeFileSync(join(below, 'more.ts'), 'new'))).toBe(1);
  expect(await countAfter(() => rmSync(file))).toBe(1);
  stop();
  rmSync(folder, { recursive: true });
});
