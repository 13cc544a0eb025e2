/*
 * Renders the bank transfer guide in its overseas and local kinds, and follows it from the texts
 * on screen to what reaches the clipboard. The shared setup gives a payee, US dollars as the
 * currency and an account number. The second test takes the bank and the number away again, then
 * lets a server answer bring a number in.
 */
import { screen } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { initialAppConfig } from '@/engine/configuration/initialAppConfig';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { copyText } from '@/platform/clipboard';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { BankTransferGuide } from './BankTransferGuide';

jest.mock('@/platform/clipboard', () => ({ copyText: jest.fn(async () => {}) }));

const { answer } = prepareScreenTests();

const collector = { payeeName: 'Collector', payeeNameen: 'Collector (en)', bankName: 'Bank' };

beforeEach(() => {
  // Spread first, so that only the domestic entry is replaced and the other initial bank details
  // stay.
  const { bankInfo } = initialAppConfig;
  appConfigCache.update({ openSwitchCurrency: 1, bankInfo: { ...bankInfo, domestic: collector } });
  appStore.dispatch(globalSlice.actions.setDefaultCurrency('USD'));
  const USD = { cardNumber: '885 02', currency: 'USD' as const };
  appStore.dispatch(userSlice.actions.setVACardInfo({ USD, SGD: undefined }));
});

it('tells a bank abroad who receives which currency, and copies what it asks for', async () => {
  await openAlone(() => <BankTransferGuide kind="overseas" />);
  expect(screen.getByText('Collector (en)')).toBeTruthy();
  expect(screen.getByText(/US dollars \(USD\)/)).toBeTruthy();
  await press(/^Copy Beneficiary Account \(USD\)/);
  expect(copyText).toHaveBeenCalledWith('885 02');
});

it('names the customer, also where neither the bank nor the account is known', async () => {
  appConfigCache.update({ bankInfo: {} });
  UserInfoService.getInstance().saveUserInfo({ userId: 1, username: 'GRACE TAN' });
  appStore.dispatch(userSlice.actions.setVACardInfo({ USD: undefined }));
  // The mock may still hold the call of an earlier test, which the check that nothing was copied
  // must not count.
  jest.mocked(copyText).mockClear();
  await openAlone(() => <BankTransferGuide kind="local" />);
  expect(screen.getByText('GRACE TAN')).toBeTruthy();
  await press(/^Copy Account Number/);
  // Without a number, a press must neither copy nor claim that it did.
  expect(copyText).not.toHaveBeenCalled();
  expect(screen.queryByText('Copied!')).toBeNull();
  await answer('/accountBasicInfos', { usd: { cardNumber: '885 03' } });
  // getByText throws when the text is absent, so this line is itself the check that the open page
  // took up the new number.
  screen.getByText('885 03');
});
