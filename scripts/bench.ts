import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser } from 'playwright-core';
import { exportedApplication } from '../e2e/ApplicationUnderTest';
import { launchBrowser, openPhone } from '../e2e/launchBrowser';
import { createSandbox } from '../sandbox/createSandbox';
import { readSandboxSettings } from '../sandbox/settings';
import { sealEnvelope } from '../src/engine/http/sealEnvelope';
import { measureHome } from './benchHome';
import { exportApplication } from './expo';
import { exportEmptyApplication } from './exportEmptyApplication';
import { runScript } from './runScript';
import { withTemporaryDirectory } from './withTemporaryDirectory';

const PAGE_OPENINGS = 5;
const SEALED_REQUESTS = 2000;
const PRESSABLE = 'button, input, [role="button"], [tabindex="0"]';

/** Prints the figures that tell whether the application grew slower or heavier. */
function bench(): Promise<void> {
  return withTemporaryDirectory(async (directory) => {
    const web = join(directory, 'web');
    const android = join(directory, 'android');
    const empty = join(directory, 'empty');
    await exportApplication('web', web);
    await exportApplication('android', android);
    await exportEmptyApplication(empty);

    print('Web bundle', describeBundle(web));
    print('Android bundle', describeBundle(android));
    print('Opening to first press', await timeFirstPress(web));
    print('… an empty application', await timeFirstPress(empty));
    print('Sealing a 2 KB request', timeSealing());

    const homes = [await measureHome(web), await measureHome(web), await measureHome(web)];
    const filledAfter = median(homes.map((home) => home.filledAfter));
    print('Sign-in to a filled home', `${Math.round(filledAfter)} ms`);
    print('Home drawn for a refresh', `${median(homes.map((home) => home.drawings))} times`);
  });
}

function print(name: string, figure: string): void {
  console.log(`${name.padEnd(26)}${figure}`);
}

function describeBundle(directory: string): string {
  const files = readdirSync(directory, { recursive: true, encoding: 'utf8' })
    .filter((name) => /\.(js|hbc|css)$/.test(name))
    .map((name) => readFileSync(join(directory, name)));
  const size = files.reduce((sum, file) => sum + file.length, 0);
  const packed = files.reduce((sum, file) => sum + gzipSync(file).length, 0);
  return `${kilobytes(size)}, packed ${kilobytes(packed)}`;
}

function kilobytes(bytes: number): string {
  return `${Math.round(bytes / 1024)} KB`;
}

/** The median of several openings, each with nothing cached. */
async function timeFirstPress(directory: string): Promise<string> {
  const sandbox = createSandbox({ application: { directory } });
  const application = exportedApplication(directory);
  const browser = await launchBrowser(application, await sandbox.listen(0));
  try {
    const times: number[] = [];
    for (let opening = 0; opening < PAGE_OPENINGS; opening += 1) {
      times.push(await openPage(browser, application.address));
    }
    return `${Math.round(median(times))} ms`;
  } finally {
    await browser.close();
    await sandbox.close();
  }
}

async function openPage(browser: Browser, address: string): Promise<number> {
  const context = await openPhone(browser);
  const page = await context.newPage();
  const started = performance.now();
  await page.goto(address, { waitUntil: 'commit' });
  await page.locator(PRESSABLE).filter({ visible: true }).first().waitFor();
  const time = performance.now() - started;
  await context.close();
  return time;
}

function timeSealing(): string {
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
  const times = Array.from({ length: SEALED_REQUESTS }, () => {
    const started = performance.now();
    sealEnvelope(envelope, target, seal, keys);
    return performance.now() - started;
  });
  return `${median(times).toFixed(3)} ms`;
}

function median(values: number[]): number {
  return [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;
}

runScript(bench);
