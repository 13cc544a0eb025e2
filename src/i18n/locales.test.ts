/*
 * Checks the message tables against the rest of the application. The keys come from the merged
 * English table; the tests compare them with the inventory of keys that screens may name, with the
 * modules in the messages folder and with the formatter's own reading of the texts, and one
 * searches the source files for colons typed after a label. Known exceptions stand in the lists at
 * the top and are compared exactly. An exception that no longer applies therefore fails its test
 * just as a new mistake does, and has to be taken off its list.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { IntlMessageFormat } from 'intl-messageformat';
import { isMessageKey, locales, type MessageKey } from './locales';
import type { Messages } from './message';
import { messageInventory } from './messageInventory.fixture';

/**
 * `Object.keys` gives plain strings, hence the cast. Both language tables are built from the same
 * merged messages, so the English keys stand for the Chinese ones too.
 */
const keys = Object.keys(locales.en) as MessageKey[];

/** Holds braces among the characters it lists, and is only read as it stands. */
const neverFormatted: MessageKey[] = ['rule_payee_account_name'];

/** The Chinese text of these does without the value. */
const placeholderInEnglishOnly: MessageKey[] = [
  'apply_guide_pirel_title',
  'repayment_enter_sgd',
  'virtual_account_info_singa_title3',
];

/**
 * Compared as it stands with a sorted result, so it must be kept in the order of `sort`, which
 * puts capitals before small letters: "Partivo" comes before "routeName". The same holds for
 * `placeholderInEnglishOnly`.
 */
const blankOnPurpose: MessageKey[] = ['Partivo_label_sep', 'routeName_cardPinRelust'];

/** Nobody has worded these yet, and no screen shows them. */
const unworded = `
  Earnings_history_Cash_back_title Earnings_history_Investment_amount_title
  Earnings_history_Mileage_redemption_title apply_form_country apply_form_floor apply_form_floor_tips
  apply_form_unit_tips campaign_bind_success_inactive_desc card_activate card_activate_tip card_forbids
  ormint_webIion_btnTitle remitto_cash_purpose remitto_detail_confirm_received remitto_not_received
  repayment_devault_pay_desc routeName_credit routeName_titlePay routeName_titleReceive
  tessary_cell_repayment vtoken_stavel_link1 vtoken_stavel_link2 vtoken_stavel_link3 vtoken_where_link`;

/**
 * What the placeholder checks work on. The other tests still cover the keys left out here.
 */
const formattedKeys = keys.filter((key) => !neverFormatted.includes(key));

/**
 * Reads placeholders by pattern alone: "{b} of {a}, {b}" gives ["a", "b"]. Repeats and word order
 * are dropped, since a translation may name a value twice or in another place.
 */
function placeholdersOf(message: string): string[] {
  const names = Array.from(message.matchAll(/\{(\w+)\}/g), ([, name = '']) => name);
  return [...new Set(names)].sort();
}

/**
 * Reads the placeholders as the formatter understands them, for comparison with the pattern of
 * `placeholdersOf`. The two differ when an apostrophe stands right before a brace: in "'{amount}'"
 * the pattern finds `amount`, but the formatter takes the braces as quoted text and would never
 * fill in the value.
 */
function parsedPlaceholdersOf(message: string): string[] {
  // The numbers by which the formatter's syntax tree marks literal text and a simple argument.
  const plainText = 0;
  const plainValue = 1;
  // With `ignoreTag`, angle brackets count as ordinary text instead of markup. The language passed
  // is English for both tables, since only the syntax tree is read and nothing is formatted.
  const elements = new IntlMessageFormat(message, 'en', undefined, { ignoreTag: true }).getAst();
  const names = elements.flatMap((element) => {
    if (element.type === plainText) return [];
    if (element.type === plainValue) return [element.value];
    // Plurals, selections, and number or date formats end here, so messages are held to bare
    // `{name}` placeholders, the only form that `placeholdersOf` recognises.
    throw new Error(`"${message}" holds more than texts and plain values`);
  });
  return [...new Set(names)].sort();
}

test('no key that the screens may name is missing', () => {
  // Spread into an array because a set has no `filter`.
  const missing = [...messageInventory].filter((key) => !isMessageKey(key));
  // The match is exact both ways: a key without a text fails unless it is listed in `unworded`,
  // and a listed key fails once it has been given its text.
  expect(missing.sort()).toEqual(unworded.trim().split(/\s+/).sort());
});

test('every key stands in one module only', () => {
  const folder = join(__dirname, 'messages');
  // Goes by the folder and not by the imports of `locales`, so a module that was written but never
  // merged shows up as surplus keys.
  const keysOfModules = readdirSync(folder).flatMap((file) => {
    const module: Record<string, Messages> = jest.requireActual(join(folder, file));
    // Takes each export of a module for a message table, so a helper exported from that folder
    // would add its own property names and fail the test.
    return Object.values(module).flatMap(Object.keys);
  });
  // Neither list has its repeats removed. A key in two modules stands twice on the left but once
  // on the right, because merging keeps only the later text and says nothing.
  expect(keysOfModules.sort()).toEqual([...keys].sort());
});

test.each(['en', 'zh'] as const)('every message of the "%s" table parses', (language) => {
  for (const key of formattedKeys) {
    const message = locales[language][key];
    // The key is put on both sides so that a failure names the message. A text that the formatter
    // can't parse throws before the comparison.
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
  // Trimming makes a text of spaces alone count as blank, and one blank language is enough to list
  // the key.
  const blank = keys.filter((key) => !locales.en[key].trim() || !locales.zh[key].trim());
  expect(blank.sort()).toEqual(blankOnPurpose);
});

test('a label ends as its language writes it, except in what is copied', () => {
  // The folder above this one, so the search covers all the source and not only the translations.
  const source = join(__dirname, '..');
  const files = readdirSync(source, { recursive: true, encoding: 'utf8' });
  // Looks for a translated label followed by a colon typed in the code, as in `{t('some_key')}:`
  // or with one space before the colon. The colon belongs in the message, where each language can
  // use its own sign.
  const ownColons = files
    .filter((file) => /\.tsx?$/.test(file) && !file.startsWith('debug'))
    .filter((file) => /\bt\([^()]*\)\} ?:/.test(readFileSync(join(source, file), 'utf8')));
  // The paths are relative to the source folder and built with `join`, so that they match
  // whichever separator the system uses.
  expect(ownColons).toEqual([join('features', 'cards', 'offers', 'CardInfoShow.tsx')]);
});
