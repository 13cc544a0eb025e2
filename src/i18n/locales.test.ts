import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { IntlMessageFormat } from 'intl-messageformat';
import { locales, type MessageKey } from './locales';
import type { Messages } from './message';
import { messageInventory } from './messageInventory.fixture';
import { additionalMessages } from './messages/additions';

const keys = Object.keys(locales.en) as MessageKey[];

/** Holds braces among the characters it lists, and is only read as it stands. */
const neverFormatted: MessageKey[] = ['rule_payee_account_name'];

/** The Chinese text of these does without the value. */
const placeholderInEnglishOnly: MessageKey[] = [
  'apply_guide_pirel_title',
  'repayment_enter_sgd',
  'virtual_account_info_singa_title3',
];

const blankOnPurpose: MessageKey[] = ['Partivo_label_sep', 'routeName_cardPinRelust'];

const formattedKeys = keys.filter((key) => !neverFormatted.includes(key));

function placeholdersOf(message: string): string[] {
  const names = Array.from(message.matchAll(/\{(\w+)\}/g), ([, name = '']) => name);
  return [...new Set(names)].sort();
}

function parsedPlaceholdersOf(message: string): string[] {
  const plainText = 0;
  const plainValue = 1;
  const elements = new IntlMessageFormat(message, 'en', undefined, { ignoreTag: true }).getAst();
  const names = elements.flatMap((element) => {
    if (element.type === plainText) return [];
    if (element.type === plainValue) return [element.value];
    throw new Error(`"${message}" holds more than texts and plain values`);
  });
  return [...new Set(names)].sort();
}

test('the inventory has every key, except the additions', () => {
  expect(keys.filter((key) => !messageInventory.has(key)).sort()).toEqual(
    Object.keys(additionalMessages).sort(),
  );
});

test('every key stands in one module only', () => {
  const folder = join(__dirname, 'messages');
  const keysOfModules = readdirSync(folder).flatMap((file) => {
    const module: Record<string, Messages> = jest.requireActual(join(folder, file));
    return Object.values(module).flatMap(Object.keys);
  });
  expect(keysOfModules.sort()).toEqual([...keys].sort());
});

test.each(['en', 'zh'] as const)('every message of the "%s" table parses', (language) => {
  for (const key of formattedKeys) {
    const message = locales[language][key];
    expect([key, parsedPlaceholdersOf(message)]).toEqual([key, placeholdersOf(message)]);
  }
});

test('both languages use the same placeholders', () => {
  const differing = formattedKeys.filter(
    (key) => `${placeholdersOf(locales.en[key])}` !== `${placeholdersOf(locales.zh[key])}`,
  );
  expect(differing.sort()).toEqual(placeholderInEnglishOnly);
});

test('no text is blank by mistake', () => {
  const blank = keys.filter((key) => !locales.en[key].trim() || !locales.zh[key].trim());
  expect(blank.sort()).toEqual(blankOnPurpose);
});
