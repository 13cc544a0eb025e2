/*
 * Drives the card's service screen through presses and chosen server answers, and checks both what
 * is on screen and what the store holds. One card goes into the store twice, as the selected card
 * and in the home list, because a block has to reach both copies. The tests answer, refuse or drop
 * the requests one at a time, which lets them choose the order in which the news arrives.
 */
import { act, screen } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { appStore } from '@/engine/store/appStore';
import type { ServerCardRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice, withBalanceView } from '@/engine/store/slices/creditCardSlice';
import { bareCard } from '@/testing/card';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { press } from '@/testing/userActions';

const { server, answer, refuse } = prepareScreenTests();

const card = {
  ...bareCard,
  cardBlockFlag: 1,
};

/**
 * Fields in more override those of the card in both copies. With isUnlockCard the screen starts to
 * unblock by itself when it opens.
 */
async function openHub(more: Partial<ServerCardRecord> = {}, isUnlockCard = false) {
  act(() => {
    appStore.dispatch(creditCardSlice.actions.setCreditCardDetail({ ...card, ...more }));
    appStore.dispatch(
      creditCardSlice.actions.setCreditCardListHome([withBalanceView({ ...card, ...more })]),
    );
  });
  await openScreen('CardManagement', { isUnlockCard });
}

/** On its own page and on the home. */
const blockFlags = () => {
  // An expected [2, 2] means that both copies say blocked by the customer; a copy that was missed
  // would keep its 1.
  const { selCardDetail, creditCardListHome } = appStore.getState().creditCard;
  return [selCardDetail, ...creditCardListHome].map((shown) => shown?.cardBlockFlag);
};

it('blocks the card once the server has done it, and keeps that if the cards fail to load', async () => {
  await openHub();
  // The flags come as texts here, and the card must still count as usable, or the row below
  // couldn't ask to block it.
  await answer('/block/query', { cardBlockFlag: '1', securityBlockFlag: 'false' });
  await press('Block/Unblock Card');
  await press('Confirm');
  expect(await refuse('/block/submit')).toEqual({ cardNo: 'seven' });
  // A refusal makes the screen ask how the card stands, since it may have been blocked before. The
  // answer 1 says that it wasn't, so the refusal stands and nothing is marked.
  await answer('/block/query', { cardBlockFlag: 1 });
  expect(screen.queryByText('Blocked')).toBeNull();

  await press('Block/Unblock Card');
  await press('Confirm');
  await answer('/block/submit');
  screen.getByText('Your card has been blocked.');
  // The list of the cards may take long.
  await press('Block/Unblock Card');
  // The request for the list is still open at this point, so the row can only know of the block
  // from the submit itself.
  screen.getByText('Are you sure you want to unblock your card?');
  server.lastCallTo('/queryList/v5')?.loseConnection();
  await pass();
  screen.getByText('Blocked');
  expect(blockFlags()).toEqual([2, 2]);
});

it('finds out that the card was blocked although no answer came', async () => {
  await openHub();
  await answer('/block/query', { cardBlockFlag: 1 });
  await press('Block/Unblock Card');
  await press('Confirm');
  // Without an answer nobody knows whether the block was made, until the query below says 2.
  server.lastCallTo('/block/submit')?.loseConnection();
  await pass();
  await answer('/block/query', { cardBlockFlag: 2 });
  screen.getByText('Your card has been blocked.');
  screen.getByText('Blocked');
});

it('keeps the block when an earlier question is answered after it', async () => {
  await openHub();
  await press('Block/Unblock Card');
  await press('Confirm');
  await answer('/block/submit');
  // This answers the question asked when the screen opened. Its 1 is older than the 2 noted after
  // the submit and must not overwrite it.
  await answer('/block/query', { cardBlockFlag: 1 });
  screen.getByText('Blocked');
});

it('asks at once to unblock, and gives the code to the operation itself', async () => {
  await openHub({ cardBlockFlag: 2 }, true);
  await press('Confirm');
  await answer('/managerRovuvOtp', { extendMap: { SESSION_ID: 's1' } });
  await pass(1000);
  await typeSmsCode('123456');
  // The verification service isn't called first: the code travels in the body of the unblock
  // request, together with the session it belongs to.
  expect(server.lastCallTo('/managerRovuvVerfiyOtp')).toBeUndefined();
  screen.getByText('Loading...');
  const sent = { cardNo: 'seven', otp: '123456', otpSessionId: 's1' };
  expect(await answer('/block/undo')).toEqual(sent);
  screen.getByText('Your card has been unblocked.');
  expect(blockFlags()).toEqual([1, 1]);
});

it('finds out that the card was unblocked although no answer came', async () => {
  await openHub({ cardBlockFlag: 2 }, true);
  await press('Confirm');
  await answer('/managerRovuvOtp', { extendMap: { SESSION_ID: 's1' } });
  await pass(1000);
  await typeSmsCode('123456');
  server.lastCallTo('/block/undo')?.loseConnection();
  await pass();
  // Here the reloaded list, not a block query, brings the news that the card is usable again.
  await answer('/queryList/v5', { cardList: [{ ...card, cardBlockFlag: 1 }] });
  expect(screen.queryByText('Blocked')).toBeNull();
});

it('leaves nothing to do with a card that the issuer has blocked', async () => {
  await openHub();
  await answer('/block/query', { cardBlockFlag: 3, securityBlockFlag: true });
  screen.getByText('Card temporarily unavailable. Please contact us.');
  screen.getByText('Blocked');
  for (const service of [
    'Request/Reset CARD PIN',
    'Block/Unblock Card',
    'Request Card Replacement',
  ]) {
    // A disabled row takes the press without effect, so the same route stays in front and no
    // dialog opens.
    await press(service);
    expect(frontRoute()?.name).toBe('CardManagement');
  }
  expect(screen.queryByText('Are you sure you want to unblock your card?')).toBeNull();
});

// Only the number 0 hides the row. The text '0' isn't strictly equal to it, so the row stays.
it.each([
  [0, false],
  ['0', true],
])('with %p for the fee waiver offers one: %p', async (feeWaiverConfig, isOffered) => {
  // The old value is kept and put back at the end, so that this case's setting isn't left behind
  // for the next.
  const before = appConfigCache.get();
  appConfigCache.update({ feeWaiverConfig });
  await openHub();
  expect(screen.queryByText('Request Fee Waiver') !== null).toBe(isOffered);
  appConfigCache.update({ feeWaiverConfig: before.feeWaiverConfig });
});

it('says that no wallet is linked only once the server has', async () => {
  const binding = '/getThirdToken/v2';
  const isSaid = () => screen.queryByText(/^The address is not linked/) !== null;
  await openHub();
  // The first refusal meets the load on opening, the second the one that the press starts. After
  // both the binding is still unknown, so the notice must not appear; the empty answer later is
  // the first real statement that there is none.
  await refuse(binding);
  await press('Add Card to imToken');
  await refuse(binding);
  expect(isSaid()).toBe(false);
  await press('Add Card to imToken');
  await answer(binding, {});
  expect(isSaid()).toBe(true);
});
