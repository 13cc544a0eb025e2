/*
 * Runs the activation flow against a fake server, from the press on the guide's button to the
 * result handed to onDone. The helpers build on each other: openSheet gets as far as the request
 * for a code, and enterCode goes on to the check of that code. Requests are picked by position, 0
 * for the sending, 1 for the check, 2 for the activation and 3 for the card list, so an extra
 * request in the flow shifts the later ones.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { Application } from '@/testing/Application';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { CardActivationFlow } from './CardActivationFlow';

const card: CreditCardRecord = {
  customerCardInfoId: 5004,
  cardNo: 'opaque',
  cardName: 'GRACE TAN',
  cardProductNo: 'P',
  cardProductName: 'Card',
  dispalyCardNo2: '**** 1',
  currency: 'SGD',
  currencyBalanceView: 0,
};
const request = { card, context: 'generic' } as const;

const { server } = prepareScreenTests();

/**
 * The async form of advancing fake timers also lets pending promises run, and act applies the
 * state updates that follow from them.
 */
const settle = (time = 1000) => act(() => jest.advanceTimersByTimeAsync(time));

async function openSheet() {
  const onDone = jest.fn();
  render(<CardActivationFlow request={request} onDone={onDone} />, { wrapper: Application });
  await settle();
  fireEvent.press(screen.getByRole('button', { name: 'Activate' }));
  await settle();
  const sending = await server.call(0);
  expect(sending.body).toEqual({ cardNo1: 'opaque', decryptFlag: true });
  return { onDone, sending };
}

async function enterCode() {
  const { onDone, sending } = await openSheet();
  // The session id given here has to come back in the check as otpSessionId, which ties the typed
  // code to this sending.
  sending.answer({ otp: 'ABC', mobileNo: '****4567', extendMap: { SESSION_ID: 's' } });
  await settle();
  await typeSmsCode('123456');
  const checking = await server.call(1);
  expect(checking.body).toEqual({ otp: '123456', otpSessionId: 's' });
  return { onDone, checking };
}

it('activates the card once its code is right', async () => {
  const { onDone, checking } = await enterCode();
  checking.answer();
  await settle();
  const activation = await server.call(2);
  expect(activation.body).toEqual({ cardNumber: 'opaque', cardName: 'GRACE TAN', activateType: 2 });
  // A right code alone is no outcome: the result waits until the activation request itself has
  // been answered.
  expect(onDone).not.toHaveBeenCalled();
  activation.answer();
  await settle();
  const data = { activated: true, customerCardInfoId: 5004 };
  expect(onDone.mock.calls).toEqual([[{ code: 0, msg: '', data }]]);
  expect((await server.call(3)).path).toContain('/card/collect/queryList');
});

it('tells the page why the activation failed', async () => {
  const { onDone, checking } = await enterCode();
  checking.answer();
  await settle();
  (await server.call(2)).refuse({ code: 10030110, msg: 'The card is blocked.' });
  await settle();
  const result = { code: 10030110, msg: 'The card is blocked.', data: null };
  expect(onDone.mock.calls).toEqual([[result]]);
});

// No code has been submitted at this point, so closing the sheet finishes at once with -201, and
// the server's own code 5 doesn't reach onDone.
it('counts a failed sending as a cancel', async () => {
  const { onDone, sending } = await openSheet();
  sending.refuse({ code: 5, msg: 'Later.' });
  await settle();
  expect(onDone.mock.calls).toEqual([[{ code: -201, msg: 'otp cancelled', data: null }]]);
});
