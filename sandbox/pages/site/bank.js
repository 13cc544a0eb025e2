// Plays the bank: somebody pays each waiting code or lets it fail.
showWaiting({
  address: '/bank/codes',
  answers: {
    paid: { en: 'Pay', zh: '付款' },
    failed: { en: 'Let the payment fail', zh: '模拟付款失败' },
  },
  describe: ({ receiver, amount, currency }) => `${writeMoney(amount, currency)}, ${receiver}`,
});
