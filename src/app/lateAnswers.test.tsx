/*
 * Holds back the answer to one call per row and checks whether it still has an effect once the
 * customer has moved on. A row says how to reach the screen, which call to wait for, what to
 * answer and what happens in between. Each runs twice: undisturbed, where the answer must change
 * something, and with the customer's steps in between, where it must change nothing.
 */
import { act, screen } from '@testing-library/react-native';
import { navigationRef, routePush } from '@/engine/navigation/navigationRef';
import type { RouteName } from '@/engine/navigation/routeParams';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { biometricStore } from '@/platform/biometricStore';
import * as permission from '@/platform/cameraPermission';
import * as imagePicker from '@/platform/imagePicker';
import * as qrImage from '@/platform/qrImage';
import { beginApplication } from '@/testing/beginApplication';
import { card } from '@/testing/card';
import { enterRewards } from '@/testing/enterRewards';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { returnFromSignOn, signInByPassword } from '@/testing/signingIn';
import { SETTLING_MS, type Tap, tap, type Visit, visit } from '@/testing/visit';
import { whatStands } from '@/testing/whatStands';

const { server } = prepareScreenTests();

/** An answer that nobody wants any more by the time it comes. */
type LateAnswer = {
  /**
   * Mapped over the route names and then indexed by them, so that a row's name and the rest of its
   * visit are checked against one and the same route.
   */
  [Name in RouteName]: Visit<Name> & {
    /** From the open screen to the call. */
    taps?: Tap[];
    /**
     * The call whose answer is held back. It has to be waiting once the taps are done.
     */
    path: string;
    answer: unknown;
    /** What the customer does before it comes. */
    meanwhile: Tap[];
  };
}[RouteName];

const { setMyinfoApplyNo } = cardApplyProcessSlice.actions;

const leave = () => navigationRef.goBack();

const cardOf = (customerCardInfoId: number, cardProductName: string): CreditCardRecord => ({
  ...card,
  customerCardInfoId,
  cardProductName,
  cardNo: cardProductName,
  cardNoEncryptV2: cardProductName,
  cardProductNo: 'UNP001',
});

/** As its page does. */
const openCard =
  (...named: Parameters<typeof cardOf>) =>
  () =>
    void appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(cardOf(...named)));

/**
 * The steps in meanwhile take away what the answer was for: most leave the screen, while others
 * choose or open another card.
 */
