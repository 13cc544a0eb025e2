/*
 * Drives the linking of a card from the typed number to the result screen, against a fake server
 * whose requests each test settles by hand. The usual path is to fill in a number, consent,
 * confirm, answer the send request, type the code and answer the verify request. The order
 * matters, because each answer belongs to a request that the step before it triggers. Later groups
 * cover the biometric variant, with its own count of attempts, and where the result screen leads.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigationRef, routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { biometricStore } from '@/platform/biometricStore';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { fill, press } from '@/testing/userActions';

/**
 * answer settles a request and resolves to the body it was sent with, which is why tests can
 * compare its result with the expected payload.
 */
const { server, answer, refuse } = prepareScreenTests();
const SEND = '/binding/sendCode';
const VERIFY = '/binding/verifyCode';
/**
 * Both numbers pass the Luhn check: the digit sums are 50 here and 40 for the long one. Raising
 * the last digit by one gives 51 and 41, which makes the invalid cases below.
 */
const CARD = '5399810000001842';
const LONG_CARD = '6250940000000000008';

// The store outlives a single test, so the freeze set by the third wrong code and any loaded cards
// are cleared here. User 7 is the one that the freeze is later checked against.
beforeEach(() => {
  UserInfoService.getInstance().saveUserInfo({ userId: 7 });
  appStore.dispatch(globalSlice.actions.setThreeDSEnrollFrozen(null));
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([]));
});

const agree = async () => {
  fireEvent.press(screen.getByRole('checkbox'));
  await pass();
};

test.each([
  [CARD, 1],
  ['5399810000001843', 0],
  [LONG_CARD, 1],
  ['6250940000000000009', 0],
])('the number %s is sent %i times, and never without consent', async (cardNo, times) => {
  await openScreen('EnterCardInfo');
  await fill('Credit card number', cardNo);
  await press('Confirm');
  expect(server.callsTo(SEND)).toHaveLength(0);
  await agree();
  await press('Confirm');
  // With times 0 the expected list is empty. The complaint below is counted as 1 - times, so a
  // number is either sent or complained about, never both.
  expect(server.callsTo(SEND).map(({ body }) => body)).toEqual(Array(times).fill({ cardNo }));
  expect(screen.queryAllByText(/details are invalid/)).toHaveLength(1 - times);
});

test('the complaint about a number is taken back once it is corrected', async () => {
  await openScreen('EnterCardInfo');
  await agree();
  await fill('Credit card number', '5399810000001843');
  await press('Confirm');
  screen.getByText(/details are invalid/);
  await fill('Credit card number', CARD);
  await press('Confirm');
  await pass(300);
  expect(screen.queryByText(/details are invalid/)).toBeNull();
});

test('a code links the card, after wrong ones too', async () => {
  await openScreen('EnterCardInfo', { from: 'cashCentre', product: 'LOAN' });
  await fill('Credit card number', CARD);
  await agree();
  await press('Confirm');
  await answer(SEND, { sessionId: 'S', mobileNo: '****4567' });
  await pass(1000);
  await typeSmsCode('111111');
  await refuse(VERIFY, { code: 100203700, msg: 'Wrong code' });
  expect(screen.getAllByText('Wrong code')).not.toHaveLength(0);
  await typeSmsCode('123456');
  // The session is still the one from the single send request: a wrong code does not need a new
  // message. A needBiometricToken in the body would fail this comparison.
  expect(await answer(VERIFY)).toEqual({ otp: '123456', sessionId: 'S', cardNo: CARD });
  expect(frontRoute()).toMatchObject({
    name: 'KYCSuccessfully',
    params: { from: 'cashCentre', product: 'LOAN', cardNo: CARD },
  });
});

// The routes are listed from the bottom of the stack to the top. In the first case the result is
// slipped in under KYC; in the second the entry screen has been left, so success opens nothing.
test.each([
  [
    'stands below what has opened meanwhile',
    () => routePush('KYC'),
    ['TabBar', 'KYCSuccessfully', 'KYC'],
  ],
  ['takes the place of no other screen', () => navigationRef.goBack(), ['TabBar']],
])('the result %s', async (_, meanwhile, routes) => {
  await openScreen('EnterCardInfo', undefined, [{ name: 'TabBar' }]);
  await fill('Credit card number', CARD);
  await agree();
  await press('Confirm');
  await answer(SEND, { sessionId: 'S' });
  await pass(1000);
  await typeSmsCode('123456');
  // Runs while the verify request is still pending, which is the moment both cases are about.
  act(meanwhile);
  await answer(VERIFY);
  expect(openRoutes().map(({ name }) => name)).toEqual(routes);
});

