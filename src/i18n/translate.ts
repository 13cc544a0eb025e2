import { IntlMessageFormat } from 'intl-messageformat';
import { createElement, Fragment, type ReactElement, type ReactNode } from 'react';
import type { Language } from '@/engine/store/slices/localizationSlice';
import { locales, type MessageKey } from './locales';

type TextValue = string | number;

export type TextValues = Readonly<Record<string, TextValue>>;

export type MessageValues = Readonly<Record<string, TextValue | ReactElement>>;

/** Optional key fields of records may be handed on as they are: no key gives the empty text. */
type OptionalKey = MessageKey | '' | null | undefined;

/**
 * Gives the text of a key. Without values the stored text comes back untouched, placeholders and
 * doubled apostrophes included; with values it is formatted. Display elements keep their place in
 * the flow of the text, so the result belongs inside one text component.
 */
export type Translate = {
  (key: OptionalKey, values?: TextValues): string;
  (key: OptionalKey, values: MessageValues): ReactNode;
};

type ParsedMessage = { format: IntlMessageFormat; placeholders: string[] };

const parsedMessages = new Map<string, ParsedMessage | null>();

/** Parses a message once. One that doesn't parse gives null and is shown as stored. */
function parsedMessage(message: string): ParsedMessage | null {
  const known = parsedMessages.get(message);
  if (known !== undefined) return known;

  const parsed = parse(message);
  parsedMessages.set(message, parsed);
  return parsed;
}

function parse(message: string): ParsedMessage | null {
  try {
    const format = new IntlMessageFormat(message, 'en', undefined, { ignoreTag: true });
    const placeholders = Array.from(message.matchAll(/\{(\w+)\}/g), ([, name = '']) => name);
    return { format, placeholders };
  } catch {
    return null;
  }
}

/** Fills a message in. A placeholder without a value stays empty rather than stopping the screen. */
function fill(message: string, values: MessageValues, numbers: Intl.NumberFormat): ReactNode {
  const parsed = parsedMessage(message);
  if (!parsed) return message;

  const shown = parsed.placeholders.map((name) => {
    const value = values[name] ?? '';
    return [name, typeof value === 'number' ? numbers.format(value) : value];
  });
  const text = parsed.format.format<ReactElement>(Object.fromEntries(shown));
  return Array.isArray(text) ? createElement(Fragment, null, ...text) : text;
}

function createTranslate(language: Language): Translate {
  const table = locales[language];
  const numbers = new Intl.NumberFormat(language);

  function translate(key: OptionalKey, values?: TextValues): string;
  function translate(key: OptionalKey, values: MessageValues): ReactNode;
  function translate(key: OptionalKey, values?: MessageValues): ReactNode {
    if (!key) return '';
    const message = table[key];
    return values ? fill(message, values, numbers) : message;
  }
  return translate;
}

const translations: Partial<Record<Language, Translate>> = {};

/** The translation function of a language, the same one on every call. */
export function translateIn(language: Language): Translate {
  translations[language] ??= createTranslate(language);
  return translations[language];
}
