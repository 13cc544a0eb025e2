/** What applying by invitation agrees to. */
export const invitationAgreements = [
  {
    agreementId: 'kestra-invite-2026',
    agreementType: 'KESTRA_INVITE_AGREEMENT',
    agreementVersion: '1.0',
    agreementNameEn: 'the Kestra Card Agreement',
    agreementNameCn: 'Kestra卡用户协议',
    page: 'kestra-agreement',
  },
  {
    agreementId: 'petrane-fleet-2026',
    agreementType: 'KESTRA_INVITE_QFC',
    agreementVersion: '1.0',
    agreementNameEn: 'Petrane Fleet Card Terms',
    agreementNameCn: 'Petrane 车队卡条款',
    page: 'petrane-fleet-card',
  },
];

export function describeAgreements(origin: string) {
  // The page name serves only to build the url and is left out of the answer. Each agreement is
  // marked as required, in line with the submit call, which refuses until all of them have been
  // agreed to.
  return invitationAgreements.map(({ page, ...agreement }) => ({
    ...agreement,
    required: true,
    url: `${origin}/velk-public/external/${page}.html`,
  }));
}
