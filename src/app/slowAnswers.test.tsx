/*
 * Opens a screen, taps up to the point where it waits for one request, lets that request run out
 * of time and expects the screen to say that the tap has failed. Each row of `calls` names the
 * taps and the path of that request. `before` holds the answers needed on the way there, and
 * `given` what the store must contain beforehand.
 */
import { screen } from '@testing-library/react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import type { RouteName } from '@/engine/navigation/routeParams';
import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { card } from '@/testing/card';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeCode } from '@/testing/typeSmsCode';
import { type Tap, tap, type Visit, visit } from '@/testing/visit';

// The wallet offers a link, approves and connects without delay, so that the only thing left to
// wait for is the server.
jest.mock('@/platform/loadWalletClient', () => {
  const connection = { address: '0xAb', request: async () => '0xsigned', end: async () => {} };
  const offer = { link: 'wc:1', approval: async () => connection };
  return { loadWalletClient: async () => ({ offerConnection: async () => offer }) };
});

// Hands the text back unchanged, so the key in `passwordKey` doesn't have to be a real one.
jest.mock('@/engine/utilities/getRsaEncrypt', () => ({ getRsaEncrypt: (text: string) => text }));

const { server } = prepareScreenTests();

beforeEach(() => {
  // Comes first, because it clears what an earlier row left; the card is put in afterwards.
  appStore.dispatch(forgetCustomer());
  appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(card));
  appStore.dispatch(creditCardSlice.actions.setCreditCardList([card]));
  appConfigCache.update({ stavelAddress: '0xreceiving' });
});

/** A call that a tap waits for. Those that change something are in `submissions.test.tsx`. */
type AwaitedCall = {
  [Name in RouteName]: Visit<Name> & { taps: Tap[]; path: string };
}[RouteName];

/**
 * The check of a password is sent only once the key is there. The first row leaves this same path
 * unanswered, since the key is what it waits for.
 */
const passwordKey = { '/passwordPubkey': { keyId: 'a', pubKeyStr: 'K' } };

/**
 * The `path` of a row must not be among its own `before` answers: the test needs a call that is
 * still waiting there.
 */
const calls: AwaitedCall[] = [
  {
    what: 'the key for a payment password',
    name: 'PwdVerify',
    params: { type: 'sign' },
    taps: [...'135790'],
    path: '/passwordPubkey',
  },
  {
    what: 'the check of a payment password',
    name: 'PwdVerify',
    params: { type: 'pwdModify' },
    before: passwordKey,
    taps: [...'135790'],
    path: '/password/check',
  },
  {
    what: 'the details of a card',
    name: 'CardDetail',
    before: { '/sms/sendOtp': { sessionId: 'S' }, '/sms/verifyOtp': 'proof' },
    taps: [card.dispalyCardNo2, 'Continue', typeCode],
    path: '/viewCardInfoCvv2',
  },
  {
    what: 'what a wallet has to sign',
    name: 'STAVEL',
    before: { '/getThirdToken/v2': {} },
    taps: [/^Link Now/, 'Confirm'],
    path: '/getNonce',
  },
  {
    what: 'the account of another currency',
    name: 'STAVEL',
    given: () => {
      appStore.dispatch(userSlice.actions.updateLoginStatus(true));
      appStore.dispatch(globalSlice.actions.setMultiCurrencyFlag(1));
    },
    before: { '/getThirdToken/v2': { tokenAddress: '0xAb', currency: 'SGD' } },
    taps: ['USD'],
    path: '/accountLimitInfos',
  },
  {
    what: 'the card number for a partner',
    name: 'Solvane',
    // A copy with another product number replaces the card from `beforeEach` in the list, for this
    // row alone.
    given: () => {
      const premium = { ...card, cardProductNo: 'SOL001' };
      appStore.dispatch(creditCardSlice.actions.setCreditCardList([premium]));
    },
    before: {
      '/applist/page': {
        records: [{ title: 'Lounges', h5Link: 'https://partner.example/masterCardSolvane' }],
      },
    },
    taps: ['Lounges'],
    path: '/querySecurityCardNumber',
  },
];

it.each(calls.map((row) => [row.what, row] as const))(
  'says that the tap has failed when %s takes too long',
  async (_what, { taps, path, ...row }) => {
    await visit(server, row as Visit<RouteName>);
    for (const one of taps) await tap(one);
    // Nothing may have failed so far; otherwise the message found at the end could stem from an
    // earlier step and not from the request that ran out of time.
    expect(screen.queryByText(/^Failed/)).toBeNull();
    server.waitingCallTo(path).timeOut();
    await pass();
    screen.getByText('Failed, please try again');
  },
);
