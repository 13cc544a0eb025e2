/*
 * Finds the address of a postal code and writes Chinese text in Latin capitals, for callers
 * without a login.
 */
import { pinyin } from 'pinyin-pro';
import { Refusal } from '../../wire/answerCodes';
import type { Area } from '../Area';
import { findBuilding } from './roads';

/** What fills in and writes the addresses of applications. */
export const addressLookup: Area = {
  open: {
    '/velk-apply-online/card/apply/utils/addressLookup': ({ fields }) => {
      const address = findBuilding(fields.text('postalCode'));
      if (address) return { address };
      throw new Refusal(10060010, {
        en: 'No address has this postal code. Please check it.',
        zh: '找不到该邮政编码对应的地址，请核对。',
      });
    },
    '/velk-apply-online/card/apply/utils/toPinyin': ({ fields }) => ({
      pinyin: inLatinLetters(fields.text('chinese')),
    }),
  },
};

/**
 * Full-width commas become plain ones first, so that the later step can take away the space before
 * them. With `v` the letter ü is written as v: 女 becomes NV.
 */
const inLatinLetters = (chinese: string) =>
  pinyin(chinese.replaceAll('，', ','), { toneType: 'none', nonZh: 'consecutive', v: true })
    .replace(/\s+/g, ' ')
    .replaceAll(' ,', ',')
    .toUpperCase();
