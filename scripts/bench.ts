/*
 * Exports the application for web and Android, and an empty one for comparison, into one temporary
 * directory, then prints a line for each figure. Browsers open the web builds to time the start
 * and the home tab, while the Android bundle is only weighed. Measurements run one after another,
 * since work done at the same time would distort them.
 */
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { readSandboxSettings } from '../sandbox/settings';
import { sealEnvelope } from '../src/engine/http/sealEnvelope';
import { measureDrawing } from './benchDrawing';
import { measureHome } from './benchHome';
import { compareStarts } from './benchStart';
import { buildEnvironment, exportApplication, runExpo } from './expo';
import { exportEmptyApplication } from './exportEmptyApplication';
import { median } from './median';
import { readBundles } from './readBundles';
import { runScript } from './runScript';
import { withTemporaryDirectory } from './withTemporaryDirectory';

const SEALED_REQUESTS = 2000;

/** Prints the figures that tell whether the application grew slower or heavier. */
function bench(): Promise<void> {
  return withTemporaryDirectory(async (directory) => {
    const web = join(directory, 'web');
    const android = join(directory, 'android');
    const empty = join(directory, 'empty');
    // As customers have it, without the tools of test builds.
    buildEnvironment.VELK_APP_MODE = 'prod';
    // Expo's processes are started with the shared `buildEnvironment`, so the mode must stand
    // there before this first export.
    await exportApplication('web', web);
    // Without a source map the bundle would carry its debug data.
    await runExpo(['export', '--platform', 'android', '--source-maps', '--output-dir', android]);
    await exportEmptyApplication(empty);

    const starts = await compareStarts(web, empty);
    const { application, modules, files } = starts;
    // Counts what the page fetched during its first, preparing visit; a script asked for later
    // adds nothing here.
    print('Web, as far as loaded', describeFiles(files));
    print('Android bundle', describeFiles(readBundles(android)));
    print('Start to the sign-in', compare(application.time, starts.empty.time));
    print('… work of its thread', compare(application.work, starts.empty.work));
    print('… modules run', `${modules}`);
    print('Sealing a 2 KB request', timeSealing());

    // These awaits run in order, so the three sign-ins don't compete for the machine. Each figure
    // gets its own median, so the two printed may come from different runs.
    const homes = [await measureHome(web), await measureHome(web), await measureHome(web)];
    const filledAfter = median(homes.map((home) => home.filledAfter));
    print('Sign-in to a filled home', `${Math.round(filledAfter)} ms`);
    print('Home drawn for a refresh', `${median(homes.map((home) => home.drawings))} times`);

    for (const [screen, time] of await measureDrawing())
      print(`${screen} by Android views`, `${time} ms`);
  });
}

function print(name: string, figure: string): void {
  console.log(`${name.padEnd(26)}${figure}`);
}

/** A figure of the application beside that of an empty one on the same machine. */
function compare(time: number, emptyTime: number): string {
  // Taken from the unrounded times: 900 ms against 600 ms gives 1.50.
  const ratio = (time / emptyTime).toFixed(2);
  return `${Math.round(time)} ms, ${ratio} × an empty application (${Math.round(emptyTime)} ms)`;
}

function describeFiles(files: Buffer[]): string {
  const size = files.reduce((sum, file) => sum + file.length, 0);
  // Each file is packed by itself, so what two files have in common is counted in both.
  const packed = files.reduce((sum, file) => sum + gzipSync(file).length, 0);
  return `${kilobytes(size)}, packed ${kilobytes(packed)}`;
}

function kilobytes(bytes: number): string {
  return `${Math.round(bytes / 1024)} KB`;
}

function timeSealing(): string {
  // Read before the clock starts, so that the figure leaves it out.
  const keys = readSandboxSettings();
  const envelope = {
    device: { id: 'bench', name: 'bench', platform: 'android', model: 'bench' },
    source: 'APP',
    appName: 'Velk-Rovuv',
    body: { text: 'x'.repeat(2048) },
    token: 'x'.repeat(48),
    startTime: 0,
  } as const;
  const target = { method: 'POST', path: '/bench', version: '3.0.0', mode: '21' };
  const seal = { requestKey: 'a'.repeat(16), nonce: '0'.repeat(32), time: '0' };
  // Timing each call by itself lets the median pass over slow first calls and pauses, which an
  // average would include.
  const times = Array.from({ length: SEALED_REQUESTS }, () => {
    const started = performance.now();
    sealEnvelope(envelope, target, seal, keys);
    return performance.now() - started;
  });
  return `${median(times).toFixed(3)} ms`;
}

runScript(bench);
