/*
 * Checks how a server's answer becomes a payable code: which field the amount comes from, and
 * which codes open the card network's page first. A stubbed post feeds each answer through the
 * real readers.
 */
import type { Post } from '@/services/requests/post';
import { frontPageOf, readPaymentCode, toQRData } from './readPaymentCode';

/**
 * The stub ignores path and body, so the answer under test alone decides the result.
 */
const read = (answer: unknown) => readPaymentCode((async () => answer) as Post, 'TEXT');

test.each([
  ['a merchant code', { payType: 1, amount: 1999 }, 19.99],
  ['a code with its amount as a text', { payType: '2', amount: '1999' }, 19.99],
  ['a code without an amount', { payType: 2 }, 0],
  ['a card-QR order', { payType: 5, amount: 1050, amountYuan: '1' }, 10.5],
  ['a UnionPay code', { payType: 3, amount: 1999, amountYuan: '20.5' }, 20.5],
  ['a UnionPay code with a page', { payType: 4, amountYuan: 8 }, 8],
])('the amount of %s is in major units', async (_, answer, amount) => {
  expect(toQRData(await read(answer)).amount).toBe(amount);
});

it('fails without a kind', async () => {
  await expect(read({ amount: 100 })).rejects.toThrow();
});

// A second "?" ends the query, so "?name=x" is dropped from the first name. "%E0" can't be decoded
// and comes back as it stands.
test.each([
  ['https://n.example/p?txnAmt=1050&name=Tea%20%26%20Co?name=x', '1050', 'Tea & Co'],
  ['https://n.example/p?name=%E0', '', '%E0'],
  ['https://n.example/p', '', ''],
])('the page %s tells the amount and the payee', async (frontendUrl, txnAmt, accountName) => {
  const code = await read({ payType: 4, frontendUrl, txnId: 'T1', extra: 'kept' });
  expect(frontPageOf({ ...code, qrcodeCode: 'TEXT' })).toEqual({
    provider: 'unionpay',
    url: frontendUrl,
    extraObj: {
      payType: 4,
      frontendUrl,
      txnId: 'T1',
      extra: 'kept',
      txnAmt,
      accountName,
      qrcodeCode: 'TEXT',
    },
  });
});

// Neither half is enough: the first has the kind without a page, the second a page without the
// kind.
test.each([{ payType: 4 }, { payType: 3, frontendUrl: 'https://n.example' }])(
  'the code %j is paid here',
  async (answer) => {
    expect(frontPageOf({ ...(await read(answer)), qrcodeCode: 'TEXT' })).toBeUndefined();
  },
);
