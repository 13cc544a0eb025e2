import { deepEqual } from 'node:assert/strict';
import { accountsOf } from '../sandbox/areas/account/records';
import { alertThresholdsOf } from '../sandbox/areas/customer-settings/records';
import { payeesOf } from '../sandbox/areas/transfers/records';
import { approveByCode, buy } from './buyInShop';
import { journey } from './journey';
import type { Phone } from './Phone';
import { tapTwice } from './tapTwice';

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
  await phone.tapText('Pay Due Amount');
  await phone.tapButton(/^Pay$/);
  await phone.tapText('Use your Velk Tessary to repay');
  await phone.seeText(/^Confirm to repay/);
  await phone.tapButton(/^Pay$/);
  await phone.seeText('Payment Successful');
  await phone.tapButton('Confirm');

  await phone.tapText(/^Remitto$/);
  await phone.tapButton('Continue');
  await phone.tapButton('Add a new payee');
  await phone.tapText('Choose bank');
  await phone.tapText('Straits Savings Bank');
  await phone.fillLabel('Bank Account No.', '5550123987');
  await phone.fillLabel('Bank Account Name', 'Priya Nair');
  await phone.fillLabel('Enter your mobile phone no.', '81112222');
  await phone.tapButton('Confirm');
  await phone.tapButton('Proceed');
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

  const changes = { balance: before.balance - 1290_80, alertLimit: 1000_00, payees: 3 };
  deepEqual(standing(phone), changes);
});