const lateAnswers: LateAnswer[] = [
  {
    what: 'a sign-in by password that was left',
    name: 'Login',
    // Which a sign-in by password ends.
    given: () => void appStore.dispatch(userSlice.actions.setHasOpenBiometricLogin(true)),
    taps: signInByPassword,
    path: '/login/password',
    answer: { userId: 1, token: 'T' },
    meanwhile: [leave],
  },
  {
    what: 'a sign-in by biometrics that was left for one by password',
    name: 'QuickLogin',
    given: () => {
      // The stored secret is handed out without asking anybody, so the sign-in needs no taps and
      // its call is under way once the screen is open.
      jest.spyOn(biometricStore, 'decrypt').mockResolvedValue('secret');
      appStore.dispatch(userSlice.actions.setHasOpenBiometricLogin(true));
    },
    path: '/login/withoutSecret',
    answer: { userId: 1, token: 'T' },
    meanwhile: [leave],
  },
  {
    what: 'the payment code of the card that was chosen before',
    name: 'PaymentCode',
    given: () => {
      // Two cards are needed: the code is asked for while one is chosen, and the other is picked
      // before the answer comes.
      const cards = [cardOf(1, 'One'), cardOf(2, 'Two')];
      appStore.dispatch(creditCardSlice.actions.setCreditCardList(cards));
      appStore.dispatch(globalSlice.actions.setPayPwd(true));
    },
    path: '/unionpay/create/qrcode',
    answer: { txnId: 'A', emvCpqrcPayload: 'A', barcodeCpqrcPayload: '6250940000007316' },
    meanwhile: ['Edit', 'Two(4092)'],
  },
  {
    what: 'the page of a scanned code whose payer has left',
    name: 'PayStack',
    given: () => {
      appStore.dispatch(creditCardSlice.actions.setCreditCardList([cardOf(1, 'One')]));
      // Permission, picture and the text read from it are all supplied here, so that tapping Album
      // gets as far as the call without a camera or a real image.
      const granted = { granted: true, canAskAgain: false };
      jest.spyOn(permission, 'getCameraPermission').mockResolvedValue(granted);
      jest.spyOn(imagePicker, 'pickImage').mockResolvedValue({ uri: 'file:///a' } as never);
      jest.spyOn(qrImage, 'readQrImage').mockResolvedValue('TEXT');
    },
    taps: ['Album'],
    path: '/message/get',
    answer: { payType: 4, frontendUrl: 'https://pay.example/' },
    meanwhile: [leave],
  },
  {
    what: 'the number of an application that was left',
    name: 'ApplyCardJumio',
    given: beginApplication,
    before: {
      '/queryLastestApplication': { channelApplyNo: 'A1' },
      '/queryApplicationbyStep/v4': { homeCountryIdNumber: 'E5', email: 'A@A.SG' },
    },
    taps: ['Next'],
    path: '/saveApplication/jumio',
    answer: { channelApplyNo: 'A9' },
    meanwhile: [leave],
  },
  {
    what: 'the number of an application by the register that was left',
    name: 'MyInfoForm',
    params: { step: '1' },
    given: () => {
      beginApplication();
      appStore.dispatch(setMyinfoApplyNo('M1'));
    },
    before: {
      '/queryApplicationbyStep/v4': { custName: 'TAN', mobile: '+65 91234567', email: 'A@B.SG' },
    },
    taps: ['Next'],
    path: '/saveApplication/myinfo/v4',
    answer: { channelApplyNo: 'A9' },
    meanwhile: [leave],
  },
  {
    what: 'the record of a sign-on whose applicant has left',
    name: 'MyInfoForm',
    // A getter, so that returnFromSignOn runs when the row is visited and not while the table is
    // built, before any test has prepared its state.
    get params() {
      return returnFromSignOn();
    },
    given: beginApplication,
    path: '/myinfo/thirdParty/callback/v2',
    answer: { myinfoApplyNo: 'M9' },
    meanwhile: [leave],
  },
  {
    what: 'the rewards of a card that is no longer open',
    name: 'CardOverview',
    given: () => {
      // Those of another card are there.
      enterRewards();
      // openCard returns a function so that it can also stand among the steps below; here it is
      // called at once. Card 1 is open when the rewards are asked for, and card 2 when they come.
      openCard(1, 'One')();
    },
    path: '/statistics/search',
    answer: { loyaltyProjectId: 'MILES', balance: 5 },
    meanwhile: [() => routePush('CardDetail'), openCard(2, 'Two')],
  },
];

// Every row starts with user 1 signed in; a row's own setup comes on top of that.
beforeEach(() => {
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  UserInfoService.getInstance().saveUserInfo({
    userId: 1,
    areaCode: '+65',
    phoneNumber: btoa('91234567'),
  });
});

/** Whether the answer to the first call changes anything: what stands there, is kept or is asked. */
async function countsAfter(row: LateAnswer, meanwhile: Tap[]): Promise<boolean> {
  server.start();
  await visit(server, row);
  for (const one of row.taps ?? []) await tap(one);
  // Taken before the customer's steps, because they may cause calls of their own and it is the
  // earlier one that must be answered late.
  const call = server.waitingCallTo(row.path);
  for (const one of meanwhile) await tap(one);
  // Written out as text, so that the earlier look stays as it was while the store goes on
  // changing. The number of calls is part of it, because a late answer could also show itself by
  // asking for something more.
  const look = () => JSON.stringify([whatStands(), appStore.getState(), server.calls.length]);
  // Looked at after the steps and right before the answer, so that what the customer changed is
  // not taken for its effect.
  const before = look();
  call.answer(row.answer);
  // Effects may come some time after the answer, so an immediate look could miss them.
  await pass(SETTLING_MS);
  const hasChanged = look() !== before;
  // The second run of the row must not find the screen of the first still mounted.
  act(() => screen.unmount());
  return hasChanged;
}

it.each(lateAnswers.map((row) => [row.what, row] as const))(
  '%s counts only as long as it is wanted',
  async (_what, row) => {
    // Without this run, the next line would also pass for an answer that never does anything.
    expect(await countsAfter(row, [])).toBe(true);
    expect(await countsAfter(row, row.meanwhile)).toBe(false);
  },
);
