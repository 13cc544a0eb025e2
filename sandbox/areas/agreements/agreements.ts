export type Agreement = {
  agreementId: string;
  agreementType: string;
  agreementVersion: string;
  agreementNameEn: string;
  agreementNameCn: string;
  page: string;
};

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
];
