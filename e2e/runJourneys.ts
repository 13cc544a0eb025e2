/*
 * Plays the end-to-end journeys and counts how they end. The journey files are loaded first, as
 * each adds its journeys to a shared list when it runs; only then is the list filtered by name.
 * The chosen ones go to runOnPhones, which hands each a browser, an emptied log and a reset
 * sandbox. A journey passes if its steps succeed in time and the sandbox's books balance
 * afterwards.
 */
import { mkdirSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { findBookErrors } from '../sandbox/books';
import { projectRoot } from '../scripts/expo';
import type { ApplicationUnderTest } from './ApplicationUnderTest';
import { declineInvitations } from './declineInvitations';
import { hideDebugBubble } from './hideDebugBubble';
import { idleSoon } from './idleSoon';
import { type Journey, journeys } from './journey';
import { openPhone } from './launchBrowser';
import { Phone } from './Phone';
import { type Bench, runOnPhones } from './runOnPhones';

/** Far more than they take, even on a machine that is busy with the other checks. */
const STEP_TIMEOUT = 30_000;
const JOURNEY_TIMEOUT = 240_000;

export type Outcome = { passed: number; failed: number };

const screenshots = join(projectRoot, '.cache', 'journeys');

/** Runs the journeys whose name contains the text. */
export async function runJourneys(
  application: ApplicationUnderTest,
  filter = '',
): Promise<Outcome> {
  for (const file of readdirSync(__dirname).filter((name) => name.endsWith('.journey.ts'))) {
    require(join(__dirname, file));
  }
  const chosen = journeys.filter(({ name }) => name.includes(filter));
  // Otherwise a mistyped filter would end as 0 passed and 0 failed, which looks like success.
  if (chosen.length === 0) throw new Error(`No journey's name contains "${filter}".`);

  const outcome: Outcome = { passed: 0, failed: 0 };
  await runOnPhones(application, chosen, async (journey, bench) => {
    // A journey that is skipped here counts neither as passed nor as failed.
    if (journey.needsBuild && !application.directory) {
      console.log(`  - ${journey.name}: only in a build`);
      return;
    }
    const passed = await runJourney(journey, application, bench);
    outcome[passed ? 'passed' : 'failed'] += 1;
  });
  return outcome;
}

async function runJourney(
  { name, run, meetsInvitations, usesDebugTools }: Journey,
  application: ApplicationUnderTest,
  { browser, sandbox, log }: Bench,
): Promise<boolean> {
  const started = Date.now();
  const context = await openPhone(browser);
  context.setDefaultTimeout(STEP_TIMEOUT);
  await idleSoon(context);
  const page = await context.newPage();
  // The page's errors go into the same log as the sandbox's calls, so the trail of a failure shows
  // both in the order they came.
  page.on('pageerror', (error) => log.push(`Error on the page: ${error.message}`));
  page.on('console', (message) => {
    if (message.type() === 'error') log.push(`Console: ${message.text()}`);
  });
  try {
    if (!meetsInvitations) await declineInvitations(page);
    if (!usesDebugTools) await hideDebugBubble(context);
    await withinTime(run(new Phone(page, sandbox, application)));
    const errors = findBookErrors(sandbox.world());
    if (errors.length > 0) throw new Error(`The books don't balance.\n${errors.join('\n')}`);
    console.log(`  ✓ ${name} (${seconds(started)})`);
    return true;
  } catch (error) {
    mkdirSync(screenshots, { recursive: true });
    const picture = join(screenshots, `${name.replace(/[^\p{L}\p{N}]+/gu, '-')}.png`);
    // A screenshot that fails must not hide the error that is about to be told.
    await page.screenshot({ path: picture }).catch(() => {});
    const trail = log.slice(-20).map((line) => `\n      ${line}`);
    console.log(`  ✗ ${name} (${seconds(started)})\n    ${describe(error)}`);
    console.log(`    Screenshot: ${picture}\n    What came before:${trail.join('')}`);
    return false;
  } finally {
    await context.close();
  }
}

/**
 * The race doesn't stop a journey that is late. It is closing the context in runJourney that ends
 * its pending steps.
 */
async function withinTime(journey: Promise<void>): Promise<void> {
  let timer: NodeJS.Timeout | undefined;
  const late = new Promise<never>((_, reject) => {
    const fail = () => reject(new Error(`Not done after ${JOURNEY_TIMEOUT / 1000} s.`));
    timer = setTimeout(fail, JOURNEY_TIMEOUT);
  });
  // A timer left running would keep the process alive for up to 240 s after the last journey.
  await Promise.race([journey, late]).finally(() => clearTimeout(timer));
}

function describe(error: unknown): string {
  const text = error instanceof Error ? (error.stack ?? error.message) : String(error);
  return text.replaceAll('\n', '\n    ');
}

/**
 * For example, 12,345 ms are told as "12.3 s".
 */
function seconds(since: number): string {
  return `${((Date.now() - since) / 1000).toFixed(1)} s`;
}
