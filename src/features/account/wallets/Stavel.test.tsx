/*
 * Plays the top-up screens against a scripted server and a fake wallet client. A test opens a
 * screen, settles the pending requests one by one with `answer` or `refuse`, acts as the customer
 * would, and then checks the store, the drawn text or what the wallet was asked. The order
 * matters, because the page draws its content only once the binding has been answered. `request`
 * and `mockOfferConnection` are shared by the tests, so a test that links a wallet first sets its
 * account with `connectAs`.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { openAddress } from '@/platform/links';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, goBack, press } from '@/testing/userActions';

/**
 * Jest lifts `jest.mock` above the imports and lets a factory refer to an outer variable only if
 * its name starts with "mock".
 */
const mockOfferConnection = jest.fn();
jest.mock('@/platform/loadWalletClient', () => ({
  loadWalletClient: async () => ({ offerConnection: mockOfferConnection }),
}));
// The rest of the module stays real; only the opening of a link is replaced, so that a test can
// see which one was asked for.
jest.mock('@/platform/links', () => ({
  ...jest.requireActual('@/platform/links'),
  openAddress: jest.fn(async () => {}),
}));

const { server, answer, refuse } = prepareScreenTests();

/**
 * Only the end of the path that `fetchBinding` posts to.
 */
const BINDING = '/getThirdToken/v2';
const boundAddress = () => appStore.getState().wallet.imtokenAddress;
const request = jest.fn();

/** A wallet that agrees to every connection, with this account. */
function connectAs(address: string): void {
  const connection = { address, request, end: async () => {} };
  const offer = { link: `wc:${address}`, approval: async () => connection };
  mockOfferConnection.mockResolvedValue(offer);
}

beforeEach(() => {
  request.mockReset().mockResolvedValue('0xsigned');
  jest.mocked(openAddress).mockClear();
  // Without a receiving address the page leaves out its currency switch, and there would be no USD
  // to press.
  appConfigCache.update({ stavelAddress: '0xreceiving' });
  const account = (currency: 'SGD' | 'USD') => ({ currency, accountId: `VA-${currency}` });
  appStore.dispatch(userSlice.actions.setVACardInfo({ SGD: account('SGD'), USD: account('USD') }));
  appStore.dispatch(userSlice.actions.setIsUserOpenVA({ SGD: true, USD: true }));
  appStore.dispatch(globalSlice.actions.setMultiCurrencyFlag(1));
});

it('links the wallet that signs, then has it add the card before it comes to the front', async () => {
  connectAs('0xAb');
  await openScreen('STAVEL');
  await answer(BINDING, {});
  await press(/^Link Now/);
  await press('Confirm');
  expect(await answer('/getNonce', { originalMessage: 'é' })).toEqual({ address: '0xAb' });
  // The message is signed as the hex of its UTF-8 bytes: "é" is the two bytes c3 a9, not the
  // single code e9.
  expect(request.mock.calls[0]?.[0]).toMatchObject({ params: ['0xc3a9', '0xAb'] });
  const proof = { originalMessage: 'é', signature: '0xsigned' };
  expect(await answer('/verificationSign', { bindStatus: 'Y' })).toEqual(proof);
  expect(boundAddress()).toBe('0xAb');
  // The second request mustn't go out together with the proof; it is expected only after the clock
  // has moved on by a second.
  expect(request).toHaveBeenCalledTimes(1);
  await pass(1000);
  expect(request.mock.calls[1]?.[0]).toMatchObject({ params: ['0xAb'] });
  expect(openAddress).toHaveBeenCalledWith('imtokenv2://');
});

