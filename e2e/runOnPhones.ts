import { availableParallelism } from 'node:os';
import type { Browser } from 'playwright-core';
import { createSandbox, type Sandbox } from '../sandbox/createSandbox';
import type { ApplicationUnderTest } from './ApplicationUnderTest';
import { launchBrowser } from './launchBrowser';

/** What each task gets: a sandbox as it starts, whose calls are told in the log. */
export type Bench = { browser: Browser; sandbox: Sandbox; log: string[] };

/** Works the tasks off, several at once, each with a browser and a sandbox to itself. */
export async function runOnPhones<Task>(
  application: ApplicationUnderTest,
  tasks: readonly Task[],
  run: (task: Task, bench: Bench) => Promise<void>,
): Promise<void> {
  const { address, directory } = application;
  const waiting = [...tasks];
  const runner = async () => {
    const log: string[] = [];
    const sandbox = createSandbox({
      application: directory ? { directory } : { address },
      report: (line) => log.push(line),
    });
    const browser = await launchBrowser(application, await sandbox.listen(0));
    try {
      for (let next = waiting.shift(); next; next = waiting.shift()) {
        log.length = 0;
        sandbox.reset();
        await run(next, { browser, sandbox, log });
      }
    } finally {
      await browser.close();
      await sandbox.close();
    }
  };
  const runners = Math.min(tasks.length, Math.max(1, Math.floor(availableParallelism() / 2)));
  await Promise.all(Array.from({ length: runners }, runner));
}
