/*
 * Exercises the scan page from the code to the screen that it leads to, with camera permission,
 * image picker, picture reader and scanner mocked. A code comes in through the mocked scanner, a
 * picked image or the `scanUrl` of the route; the test then answers `/getScan` and looks at the
 * front route and the `cardApply` state. The outcome also depends on the login status and on the
 * card list, so `beforeEach` sets up a signed-in customer without cards, and single tests override
 * that.
 */
import { act, screen } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { getCameraPermission, requestCameraPermission } from '@/platform/cameraPermission';
import { pickImage } from '@/platform/imagePicker';
import { readQrImage } from '@/platform/qrImage';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, press } from '@/testing/userActions';

jest.mock('@/platform/cameraPermission', () => ({
  getCameraPermission: jest.fn(),
  requestCameraPermission: jest.fn(),
}));
jest.mock('@/platform/imagePicker', () => ({ pickImage: jest.fn() }));
jest.mock('@/platform/qrImage', () => ({ readQrImage: jest.fn() }));
type ScannerProps = { onCode: (text: string) => void; paused: boolean };
/**
 * Records the props of each render, so that tests can call the newest `onCode` and read `paused`.
 * Jest lets a hoisted mock factory refer to outer variables only when their names begin with
 * "mock", in any case.
 */
const MockScanner = jest.fn((_: ScannerProps) => null);
jest.mock('@/platform/qrScanner', () => ({
  // The arrow function delays the look-up of `MockScanner` until rendering; the hoisted factory
  // may run before that constant has its value.
  QrScanner: (props: ScannerProps) => MockScanner(props),
}));

const { answer, refuse, server } = prepareScreenTests();
const { dispatch } = appStore;
const { setApplyExtraParms, setScanCodeData } = cardApplyProcessSlice.actions;

const CARDS = '/queryList/v5';
const journey = () => appStore.getState().cardApply;
/**
 * Hands a code to the props of the latest render, as the camera would, then lets the page react.
 */
const show = async (code: string) => {
  act(() => MockScanner.mock.lastCall?.[0].onCode(code));
  await pass();
};

beforeEach(() => {
  const permission = { granted: true, canAskAgain: true };
  jest.mocked(getCameraPermission).mockResolvedValue(permission);
  jest.mocked(requestCameraPermission).mockResolvedValue(permission);
  dispatch(userSlice.actions.updateLoginStatus(true));
  dispatch(creditCardSlice.actions.setCreditCardList([]));
  // Answers the card list at once. Tests that need it late or refused register another handler for
  // the same path.
  server.when(CARDS, (call) => call.answer({ cardList: [] }));
});

it('takes one code, and begins a journey that knows it', async () => {
  dispatch(setApplyExtraParms({ staff_id: 'S1', family: 'Tan' }));
  await openScreen('ScanCodePage');
  // Opening the page already drops what an earlier journey entered: `S1` and `Tan` are gone, and
  // empty fields take their place.
  expect(journey().applyExtraParms).toEqual({ staff_id: '', location: '' });
  await show('CODE');
  // Comes while the first code is still being looked up, so it is ignored: one request goes out,
  // for `CODE`.
  await show('OTHER');
  expect(await answer('/getScan', { scanType: 1, agentCode: 'A' })).toEqual({ scanUrl: 'CODE' });
  expect(server.callsTo('/getScan')).toHaveLength(1);
  expect(frontRoute()).toMatchObject({
    name: 'ApplyAllKidsRovuv',
    params: { fromPath: 'ScanCodePage' },
  });
  expect(journey()).toMatchObject({
    isScan: true,
    scanCodeOrgData: 'CODE',
    scanCodeData: { scanType: 1, agentCode: 'A' },
  });
});

it.each([
  ['http://www.localhost:4100/site/offers', 'WebviewPage'],
  ['https://evil.example', 'TabBar'],
])('opens the page %s of a code as if a link had named it', async (actionUrl, opened) => {
  // With this setting on, the address in a code is checked before it is opened: the first one
  // reaches the web page, the second ends at the home.
  appConfigCache.update({ enforceWebviewEntry: 1 });
  await openScreen('ScanCodePage', { scanUrl: 'CODE' });
  await pass(100);
  await answer('/getScan', { action: '2', actionUrl });
  expect(frontRoute()?.name).toBe(opened);
  // The cache is shared by the tests of this file, so the setting is put back.
  appConfigCache.update({ enforceWebviewEntry: 0 });
});

