import { copyFileSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import subsetFont from 'subset-font';
import { locales } from '../src/i18n/locales';
import { projectRoot } from './expo';
import { runScript } from './runScript';

const family = dirname(require.resolve('@fontsource-variable/roboto/package.json'));
const phoneFolder = join(projectRoot, 'assets', 'fonts');
const browserFolder = join(projectRoot, 'public', 'fonts');

/** A phone takes a file for each weight; "_bold" is how the framework finds the one of 700. */
const phoneFiles = {
  'Roboto.ttf': 400,
  'Roboto-Medium.ttf': 500,
  'Roboto-SemiBold.ttf': 600,
  'Roboto_bold.ttf': 700,
};

/** What customers and merchants of the region write, and whatever else the English texts hold. */
function charactersInUse(): string {
  const latin = Array.from({ length: 0xff - 0x1f }, (_, index) =>
    String.fromCharCode(0x20 + index),
  );
  return [...latin, ...'–—‘’“”•…€', ...Object.values(locales.en)].join('');
}

/**
 * npx tsx scripts/makeFonts.ts
 * Cuts the font of all texts down to the characters in use. To be run again when an English text
 * brings a new one.
 */
async function makeFonts(): Promise<void> {
  const font = readFileSync(join(family, 'files', 'roboto-latin-wght-normal.woff2'));
  const characters = charactersInUse();
  const cut = (targetFormat: 'truetype' | 'woff2', wght: number | { min: number; max: number }) =>
    subsetFont(font, characters, { targetFormat, variationAxes: { wght } });

  for (const folder of [phoneFolder, browserFolder]) {
    mkdirSync(folder, { recursive: true });
    copyFileSync(join(family, 'LICENSE'), join(folder, 'LICENSE'));
  }
  for (const [name, weight] of Object.entries(phoneFiles)) {
    writeFileSync(join(phoneFolder, name), await cut('truetype', weight));
  }
  const allWeights = { min: 400, max: 700 };
  writeFileSync(join(browserFolder, 'Roboto.woff2'), await cut('woff2', allWeights));
}

runScript(makeFonts);