it('shows the address that was chosen after an approval, and that of the present account otherwise', async () => {
  const account = (tokenAddress: string) => ({ accountId: tokenAddress, tokenAddress });
  const SGD = { ...account('0xsgd'), currency: 'SGD' } as const;
  const USD = { ...account('0xusd'), currency: 'USD' } as const;
  appStore.dispatch(userSlice.actions.setVACardInfo({ SGD, USD }));
  await openScreen('TessaryToken');
  await press('USD');
  await press('Confirm');
  // Coming back from this screen keeps the USD that was picked, while coming back from STAVEL
  // below starts again from the default currency, SGD.
  act(() => navigationRef.navigate('ThreeDSResult', {} as never));
  await goBack();
  screen.getByLabelText(/0xusd/);
  act(() => navigationRef.navigate('STAVEL'));
  await goBack();
  screen.getByLabelText(/0xsgd/);
});

it('signs nothing with a wallet that connects while another screen is in front', async () => {
  connectAs('0xAb');
  await openScreen('STAVEL');
  await answer(BINDING, {});
  await press(/^Link Now/);
  const { link, approval } = await mockOfferConnection();
  // A promise runs its function at once, so `agree` is the real resolver before anything calls it.
  let agree = () => {};
  const agreed = new Promise<void>((resolve) => {
    agree = resolve;
  });
  mockOfferConnection.mockResolvedValue({ link, approval: () => agreed.then(approval) });
  await press('Confirm');
  // The page is left before the wallet agrees. `pass` then lets the waiting promises run on, so
  // that a missing nonce request means something.
  act(() => navigationRef.navigate('TessaryToken'));
  agree();
  await pass();
  expect(server.lastCallTo('/getNonce')).toBeUndefined();
});

it('compares a connected address to the letter, and keeps the old one if the new one is refused', async () => {
  // The two addresses differ only in the case of one letter, which is enough for the page to ask
  // about replacing.
  connectAs('0xAB');
  await openScreen('STAVEL');
  await answer(BINDING, { tokenAddress: '0xAb', userUid: 'U1' });
  await press(/^Link Now/);
  expect(server.lastCallTo('/getNonce')).toBeUndefined();
  await press('Replace');
  await answer('/getNonce', { originalMessage: 'x' });
  await answer('/verificationSign', { bindStatus: 'N' });
  expect(boundAddress()).toBe('0xAb');
});

it('takes a typed address for the customer’s own only once the server does', async () => {
  await openScreen('STAVEL');
  await answer(BINDING, { tokenAddress: '0xAb' });
  await fill("Please register sender's address", '0xC');
  expect(boundAddress()).toBe('0xAb');
  // On a slow phone nothing is drawn between the last key and the button.
  act(() => {
    // Both events share one `act`, so the press comes before the new text is rendered. The button
    // must still send "0xCd" and not the "0xC" of the last render.
    fireEvent.changeText(screen.getByLabelText("Please register sender's address"), '0xCd');
    fireEvent.press(screen.getByText('Link'));
  });
  await pass();
  await answer('/bindThirdToken/v2', 'success');
  expect(boundAddress()).toBe('0xCd');
});

it('shows the address that is still linked when another one is refused', async () => {
  await openScreen('STAVEL');
  await answer(BINDING, { tokenAddress: '0xAb' });
  await fill("Please register sender's address", '0xCd');
  await press('Link');
  // Any answer but "success" makes `registerAddress` resolve with false.
  await answer('/bindThirdToken/v2', 'refused');
  expect(screen.getByLabelText("Please register sender's address").props.value).toBe('0xAb');
});

it('leaves the currency where it was if the switch is refused', async () => {
  await openScreen('STAVEL');
  await answer(BINDING, { tokenAddress: '0xAb', currency: 'SGD' });
  await press('USD');
  await press('Confirm');
  expect(await refuse('/token/switch')).toEqual({ accountId: 'VA-USD' });
  expect(screen.getByRole('radio', { name: 'SGD' }).props.accessibilityState).toMatchObject({
    checked: true,
  });
  // It may have switched all the same, which the server alone knows.
  await answer(BINDING, { tokenAddress: '0xAb', currency: 'USD' });
  // The binding now says USD while the default is still SGD, so the veil comes up.
  screen.getByText(/^Would you like to switch/);
});