it('takes nobody for a newcomer before the cards are known', async () => {
  // Leaves the request open, so that the scan is answered before the cards are known. The page has
  // to wait: deciding early would send a cardholder down the newcomer's way.
  server.when(CARDS, () => {});
  await openScreen('ScanCodePage', { scanUrl: 'CODE' });
  await pass(100);
  await answer('/getScan', { scanType: 1, actionUrl: 'https://a.example' });
  expect(frontRoute()?.name).toBe('ScanCodePage');
  // One card is enough to make the customer a cardholder: `isECM` turns true and the address of
  // the code opens.
  await answer(CARDS, { cardList: [{ customerCardInfoId: 7, cardNo: 'seven' }] });
  expect(frontRoute()).toMatchObject({
    name: 'ApplyCardDetail',
    params: { url: 'https://a.example' },
  });
  expect(journey().isECM).toBe(true);
});

it('begins no application when nobody knows whether there are cards', async () => {
  // A refused list isn't an empty one. Without a code the page stays and shows a message; with a
  // code it leaves for the home.
  server.when(CARDS, (call) => call.refuse());
  await openScreen('ScanCodePage');
  await press('Apply for cards without a QR code');
  screen.getByText('Failed, please try again');
  expect(frontRoute()?.name).toBe('ScanCodePage');
  await show('CODE');
  await answer('/getScan', {});
  expect(frontRoute()?.name).toBe('TabBar');
});

it('reads a picture, and goes on scanning where it shows no code', async () => {
  const picture = { uri: 'file:///a', width: 1, height: 1, size: 1, name: null, mimeType: null };
  // Three presses of Album: the first picks nothing and shows no message, the second picks a
  // picture without a code and shows "Failed", the third yields `CODE`. The reader's first `null`
  // is meant for the second press, as the first has no picture to read.
  jest.mocked(pickImage).mockResolvedValueOnce(null).mockResolvedValue(picture);
  jest.mocked(readQrImage).mockResolvedValueOnce(null).mockResolvedValue('CODE');
  await openScreen('ScanCodePage');
  await press('Album');
  expect(screen.queryByText('Failed')).toBeNull();
  await press('Album');
  screen.getByText('Failed');
  await press('Album');
  expect(await refuse('/getScan')).toEqual({ scanUrl: 'CODE' });
  expect(frontRoute()?.name).toBe('TabBar');
});

it('films only while it is in front', async () => {
  const isPaused = () => MockScanner.mock.lastCall?.[0].paused;
  await openScreen('ScanCodePage');
  expect(isPaused()).toBe(false);
  // The sheet covers the page without unmounting it, so the scanner has to be paused through its
  // prop.
  act(() => navigationRef.navigate('ThreeDSSheet'));
  expect(isPaused()).toBe(true);
  await goBack();
  expect(isPaused()).toBe(false);
});

it('opens without a camera for a link with a code, and leads a stranger to the sign-in', async () => {
  dispatch(userSlice.actions.updateLoginStatus(false));
  await openScreen('ScanCodePage', { scanUrl: 'CODE' });
  expect(screen.queryByText('Album')).toBeNull();
  await pass(100);
  // The code is looked up for a signed-out visitor too; the sign-in comes after the answer.
  await answer('/getScan', {});
  expect(frontRoute()?.name).toBe('Login');
});

it('needs no camera for a code that a link brings', async () => {
  const refusal = { granted: false, canAskAgain: true };
  jest.mocked(getCameraPermission).mockResolvedValue(refusal);
  // Drops the calls that were recorded before, as the last expectation is that none was made.
  jest.mocked(requestCameraPermission).mockClear().mockResolvedValue(refusal);
  await openScreen('ScanCodePage', { scanUrl: 'CODE' });
  await pass(100);
  await answer('/getScan', {});
  expect(frontRoute()?.name).toBe('ApplyAllKidsRovuv');
  expect(requestCameraPermission).not.toHaveBeenCalled();
});

it('begins without a code, and without what an earlier one said', async () => {
  await openScreen('ScanCodePage');
  // Dispatched after opening, so that it is the press, and not the opening, that has to clear it.
  dispatch(setScanCodeData({ scanType: 2 }));
  await press('Apply for cards without a QR code');
  expect(journey()).toMatchObject({ scanCodeData: undefined, applyExtraParms: undefined });
  expect(frontRoute()?.name).toBe('ApplyAllKidsRovuv');
});

it('leaves for the home when the camera is refused', async () => {
  const refusal = { granted: false, canAskAgain: true };
  jest.mocked(getCameraPermission).mockResolvedValue(refusal);
  // The refusal is given again when the page asks, so nothing is left to scan with and the page
  // goes home.
  jest.mocked(requestCameraPermission).mockResolvedValue(refusal);
  await openScreen('ScanCodePage');
  expect(frontRoute()?.name).toBe('TabBar');
});