describe('with biometrics', () => {
  const enter = async (code = '123456') => {
    for (const digit of code) {
      // A digit may also be shown elsewhere on the screen, so only its last match is pressed,
      // taken to be the key.
      for (const key of screen.getAllByText(digit).slice(-1)) fireEvent.press(key);
    }
    await pass(1);
  };
  const openCode = async () => {
    await press('Confirm');
    return answer(SEND, { sessionId: 'S', mobileNo: '+65 ****4567' });
  };
  // Each test in this group starts with the code panel open and one send request already answered.
  beforeEach(async () => {
    await openScreen('EnterCardInfo', { from: 'threeds', enrollSource: 'home_banner' });
    await fill('Credit card number', CARD);
    await agree();
    expect(await openCode()).toEqual({ cardNo: CARD });
  });

  // The result keeps from only if the server gave a token and storing it succeeded. A rejected
  // encrypt still leaves the card linked, just without from in the params.
  test.each([
    ['a credential that is kept', { biometricToken: 'T' }, true, 'threeds'],
    ['a credential that is not kept', { biometricToken: 'T' }, false, undefined],
    ['no credential', {}, true, undefined],
  ])('after %s the result says so', async (_, data, keeps, from) => {
    const encrypt = jest.spyOn(biometricStore, 'encrypt');
    if (keeps) encrypt.mockResolvedValue();
    else encrypt.mockRejectedValue({ code: 'USER_CANCELED' });
    await enter();
    const proof = { cardNo: CARD, sessionId: 'S', otp: '123456', needBiometricToken: true };
    expect(await answer(VERIFY, data)).toEqual(proof);
    expect(frontRoute()?.params).toEqual({ cardNo: CARD, ...(from && { from }) });
  });

  // The server gives the same refusal each time and never says that the attempts are used up, so
  // the limit of three has to be counted in the app.
  test('the third wrong code ends it, also when the server goes on', async () => {
    for (const left of ['2 attempts', '1 attempt']) {
      await enter();
      await refuse(VERIFY, { code: 100203700 });
      screen.getByText(`Incorrect OTP. ${left} left`);
    }
    await enter();
    await refuse(VERIFY, { code: 100203700 });
    screen.getByText('Too many incorrect OTP attempts. Card not added');
    expect(appStore.getState().global.threeDSEnrollFrozen?.userId).toBe('7');
    expect(frontRoute()?.name).toBe('EnterCardInfo');
  });

  test('a lost connection costs no attempt, and a closed code makes way for a fresh one', async () => {
    const cards = '/queryList/v5';
    // After a lost connection the card list is asked for, to learn whether the card was linked
    // after all. A refused list and an empty one both end in the general error.
    for (const tellCards of [() => refuse(cards), () => answer(cards, { cardList: [] })]) {
      await enter();
      server.lastCallTo(VERIFY)?.loseConnection();
      await tellCards();
      screen.getByText(/^An unexpected error/);
    }
    expect(screen.queryByText(/^Incorrect OTP/)).toBeNull();
    await enter();
    await refuse(VERIFY, { code: 100203700 });
    screen.getByText('Incorrect OTP. 2 attempts left');
    await press('Close');
    await openCode();
    // One request comes from the setup and one from opening the code again. The fresh code starts
    // at three attempts, so one wrong entry leaves 2 again.
    expect(server.callsTo(SEND)).toHaveLength(2);
    await enter();
    await refuse(VERIFY, { code: 100203700 });
    screen.getByText('Incorrect OTP. 2 attempts left');
  });

  test('a card that was linked is no failure when the answer is lost', async () => {
    await enter();
    server.lastCallTo(VERIFY)?.loseConnection();
    // The cardNo here differs from the typed number, so the card can only be recognised by its
    // last four digits, 1842.
    const linked = {
      customerCardInfoId: 1,
      cardNo: 'sealed',
      dispalyCardNo2: `** ${CARD.slice(-4)}`,
    };
    await answer('/queryList/v5', { cardList: [linked] });
    expect(frontRoute()).toMatchObject({ name: 'KYCSuccessfully', params: { cardNo: CARD } });
  });

  test('a message that was refused is told of, and one for the last card is not awaited', async () => {
    await pass(60_000);
    await press('Resend');
    await refuse(SEND, { code: 16060642, msg: 'Not yet' });
    screen.getByText('Too many requests. Please try again later.');
    await press('Resend');
    await refuse(SEND, { code: 10030010, msg: 'No such card' });
    screen.getByText('No such card');

    await press('Resend');
    // Held back until another card has been confirmed. Its answer then arrives first, and its
    // session must not replace the one for the new card.
    const late = server.lastCallTo(SEND);
    await press('Close');
    await fill('Credit card number', LONG_CARD);
    await press('Confirm');
    late?.answer({ sessionId: 'late' });
    server.lastCallTo(SEND)?.answer({ sessionId: 'S' });
    await pass();
    await enter();
    expect(await answer(VERIFY)).toMatchObject({ cardNo: LONG_CARD, sessionId: 'S' });
  });
});

