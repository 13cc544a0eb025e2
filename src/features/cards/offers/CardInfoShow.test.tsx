/*
 * Tests the reveal of a card's details from the first question to the closing of the window, with
 * the server's answers given and time moved on by the tests themselves. begin opens the component
 * with a card in the store, enterCode goes through sending and typing the code, and a test can
 * then answer or refuse the request for the details. The tests share onCancel and the store, so
 * begin has to come first: it clears the counted calls and selects the card.
 */
import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import type { ServerCardRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { useDialog } from '@/kit';
import { Barcode } from '@/kit/display/Barcode';
import { copyText } from '@/platform/clipboard';
import { allowScreenCapture, preventScreenCapture } from '@/platform/screenCapture';
import { openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { press } from '@/testing/userActions';
import { CardInfoShow } from './CardInfoShow';

jest.mock('@/platform/screenCapture', () => ({
  allowScreenCapture: jest.fn(async () => {}),
  preventScreenCapture: jest.fn(async () => {}),
}));
jest.mock('@/platform/clipboard', () => ({ copyText: jest.fn(async () => {}) }));

const { server, answer, refuse } = prepareScreenTests();

const SEND = '/sms/sendOtp';
const VERIFY = '/sms/verifyOtp';
const DETAILS = '/viewCardInfoCvv2';

const onCancel = jest.fn();
/**
 * Taken out of the render by Reveal, so that a test can open a dialog of its own from outside the
 * component.
 */
let showDialog: ReturnType<typeof useDialog>['showDialog'];

/**
 * Plays the owner that CardInfoShow expects: it lowers show when the reveal ends, and onCancel
 * counts the ends.
 */
function Reveal() {
  const [isShown, setShown] = useState(true);
  ({ showDialog } = useDialog());
  const end = () => {
    onCancel();
    setShown(false);
  };
  return <CardInfoShow show={isShown} onCancel={end} />;
}

const travelCard: ServerCardRecord = {
  customerCardInfoId: 7,
  cardNo: 'seven',
  cardProductNo: 'MST001',
  cardProductName: 'Travel',
  dispalyCardNo2: '**** 7777',
};

async function begin(card = travelCard) {
  onCancel.mockClear();
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(card));
  await openAlone(Reveal);
  await pass(500);
}

/**
 * Stops once the check of the code is answered; the credentials are what the server gives back,
 * undefined standing for no proof.
 */
async function enterCode(credentials: unknown) {
  await press('Continue');
  await answer(SEND, { sessionId: 'S1', otpPrefix: 'ABC' });
  // The code sheet isn't there 349 ms after the answer but is after 500 more, so it opens with a
  // delay.
  await pass(349);
  expect(screen.queryByText('ABC -')).toBeNull();
  await pass(500);
  screen.getByText('ABC -');
  await typeSmsCode('123456');
  expect(await answer(VERIFY, credentials)).toEqual({
    sessionId: 'S1',
    otpCode: '123456',
    verificationType: 'QUERY_CVV',
  });
}

const isBarcodeShown = () => screen.UNSAFE_queryAllByType(Barcode).length > 0;

it('shows the selected card after a right code, and copies it', async () => {
  await begin();
  await enterCode('proof');
  // No cardNo is passed to the component, so the number and the id both come from the card in the
  // store.
  expect(await answer(DETAILS, { cardNo: '5399810000007777', displayExpireDate: '09/30' })).toEqual(
    {
      cardNumber: 'seven',
      customerCardInfoId: 7,
      verificationType: 'QUERY_CVV',
      checkCredentials: 'proof',
    },
  );
  await pass(500);
  screen.getByText('5399810000007777');
  expect(screen.queryByText('CVV')).toBeNull();
  expect(isBarcodeShown()).toBe(false);

  await press('Copy All');
  // With no CVV in the answer, the text ends with the line break after the date.
  expect(copyText).toHaveBeenLastCalledWith(
    'Credit Card Number:5399810000007777\nExpiry Date (MM/YY):09/30\n',
  );
  expect(onCancel).not.toHaveBeenCalled();
  await press('Cancel');
  expect(onCancel).toHaveBeenCalledTimes(1);
  await pass(500);
  expect(screen.queryByText('5399810000007777')).toBeNull();
});

it('keeps out of screenshots from the first question to the end', async () => {
  jest.mocked(allowScreenCapture).mockClear();
  jest.mocked(preventScreenCapture).mockClear();
  await begin();
  expect(preventScreenCapture).toHaveBeenCalledTimes(1);
  await enterCode('proof');
  await answer(DETAILS, { cardNo: '5399810000007777' });
  await pass(500);
  expect(allowScreenCapture).not.toHaveBeenCalled();
  await press('Cancel');
  expect(allowScreenCapture).toHaveBeenCalledTimes(1);
});

it('adds a barcode for the products that tills read', async () => {
  await begin({ ...travelCard, cardProductNo: 'HAR001' });
  await enterCode('proof');
  await answer(DETAILS, { cardNo: '5399810000007777', displayExpireDate: '09/30' });
  await pass(500);
  expect(isBarcodeShown()).toBe(true);
});

it('opens nothing when it was cancelled while the code was sent', async () => {
  await begin();
  await press('Continue');
  await press('Cancel');
  expect(onCancel).toHaveBeenCalledTimes(1);
  // The answer comes after the cancelling and must neither open the code sheet nor end the reveal
  // a second time.
  await answer(SEND, { sessionId: 'S1', otpPrefix: 'ABC' });
  await pass(1000);
  expect(screen.queryByText('ABC -')).toBeNull();
  expect(onCancel).toHaveBeenCalledTimes(1);
});

// Each row ends the reveal in its own way; in all of them the owner hears of it once and nothing
// stays open.
it.each([
  [
    'no code could be sent',
    async () => {
      await press('Continue');
      await refuse(SEND);
    },
  ],
  ['the server gave no proof', () => enterCode(undefined)],
  [
    'the details were refused',
    async () => {
      await enterCode('proof');
      await refuse(DETAILS);
    },
  ],
  [
    'another dialog took the place of its own',
    async () => act(() => showDialog({ title: 'News', confirmText: 'Read' })),
  ],
])('ends once when %s', async (_, fail) => {
  await begin();
  await fail();
  await pass(1000);
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Continue')).toBeNull();
  expect(screen.queryByText('ABC -')).toBeNull();
  // The details may have been asked for, as where they are refused, but no such request may still
  // be waiting.
  expect(server.callsTo(DETAILS).some(({ isWaiting }) => isWaiting)).toBe(false);
});
