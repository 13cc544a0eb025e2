/*
 * Runs the Receive page against a scripted server: each test opens the screen, presses what it
 * shows and answers or refuses the requests by their path. The amount is followed from the tap
 * through the code and the questions about payment to the result page, and the tabs are checked
 * for each state of PayNow. Time is moved on by hand with `pass`, so the counts of questions
 * depend on the milliseconds given.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

const { server, answer, refuse } = prepareScreenTests();

const CHANNEL = '/queryTradeChannel';
const MAKE = '/generateVaQR';
const ASK = '/queryPayNowVaOrder';

/**
 * By default PayNow is offered and works; a test overrides single fields of the channel. The
 * answer is awaited here, so the tabs are settled when this returns.
 */
const open = async (payNow: object = {}) => {
  await openScreen('ReceivePage');
  const sent = await answer(CHANNEL, [{ channelNo: 2, status: 1, maintenanceType: 1, ...payNow }]);
  expect(sent).toEqual({ channelType: 2, channelNo: 2 });
};

// Gives the account a number beforehand, so that a code can be asked for without loading it.
beforeEach(() => {
  appStore.dispatch(globalSlice.actions.setDefaultCurrency('SGD'));
  const SGD = { cardNumber: '885', currency: 'SGD' as const };
  appStore.dispatch(userSlice.actions.setVACardInfo({ SGD }));
});

it('asks about a code for the amount until it is paid, also after a failed question', async () => {
  await open();
  await press('S$ 50');
  // The amount goes out in cents and as text: 50 dollars become '5000'.
  expect(await answer(MAKE, { paynowQrId: 'A' })).toEqual({
    repaymentCardNo: '885',
    repaymentAmount: '5000',
  });
  await pass(2000);
  await refuse(ASK);
  await pass(10_000);
  // Ten seconds after the refused question there is still just that one. Asking begins again only
  // with the new code that Refresh brings.
  expect(server.callsTo(ASK)).toHaveLength(1);

  await press('Refresh');
  server.when(ASK, (call) => call.answer({ paymentStatus: '1' }));
  await answer(MAKE, { paynowQrId: 'B' });
  // The answer '1' before kept the page waiting; '2' counts as paid and leads to the result, where
  // the price is in dollars again.
  server.when(ASK, (call) => call.answer({ paymentStatus: '2' }));
  await pass(2000);
  expect(frontRoute()).toMatchObject({
    name: 'ResultPage',
    params: { status: 'success', price: 50 },
  });
});

it('asks for the number of the account first where a link led past the screens that load it', async () => {
  appStore.dispatch(userSlice.actions.setVACardInfo({ SGD: undefined }));
  await open();
  await press('S$ 50');
  // No code may be requested while the number is unknown. The number that arrives, 886, differs
  // from the usual 885, which proves that the loaded one is used.
  expect(server.callsTo(MAKE)).toEqual([]);
  await answer('/accountBasicInfos', { sgd: { cardNumber: '886' } });
  expect(await answer(MAKE, { paynowQrId: 'A' })).toMatchObject({ repaymentCardNo: '886' });
});

it('names the amount that its code is for when two were tapped at once', async () => {
  await open();
  const [ten, fifty] = [screen.getByText('S$ 10'), screen.getByText('S$ 50')];
  // Both presses share one `act`, so the second reaches the page before it has been drawn again.
  act(() => {
    fireEvent.press(ten);
    fireEvent.press(fifty);
  });
  expect(await answer(MAKE, { paynowQrId: 'A' })).toMatchObject({ repaymentAmount: '1000' });
  expect(server.callsTo(MAKE)).toHaveLength(1);
  screen.getByText('10.00');
});

it('asks no more about an amount that is edited', async () => {
  await open();
  await press('S$ 50');
  await answer(MAKE, { paynowQrId: 'A' });
  await press('Edit Amount');
  screen.getByText('Top-Up Amount');
  // Long enough to catch a question that goes on: the first test gets one within two seconds.
  await pass(10_000);
  expect(server.callsTo(ASK)).toHaveLength(0);
});

// Maintenance keeps the PayNow tab and marks it, while a channel that isn't offered, or another
// currency, takes the tab away.
it.each([
  ['PayNow under maintenance', 'SGD', { maintenanceType: 0 }, 'Maintenance', true],
  ['PayNow not offered', 'SGD', { status: 0 }, 'Log in to your local bank app.', false],
  ['US dollars', 'USD', {}, 'Log in to your overseas bank app.', false],
] as const)('offers what there is: %s', async (_case, currency, payNow, text, hasPayNow) => {
  appStore.dispatch(globalSlice.actions.setHomeCurrency(currency));
  await open(payNow);
  screen.getByText(text);
  expect(screen.queryAllByText('PayNow').length > 0).toBe(hasPayNow);
});

// After a refusal the PayNow tab stays and offers a retry, and the transfer tabs work without any
// answer.
it('has the ways by bank also while nobody knows how PayNow stands', async () => {
  await openScreen('ReceivePage');
  await refuse(CHANNEL);
  screen.getByText('Retry');
  await press('Local Transfer');
  screen.getByText('Log in to your local bank app.');
});