describe('the result', () => {
  const newCard = {
    customerCardInfoId: 9,
    cardNo: 'nine',
    cardProductNo: 'P1',
    cardProductName: 'Everyday',
    productType: 1,
  };
  const open = async (
    from: 'campaign' | 'cashCentre',
    activationCode: string,
    cardList = [newCard],
  ) => {
    await openScreen('KYCSuccessfully', { from, cardNo: CARD, product: 'LOAN' }, [
      { name: 'TabBar' },
      { name: 'WebviewPage', params: { url: 'https://a.example' } },
      { name: 'KYC' },
    ]);
    // Neither button may show before both the card list and the activation status have been
    // answered.
    expect(screen.queryByText(/Continue|Activate/)).toBeNull();
    await answer('/queryList/v5', { cardList });
    expect(await answer('/activationStatus', { activationCode })).toEqual({ cardNo: CARD });
  };

  test('leads back to the page of a campaign', async () => {
    await open('campaign', 'ACTIVE');
    await press('Continue Registration');
    expect(openRoutes().map(({ name }) => name)).toEqual(['TabBar', 'WebviewPage']);
  });

  test('has the new card activated by a code', async () => {
    await open('campaign', 'INACTIVE');
    await press('Activate card');
    // Activation uses the cardNo from the list, nine, not the number that was typed.
    expect(await answer('/managerRovuvOtp', { extendMap: { SESSION_ID: 'S' } })).toMatchObject({
      cardNo1: 'nine',
    });
    await pass(1000);
    await typeSmsCode('123456');
    await answer('/managerRovuvVerfiyOtp');
    expect(await answer('/activeRovuv/v2')).toMatchObject({ activateType: 2, cardNumber: 'nine' });
    await answer('/queryList/v5', { cardList: [newCard] });
    expect(frontRoute()?.name).toBe('WebviewPage');
  });

  // With an empty list there is no card to activate, so the button leads straight back to the
  // campaign page.
  test('goes on when the card that waits for activation is in no list', async () => {
    await open('campaign', 'INACTIVE', []);
    await press('Activate card');
    expect(frontRoute()?.name).toBe('WebviewPage');
  });

  test.each([
    ['fundra', 'Apply for Fundra'],
    ['remitto', 'Transfer with Remitto'],
  ])('leads back to the cash hub, which goes on with %s', async (product, label) => {
    await openScreen('KYCSuccessfully', { from: 'cashCentre', cardNo: CARD, product }, [
      { name: 'TabBar' },
      { name: 'CashCentre' },
      { name: 'KYC' },
    ]);
    await answer('/activationStatus', { activationCode: 'ACTIVE' });
    // The hub will look for the card in the list.
    expect(screen.queryByText(label)).toBeNull();
    await answer('/queryList/v5', { cardList: [newCard] });
    await press(label);
    expect(openRoutes().map(({ name }) => name)).toEqual(['TabBar', 'CashCentre']);
    // resumeAt varies from run to run, so only its type is checked.
    const params = { resumeAt: expect.any(Number), resumeProduct: product };
    expect(frontRoute()?.params).toEqual(params);
  });
});
