/*
 * Merges the message modules into one object and offers it in two shapes: a type that knows each
 * key, and one table of plain texts per language. `locales` is the way to the texts; reading a
 * language from it builds that table through `tableOf` the first time and returns the kept one
 * afterwards. The two guards turn strings from outside, such as a stored language or a key put
 * together at run time, into checked types. They look only at which names exist, so asking them
 * builds no table.
 */
import type { Language } from '@/engine/store/slices/localizationSlice';
import type { Message } from './message';
import { applyMessages } from './messages/apply';
import { cardBindingMessages } from './messages/cardBinding';
import { cardsMessages } from './messages/cards';
import { cashMessages } from './messages/cash';
import { catalogueMessages } from './messages/catalogue';
import { commonMessages } from './messages/common';
import { deviceMessages } from './messages/device';
import { formsMessages } from './messages/forms';
import { homeMessages } from './messages/home';
import { instalmentsMessages } from './messages/instalments';
import { myInfoMessages } from './messages/myInfo';
import { notificationsMessages } from './messages/notifications';
import { payMessages } from './messages/pay';
import { paymentPasswordMessages } from './messages/paymentPassword';
import { profileMessages } from './messages/profile';
import { receiveMessages } from './messages/receive';
import { repaymentMessages } from './messages/repayment';
import { rewardsMessages } from './messages/rewards';
import { routesMessages } from './messages/routes';
import { signInMessages } from './messages/signIn';
import { tessaryMessages } from './messages/tessary';
import { threeDSMessages } from './messages/threeDS';
import { uploadsMessages } from './messages/uploads';

/**
 * In a spread the later module wins without a warning when two hold the same key, so keys must be
 * unique across the modules; `locales.test.ts` checks that. As long as they are, the order here
 * has no effect. A new module has to be added here, or its keys are unknown to the types and to
 * `isMessageKey`.
 */
const messages = {
  ...commonMessages,
  ...formsMessages,
  ...deviceMessages,
  ...routesMessages,
  ...signInMessages,
  ...paymentPasswordMessages,
  ...profileMessages,
  ...notificationsMessages,
  ...homeMessages,
  ...cardsMessages,
  ...instalmentsMessages,
  ...threeDSMessages,
  ...uploadsMessages,
  ...cardBindingMessages,
  ...payMessages,
  ...repaymentMessages,
  ...receiveMessages,
  ...tessaryMessages,
  ...applyMessages,
  ...myInfoMessages,
  ...catalogueMessages,
  ...rewardsMessages,
  ...cashMessages,
};

/**
 * Derived from the merged object, so a key added to a module is known here at once and a removed
 * one fails to compile where it is named. This needs modules that keep their exact keys: one typed
 * as `Messages` would widen the type to any string.
 */
export type MessageKey = keyof typeof messages;

/**
 * Demands a text for each key, so a lookup with a `MessageKey` needs no check for undefined.
 */
export type MessageTable = Readonly<Record<MessageKey, string>>;

/**
 * Picks one language out of each message: { ok: { en: 'OK', zh: '好' } } becomes { ok: '好' } for
 * "zh". It walks all the messages and makes a new object at each call, which is why `locales`
 * keeps the result.
 */
function tableOf(language: Language): MessageTable {
  // Naming `Message` here makes the compiler refuse a module in which a text lacks one of the
  // languages.
  const entries = Object.entries<Message>(messages).map(([key, message]) => [
    key,
    message[language],
  ]);
  return Object.fromEntries(entries);
}

/**
 * The tables made so far; a language is absent until it is first read.
 */
const tables: Partial<Record<Language, MessageTable>> = {};

/**
 * The message tables of the application, one per language, under the same keys. Each is made when it
 * is first read: few customers ever read the second.
 */
export const locales: Readonly<Record<Language, MessageTable>> = {
  // Builds on the first read only, and later reads return the same object, so code that compares
  // tables by identity sees no change. Listing the names in `locales` doesn't run this, but taking
  // its values would build both tables.
  get en() {
    tables.en ??= tableOf('en');
    return tables.en;
  },
  get zh() {
    tables.zh ??= tableOf('zh');
    return tables.zh;
  },
};

/**
 * Narrows a language code that may be absent or unknown; `WrappedIntlProvider` falls back to
 * English when it gives false. The match is exact: "en" passes, "EN" and "en-US" don't. Only own
 * names count, so "toString" is no language, and the check doesn't run the getter it finds.
 */
export function isLanguage(code: string | null | undefined): code is Language {
  return code != null && Object.hasOwn(locales, code);
}

/**
 * Tells whether a string put together at run time is a key. `familyKey` relies on it: "language_"
 * with the code "en" gives "language_en", which exists, while a code without a text gives false
 * and so no key. Names that objects inherit, such as "constructor", are not taken for keys.
 */
export function isMessageKey(key: string): key is MessageKey {
  return Object.hasOwn(messages, key);
}
