/**
 * Holds the agreements as a fixed list, which the calls filter by `agreementType` and search by
 * `agreementId`; `page` starts with a slash because the site's address is put straight before it.
 */
export type Agreement = {
  agreementId: string;
  agreementType: string;
  agreementVersion: string;
  agreementNameEn: string;
  agreementNameCn: string;
  page: string;
  /** The text itself, for agreements that are shown without a page. `{site}` is the web site. */
  content?: string;
};

/**
 * Ids must be unique, since a lookup takes the first match. `records.ts` starts with a consent to
 * `privacy-2026`, so changing that id here alone would leave the consent without its agreement.
 */
export const agreements: Agreement[] = [
  {
    agreementId: 'privacy-2026',
    agreementType: 'PRIVACY',
    agreementVersion: '2026.1',
    agreementNameEn: 'Privacy Policy',
    agreementNameCn: '隐私政策',
    page: '/privacy-policy',
  },
  {
    agreementId: 'terms-2026',
    agreementType: 'TERMS',
    agreementVersion: '2026.1',
    agreementNameEn: 'Terms and Conditions',
    agreementNameCn: '条款与条件',
    page: '/terms',
  },
  {
    agreementId: 'harbrook-2026',
    agreementType: 'HARBROOK-AGREEMENT',
    agreementVersion: '2026.1',
    agreementNameEn: 'Harbrook Rewards Agreement',
    agreementNameCn: 'Harbrook会员奖励协议',
    page: '/terms',
    content: [
      '1. Velk gives Harbrook your name, your contact details and the number of your membership, so that your purchases earn points.',
      '2. Harbrook uses them for the membership alone and deletes them when it ends.',
      '3. You can end the membership at any time. Your card stays as it is.',
      'The full terms are on {site}. Questions about your card are answered on {site} as well.',
    ].join('\n\n'),
  },
];
