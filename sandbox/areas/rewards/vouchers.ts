/*
 * Lists the ride and fuel benefits that go with a co-brand card, in the customer's language. Each
 * voucher belongs to one of two groups, and a request gets the vouchers of a single group. The
 * texts are kept in both languages and resolved only when the answer is built.
 */
import type { Language, Text } from '../../wire/Language';

type Voucher = {
  code: string;
  for: 'DRIVER' | 'PASSENGER';
  title: Text;
  description: Text;
  badge: Text;
  /**
   * Decides useType alone. The badge is a separate text, so the two have to be changed together.
   */
  isUsable: boolean;
  rule: Text;
  /**
   * Holds one key or the other. It is spread into the answer, so the client receives either icon
   * or iconPath.
   */
  picture: { icon: string } | { iconPath: string };
};

const vouchers: Voucher[] = [
  {
    code: 'RIDE5',
    for: 'PASSENGER',
    title: { en: 'S$ 5 off your next ride', zh: '下次乘车立减 S$ 5' },
    description: { en: 'For rides above S$ 15, once a week.', zh: '乘车满 S$ 15 可用，每周一次。' },
    badge: { en: 'Use now', zh: '立即使用' },
    isUsable: true,
    rule: { en: 'Valid until the end of the month.', zh: '有效期至本月底。' },
    picture: { iconPath: '/entries/transfer.svg' },
  },
  {
    code: 'FUEL12',
    for: 'DRIVER',
    title: { en: '12% off fuel', zh: '加油立减 12%' },
    description: {
      en: 'At every Petrane station in Singapore, with no minimum purchase.',
      zh: '适用于新加坡所有 Petrane 加油站，无最低消费。',
    },
    badge: { en: 'Use now', zh: '立即使用' },
    isUsable: true,
    rule: { en: 'Show your card before you pay.', zh: '付款前请出示您的卡片。' },
    picture: { icon: 'icon_petrane' },
  },
  {
    code: 'CARE20',
    for: 'DRIVER',
    title: { en: 'S$ 20 car servicing voucher', zh: 'S$ 20 汽车保养券' },
    description: {
      en: 'For a service at our partner workshops.',
      zh: '可在合作维修厂保养时使用。',
    },
    badge: { en: 'From next month', zh: '下月起可用' },
    isUsable: false,
    rule: { en: 'One voucher per car.', zh: '每辆车限用一张。' },
    picture: { iconPath: 'entries/offers.svg' },
  },
];

export function describeVouchers(segment: string | undefined, language: Language) {
  // A missing or unknown segment falls back to DRIVER instead of being refused.
  const group = segment === 'PASSENGER' ? 'PASSENGER' : 'DRIVER';
  // The index is taken after the filter, so sort counts within the group: FUEL12 gets 0 and CARE20
  // gets 1, although they stand second and third in the full list.
  return vouchers
    .filter((voucher) => voucher.for === group)
    .map(({ code, title, description, badge, isUsable, rule, picture }, index) => ({
      benefitCode: code,
      title: title[language],
      desc: description[language],
      useDesc: badge[language],
      useType: isUsable ? 'NOW' : 'LATER',
      ruleText: rule[language],
      sort: index,
      ...picture,
    }));
}
