/*
 * Takes pictures of a screen of the application on several phones, one for each pair of language
 * and size. Each phone signs in, reaches the route by tapping a notification that carries the
 * parameters, and then taps the given texts, with a picture after each step. When a step fails,
 * that phone still leaves a picture and prints its latest log lines, and the exit code becomes 1.
 * Arguments are checked before the folder is made.
 */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import type { Language } from '../sandbox/wire/Language';
import { runScript } from '../scripts/runScript';
import { findApplication } from './ApplicationUnderTest';
import { declineInvitations } from './declineInvitations';
import { hideDebugBubble } from './hideDebugBubble';
import { openPhone } from './launchBrowser';
import { Phone } from './Phone';
import { runOnPhones } from './runOnPhones';

/**
 * The browser's locale goes with the language, so that dates and the application's first choice of
 * language fit the pictures.
 */
const locales = { en: 'en-SG', zh: 'zh-CN' };

/** Long enough for a screen's first answers and movements. */
const SETTLING_MS = 1200;

/**
 * npm run look -- FOLDER ROUTE [NAME=VALUE …] [--tap TEXT …]
 * Signs in, opens the route with the parameters, taps the texts one after another ("Profile|我的"
 * where the languages differ), and leaves a picture of every step in the folder: in both languages
 * and at both sizes, unless told otherwise. What the home asks is declined without "--invitations";
 * "--bubble --tap DEV" leads to the developers' tools.
 */
async function look(): Promise<void> {
  const { values, positionals } = parseArgs({
    options: {
      tap: { type: 'string', multiple: true, default: [] },
      language: { type: 'string', multiple: true, default: ['en', 'zh'] },
      size: { type: 'string', multiple: true, default: ['360x740', '412x915'] },
      customer: { type: 'string' },
      invitations: { type: 'boolean', default: false },
      bubble: { type: 'boolean', default: false },
      port: { type: 'string' },
    },
    allowPositionals: true,
  });
  const [folder, route, ...parameters] = positionals;
  if (!folder || !route) {
    throw new Error(
      'npm run look -- FOLDER ROUTE [NAME=VALUE …] [--tap TEXT …] [--language en|zh]\n' +
        '  [--size 360x740] [--customer 82345678] [--invitations] [--bubble] [--port N]; ROUTE "home" is the first tab',
    );
  }
  // Splits at the first "=" and keeps the rest whole: "a=b=c" gives a with the value "b=c". The
  // slice drops the empty piece that splitting by a group leaves at the end. A word without "="
  // has no value and vanishes from the JSON.
  const params = JSON.stringify(
    Object.fromEntries(parameters.map((pair) => pair.split(/=(.*)/s).slice(0, 2))),
  );
  const application = await findApplication(values.port ? Number(values.port) : undefined);
  // Two languages and two sizes, as by default, make four views. A wrong language throws here,
  // before a phone is started.
  const views = values.language.flatMap((language) =>
    values.size.map((size) => ({ language: readLanguage(language), size })),
  );
  mkdirSync(folder, { recursive: true });

  await runOnPhones(application, views, async ({ language, size }, { browser, sandbox, log }) => {
    // "412x915" gives 412 and 915; with "412" alone the height falls back to 740.
    const [width = 360, height = 740] = size.split('x').map(Number);
    const viewport = { width, height };
    const context = await openPhone(browser, { viewport, locale: locales[language] });
    context.setDefaultTimeout(15_000);
    const page = await context.newPage();
    page.on('pageerror', (error) => log.push(`Error on the page: ${error.message}`));
    const phone = new Phone(page, sandbox, application, language);
    // Both have to be in place before the application is first opened, further down.
    if (!values.invitations) await declineInvitations(page);
    if (!values.bubble) await hideDebugBubble(context);
    let step = 0;
    // Pictures are numbered from 0 on each phone, so the first of the home in English at 360 wide
    // is home-en-360-0.png.
    const takePicture = async () => {
      await page.waitForTimeout(SETTLING_MS);
      if (!values.invitations) await phone.findClear(page.locator('body'));
      const file = join(folder, `${route}-${language}-${width}-${step}.png`);
      await page.screenshot({ path: file });
      console.log(file);
      step += 1;
    };
    try {
      await phone.open();
      // The wait starts before the login is sent, since an answer that came earlier would be
      // missed.
      const signedIn = page.waitForResponse(/login\/password/);
      await phone.logIn(values.customer);
      await signedIn;
      await page.getByRole('tab').first().waitFor();
      // The home needs no notification: it is what stands there after sign-in.
      if (route !== 'home') await phone.tapNotification({ screen: route, params });
      await takePicture();
      for (const texts of values.tap) {
        // A text without a bar serves both languages.
        const [english = '', chinese = english] = texts.split('|');
        await phone.tapText(language === 'zh' ? chinese : english);
        await takePicture();
      }
    } catch (error) {
      // Shows where the phone got stuck. The error isn't thrown on, so the context below is still
      // closed, and the exit code tells of the failure.
      await takePicture();
      // Playwright's errors go on with a long call log, so the first line and the phone's last 15
      // entries are printed.
      const [reason] = String(error).split('\n');
      console.error(`${reason}\n  ${log.slice(-15).join('\n  ')}`);
      process.exitCode = 1;
    }
    await context.close();
  });
}

function readLanguage(text: string): Language {
  if (text === 'en' || text === 'zh') return text;
  throw new Error(`--language is "en" or "zh", not "${text}".`);
}

runScript(look);
