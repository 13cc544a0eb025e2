/*
 * Goes through a repayment, a new payee, a changed alert limit and a purchase with every
 * `phone.tap` doubled, then compares the customer's records with what single taps would leave.
 */
import { deepEqual } from 'node:assert/strict';
import { accountsOf } from '../sandbox/areas/account/records';
import { alertThresholdsOf } from '../sandbox/areas/customer-settings/records';
import { payeesOf } from '../sandbox/areas/transfers/records';
import { addPayee } from './addPayee';
import { approveByCode, buy } from './buyInShop';
import { journey } from './journey';
import type { Phone } from './Phone';
import { repayFromAccount } from './repayFromAccount';
import { tapTwice } from './tapTwice';

/**
 * Reads the values anew on each call, so `before` stays as it was while the records change.
 */
const standing = (phone: Phone) => ({
  balance: accountsOf(phone.customer()).SGD?.balance ?? 0,
  alertLimit: alertThresholdsOf(phone.customer()).SGD,
  payees: payeesOf(phone.customer()).length,
});

journey('Whoever taps everything twice gets where single taps lead', async (phone) => {
  const before = standing(phone);
  phone.tap = tapTwice;
  await phone.signIn();

  await phone.tapText('Repay Card');
  await phone.tapText('**** 1848');
  await repayFromAccount(phone, 'Pay Due Amount');
  await phone.tapButton('Confirm');

  await phone.tapText(/^Remitto$/);
  await addPayee(phone);
  await phone.seeText('Priya Nair');
  await phone.goBack();

  await phone.tap(phone.page.getByRole('tab', { name: 'Profile' }));
  await phone.tapText('System Settings');
  await phone.tapText('Payment Alert Limit');
  await phone.tapText('S$ 1000');
  await phone.goBack();
  await phone.seeText('S$ 1000');

  const shop = await buy(phone);
  await approveByCode(phone);
  await shop.getByText('Your order is paid').waitFor();

  // Amounts are in cents: the balance falls by S$1,290.80 and the limit is S$1,000. A repayment
  // made twice or a payee added twice would break the match.
  deepEqual(standing(phone), {
    balance: before.balance - 1290_80,
    alertLimit: 1000_00,
    payees: before.payees + 1,
  });
});
