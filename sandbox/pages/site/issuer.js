// Plays the issuer: somebody approves or rejects each waiting application, or asks for an identity
// check.
showWaiting({
  address: '/issuer/applications',
  answers: {
    approve: { en: 'Approve', zh: '批准' },
    check: { en: 'Ask for an identity check', zh: '要求验证身份' },
    reject: { en: 'Reject', zh: '拒绝' },
  },
  describe: ({ id, applicant, names }) =>
    `${id}, ${applicant}: ${names.map((name) => name[language]).join(', ')}`,
});
