/*
 * Names the countries of card transactions in English and Chinese, by country code.
 */
import type { Text } from '../../wire/Language';

export const countries = {
  SG: { en: 'Singapore', zh: '新加坡' },
  MY: { en: 'Malaysia', zh: '马来西亚' },
  US: { en: 'United States', zh: '美国' },
  CN: { en: 'China', zh: '中国' },
} satisfies Record<string, Text>;
