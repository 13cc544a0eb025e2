import type { Page } from 'playwright-core';
import type { Fault } from '../sandbox/world/Faults';
import { sharedCalls, sharingScreens } from './faultedScreens';
import { hearComplaints } from './hearComplaints';
import { journey } from './journey';
import type { Phone } from './Phone';
import { leave, open } from './visitScreen';

const ways: Record<string, Omit<Fault, 'path'>> = {
  'are refused': { code: 5, msg: 'Not now.' },
  'end with status 500': { status: 500 },
  'bring nothing': { distortion: 'missing' },
  'have a null in each list': { distortion: 'null entries' },
};

/** Without data these say that there is no account, which is no fault. */
const accountCalls = [
  '/velk-virtual-account/v3/virtualAccount/accountLimitInfos',
  '/velk-virtual-account/v3/virtualAccount/accountBasicInfos',
];

/** What stands for something that isn't known, with the reasons that the faults above bring. */
const UNKNOWN =
  /^(-|S\$ -|US\$ -|.* \(-\)|Couldn't load|Loading failed. Tap to retry|Retry|Not now\.|Request failed with status code 500)$/;

for (const [name, fault] of Object.entries(ways)) {
  journey(
    `Nothing false is claimed when shared calls ${name} from the sign-in on`,
    async (phone) => {
      const { faults } = phone.sandbox.world();
      const complaints: string[] = [];
      await hearComplaints(phone.page, (text) => complaints.push(text));
      const quiet = watchCalls(phone);
      const truth = await readAll(phone, async () => {
        await quiet(1000);
        // Long lists load their further pages.
        await phone.page.mouse.move(180, 600);
        await phone.page.mouse.wheel(0, 5000);
        await quiet(1000);
      });
      const calls = sharedCalls.filter(
        (path) => fault.distortion !== 'missing' || !accountCalls.includes(path),
      );
      for (const failing of [...calls.map((path) => [path]), calls]) {
        for (const path of failing)
          faults.order({ ...fault, path, times: Number.POSITIVE_INFINITY });
        const seen = await readAll(phone, () => quiet(300));
        faults.clear();
        const attempt = failing.length === 1 ? failing[0] : 'all';
        for (const [title, { texts, hasWayOn }] of seen) {
          if (!hasWayOn) complaints.push(`${attempt}, ${title}: no way on`);
          const known = truth.get(title)?.texts ?? [];
          const claims = texts.filter((text) => !known.includes(text) && !UNKNOWN.test(text));
          if (claims.length > 0) complaints.push(`${attempt}, ${title}: ${claims.join(' | ')}`);
        }
      }
      if (complaints.length > 0) throw new Error(complaints.join('\n'));
    },
  );
}

type Reading = { texts: string[]; hasWayOn: boolean };

/** Signs in as on a new phone, and reads every screen. */
async function readAll(phone: Phone, quiet: () => Promise<void>): Promise<Map<string, Reading>> {
  const { page } = phone;
  await forgetAll(page);
  await phone.signIn();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  const read = new Map<string, Reading>();
  for (const screen of sharingScreens) {
    const { opens, shows } = screen;
    await open(phone, screen);
    const hasWayOn = (texts: string[]) =>
      texts.some((text) => text === 'Retry' || text.match(shows));
    await quiet();
    let texts = await page.evaluate(readTexts);
    // A busy machine draws it later.
    for (let turn = 0; turn < 50 && !hasWayOn(texts); turn += 1) {
      await page.waitForTimeout(100);
      texts = await page.evaluate(readTexts);
    }
    read.set('tab' in opens ? opens.tab : opens.route, { texts, hasWayOn: hasWayOn(texts) });
    if ('route' in opens) await leave(phone, screen);
  }
  return read;
}

/** Line by line, without the tabs behind the one in front. */
function readTexts(): string[] {
  const behind = [...document.querySelectorAll<HTMLElement>('[aria-hidden=true]')];
  const displays = behind.map(({ style }) => style.display);
  for (const { style } of behind) style.display = 'none';
  // biome-ignore lint/performance/useDomNodeTextContent: what isn't drawn claims nothing.
  const lines = document.body.innerText.split('\n');
  behind.forEach(({ style }, index) => {
    style.display = displays[index] ?? '';
  });
  return lines.map((line) => line.trim()).filter(Boolean);
}

/** Leaves the phone as it was before the application was first opened. */
async function forgetAll(page: Page): Promise<void> {
  const { origin } = new URL(page.url());
  if (origin === 'null') return;
  // An open application would write down again what it knows.
  await page.goto('about:blank');
  const browser = await page.context().newCDPSession(page);
  await browser.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' });
  await browser.detach();
}

/** Gives what waits until the application has had its answers, and has drawn them. */
function watchCalls({ page }: Phone): (silence: number) => Promise<void> {
  let lastChange = 0;
  let running = 0;
  const count = (change: number) => () => {
    running += change;
    lastChange = Date.now();
  };
  page.on('request', count(1));
  page.on('requestfinished', count(-1));
  page.on('requestfailed', count(-1));
  return async (silence) => {
    const deadline = Date.now() + 5000;
    lastChange = Date.now();
    while (Date.now() < deadline && (running > 0 || Date.now() - lastChange < silence)) {
      await page.waitForTimeout(50);
    }
  };
}
