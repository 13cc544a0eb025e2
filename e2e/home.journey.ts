import type { Customer } from '../sandbox/data/Customer';
import { journey } from './journey';
import type { Phone } from './Phone';

const refreshCalls = [
  '/velk-service-user/notification/list',
  '/velk-service-user/customer/info',
  '/velk-service-user/customer/card/collect/queryList/v5',
  '/velk-service-user/customer/card/collect/queryCustomerTotalInfoList',
  '/velk-virtual-account/v3/virtualAccount/accountLimitInfos',
  '/velk-virtual-account/v3/virtualAccount/accountBasicInfos',
  '/velk-virtual-account/userAgreement/queryUserAgreement',
  '/velk-virtual-account/tradeChannel/queryTradeChannel',
  '/velk-service-user/settings/queryAppFrontSetting',
  '/velk-service-user/recommended/card/userMarketingInfo/get',
];
const [, , cardListCall = ''] = refreshCalls;

function customerOf({ sandbox }: Phone, phoneNumber = '81234567'): Customer {
  const found = sandbox.world().data.customers.find((each) => each.phoneNumber === phoneNumber);
  if (!found) throw new Error('There is no such customer.');
  return found;
}

async function pullDown({ page }: Phone): Promise<void> {
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    finger.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: y === undefined ? [] : [{ x: 195, y }],
    });
  await touch('touchStart', 150);
  for (let y = 170; y <= 350; y += 20) await touch('touchMove', y);
  await touch('touchEnd');
}

journey('The home shows cards, account and totals in both currencies', async (phone) => {
  const grace = customerOf(phone);
  await phone.signIn();
  await phone.seeText('Grace Tan');
  await phone.seeText('15,201.25');
  await phone.seeText('Solvane Card (1848)');
  await phone.tapButton('More');
  await phone.seeText('Velk Everyday Card (7316)');

  await phone.tapText('USD');
  await phone.seeText('11,154.90');
  await phone.seeText('Velk Travel Card (4092)');
  await phone.page.getByText('Pirel Card').waitFor({ state: 'detached' });
  for (let wait = 0; grace.defaultCurrency !== 'USD' && wait < 50; wait += 1) {
    await phone.page.waitForTimeout(100);
  }
  if (grace.defaultCurrency !== 'USD') throw new Error('The server was not told the currency.');

  await phone.tapButton('Tessary');
  await phone.seeText('Available Spend Limit');
  const account = grace.accounts.USD;
  if (account) account.balance = 2_000_00;
  await pullDown(phone);
  await phone.seeText('2,000.00');
});

journey('A home without cards offers them, in Chinese too', async (phone) => {
  customerOf(phone, '87654321').signsInWithCode = false;
  await phone.signIn('87654321');
  await phone.seeText('Hello, Friend');
  await phone.page.getByRole('button', { name: 'Add cards' }).waitFor();

  await phone.tapText('Profile');
  await phone.tapText('Language');
  await phone.tapText('中文');
  await phone.tapButton('添加卡片');
});

journey('The home keeps what it shows when the server fails', async (phone) => {
  phone.orderFault({ path: cardListCall, code: 5, msg: 'The service is busy.' });
  await phone.signIn('82345678');
  await phone.seeText('Welcome to Velk Rovuv App');
  if (await phone.page.getByText('Add cards').isVisible()) throw new Error('Cards are offered.');
  await pullDown(phone);
  await phone.seeText('Velk Everyday Card (2765)');

  for (const path of refreshCalls) {
    phone.orderFault({ path, status: 500 });
    const failure = phone.page.waitForResponse(
      (response) => response.url().includes(path) && response.status() === 500,
    );
    await pullDown(phone);
    await failure;
    await phone.seeText('Mei Lim');
    await phone.seeText('5,813.10');
    await phone.seeText('Velk Everyday Card (2765)');
    await phone.seeText('Card Management');
  }
});
