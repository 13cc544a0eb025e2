/*
 * Tests the switches for kinds of transaction against a fake server: what is sent, when the dialog
 * steps in, and what is shown after a refusal, a lost answer or a change that outlasts the page.
 * Each test loads the controls first, toggles an ATM switch and then settles the calls one by one.
 * The notice about disabled types serves as the sign of which flags the page holds.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { setServerTime } from '@/testing/setServerTime';
import { press } from '@/testing/userActions';

const { server, answer, refuse } = prepareScreenTests();

const QUERY = '/cardControl/query';
const UPDATE = '/cardControl/update';

/**
 * The card must be in the store before the screen opens, because the screen works on the selected
 * card.
 */
async function openControls(controls: object) {
  // Eight hours later it is the second of March in Singapore.
  setServerTime('2027-03-01T20:00:00Z');
  const card = { customerCardInfoId: 7, cardNo: 'seven', cardNoEncryptV2: 'sealed' };
  const named = { cardProductNo: 'A', cardProductName: 'Card', dispalyCardNo2: '**** 1' };
  act(() => {
    appStore.dispatch(creditCardSlice.actions.setCreditCardDetail({ ...card, ...named }));
  });
  await openScreen('TransactionControls');
  expect(await answer(QUERY, controls)).toEqual({ cardNumber: 'sealed' });
}

/**
 * Both sections have a switch for ATM withdrawals, so the section's title is needed to find the
 * right one: 0 is local, 1 is overseas.
 */
const toggle = async (index: number) => {
  const place = ['Local Transactions', 'Overseas Transactions'][index];
  fireEvent.press(screen.getByRole('switch', { name: `ATM withdrawals, ${place}` }));
  await pass();
};

it('switches off at once, and shows what the server then says', async () => {
  await openControls({ localAtmFlag: 1, foreignAtmFlag: 1 });
  expect(screen.queryByText('Some transaction types are disabled')).toBeNull();
  await toggle(0);
  expect(await answer(UPDATE)).toEqual({ cardNumber: 'sealed', localAtmFlag: 2 });
  await answer(QUERY, { localAtmFlag: 2 });
  screen.getByText('Successfully disabled');
  screen.getByText('Some transaction types are disabled');
});

// The offered date is 30 days after 2 March, thus 1 April; skipping sends no end date at all.
it.each([
  ['OK', { foreignAtmEndDate: '2027-04-01' }],
  ['Skip', {}],
])('%s switches on, with the end that was chosen', async (button, end) => {
  await openControls({ foreignAtmFlag: 2 });
  await toggle(1);
  // Switching on waits for the dialog, so nothing has been sent yet.
  expect(server.lastCallTo(UPDATE)).toBeUndefined();
  await press(button);
  // The change is refused, so the flag stays 2 and the notice remains.
  expect(await refuse(UPDATE)).toEqual({ cardNumber: 'sealed', foreignAtmFlag: 1, ...end });
  screen.getByText('Some transaction types are disabled');
});

it('shows what came of a change that was still being saved when the page was left', async () => {
  await openControls({ localAtmFlag: 1 });
  await toggle(0);
  const change = server.waitingCallTo(UPDATE);
  act(() => navigationRef.goBack());
  await pass(1000);
  act(() => navigationRef.navigate('TransactionControls'));
  await pass(1000);
  // The reopened page loads the old state first, as the change is still waiting.
  await answer(QUERY, { localAtmFlag: 1 });
  // Must be set up before the change is answered, because the page then asks for the controls
  // again.
  server.when(QUERY, (call) => call.answer({ localAtmFlag: 2 }));
  change.answer();
  await pass();
  screen.getByText('Some transaction types are disabled');
});

it('shows a change whose answer got lost as the server has it', async () => {
  await openControls({ localAtmFlag: 1 });
  await toggle(0);
  server.waitingCallTo(UPDATE).loseConnection();
  await pass();
  // The lost answer leaves open whether the change was made, so the page asks the server, which
  // has it.
  await answer(QUERY, { localAtmFlag: 2 });
  screen.getByText('Some transaction types are disabled');
});
