import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser, BrowserContext, Page } from 'playwright-core';
import { type ApplicationUnderTest, exportedApplication } from '../e2e/ApplicationUnderTest';
import { launchBrowser, openPhone } from '../e2e/launchBrowser';
import { createSandbox, type Sandbox } from '../sandbox/createSandbox';
import { median } from './median';

const STARTS = 9;

/** An exported build, and where its first screen can be pressed on a phone that knows it. */
type Build = { directory: string; firstControl: string; prepare?: (page: Page) => Promise<void> };

type Start = {
  /** Milliseconds until the first screen can be read and pressed. */
  time: number;
  /** Milliseconds of processor time that the page's main thread took. */
  work: number;
};

type StartFigures = {
  application: Start;
  empty: Start;
  /** How many modules of the application ran before its first screen stood. */
  modules: number;
  /** The scripts and styles that the application's page loaded. */
  files: Buffer[];
};

/**
 * Starts an application and an empty one by turns, so that both meet the same machine, each on a
 * phone where it was opened before.
 */
export async function compareStarts(directory: string, empty: string): Promise<StartFigures> {
  const known = await KnownPhone.take({
    directory,
    firstControl: 'input',
    prepare: async (page) => {
      await page.getByRole('button', { name: 'Continue' }).click();
      await page.getByRole('button', { name: 'Login' }).waitFor();
    },
  });
  const other = await KnownPhone.take({ directory: empty, firstControl: '[tabindex="0"]' });
  try {
    const starts: Start[] = [];
    const emptyStarts: Start[] = [];
    for (let turn = 0; turn < STARTS; turn += 1) {
      starts.push(await known.start());
      emptyStarts.push(await other.start());
    }
    return {
      application: medianStart(starts),
      empty: medianStart(emptyStarts),
      modules: await known.countModules(),
      files: known.files,
    };
  } finally {
    await known.close();
    await other.close();
  }
}

function medianStart(starts: Start[]): Start {
  return {
    time: median(starts.map(({ time }) => time)),
    work: median(starts.map(({ work }) => work)),
  };
}

/** A phone on which a build was opened once. */
class KnownPhone {
  private constructor(
    private readonly build: Build,
    private readonly application: ApplicationUnderTest,
    private readonly sandbox: Sandbox,
    private readonly browser: Browser,
    private readonly context: BrowserContext,
    readonly files: Buffer[],
  ) {}

  static async take(build: Build): Promise<KnownPhone> {
    const sandbox = createSandbox({ application: { directory: build.directory } });
    const application = exportedApplication(build.directory);
    const browser = await launchBrowser(application, await sandbox.listen(0));
    const context = await openPhone(browser);
    const page = await context.newPage();
    const files: Buffer[] = [];
    page.on('response', (response) => {
      const { origin, pathname } = new URL(response.url());
      if (origin !== application.address || !/\.(js|css)$/.test(pathname)) return;
      files.push(readFileSync(join(build.directory, pathname)));
    });
    await page.goto(application.address);
    await build.prepare?.(page);
    await page.waitForTimeout(1000);
    await page.close();
    return new KnownPhone(build, application, sandbox, browser, context, files);
  }

  async start(): Promise<Start> {
    const page = await this.context.newPage();
    const tools = await this.context.newCDPSession(page);
    await tools.send('Performance.enable', { timeDomain: 'threadTicks' });
    const time = await this.openFirstScreen(page);
    const { metrics } = await tools.send('Performance.getMetrics');
    const work = metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0;
    await page.close();
    return { time, work: work * 1000 };
  }

  async countModules(): Promise<number> {
    const page = await this.context.newPage();
    await page.addInitScript(COUNT_MODULES);
    await this.openFirstScreen(page);
    const count = await page.evaluate<number>('modulesRun');
    await page.close();
    return count;
  }

  async close(): Promise<void> {
    await this.browser.close();
    await this.sandbox.close();
  }

  /** Looks at each picture that the page draws. Playwright's own clicks would try only now and then. */
  private async openFirstScreen(page: Page): Promise<number> {
    await page.goto(this.application.address, { waitUntil: 'commit' });
    const time = await page.waitForFunction(pressableSince, this.build.firstControl);
    return Number(await time.jsonValue());
  }
}

/** Runs in the page: since it was opened, if nothing lies on the control any more. */
function pressableSince(selector: string): number | false {
  return (
    Array.from(document.querySelectorAll(selector)).some((control) => {
      const { x, y, width, height } = control.getBoundingClientRect();
      return control.contains(document.elementFromPoint(x + width / 2, y + height / 2));
    }) && performance.now()
  );
}

/** The bundle hands each module to `__d` as a function, which it calls when the module is wanted. */
const COUNT_MODULES = `
  globalThis.modulesRun = 0;
  let define;
  Object.defineProperty(globalThis, '__d', {
    set: (given) => { define = given; },
    get: () => (run, ...rest) =>
      define((...values) => { globalThis.modulesRun += 1; return run(...values); }, ...rest),
  });
`;
