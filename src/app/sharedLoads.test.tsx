/*
 * Sends the requests that the home makes after a sign-in, without showing the home, and leaves
 * them unanswered while another screen opens. That screen has to join the requests under way: each
 * path in `brought` may have been called only once. Only then do the answers arrive, and the
 * screen must show its text from them.
 */
import { act, screen } from '@testing-library/react-native';
import type { RootRoutes, RouteName } from '@/engine/navigation/routeParams';
import { appStore } from '@/engine/store/appStore';
import { forgetCustomer } from '@/engine/store/forgetCustomer';
import { userSlice } from '@/engine/store/slices/userSlice';
import { postQuietly } from '@/services/requests/postQuietly';
import { loadCardList } from '@/services/shared-data/cardData';
import { loadAccountLimits, loadAccountRecords } from '@/services/shared-data/customerAccount';
import { sharedLists } from '@/services/shared-data/sharedLists';
import { bareCard } from '@/testing/card';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';

const { server } = prepareScreenTests();

/** What the home asks for after a sign-in. */
const brought = {
  '/queryList/v5': {
    cardList: [{ ...bareCard, currency: 'SGD', canLinkVA: 1, cardBlockFlag: 1 }],
  },
  '/queryTradeChannel': [{ channelNo: 3, status: 1 }],
  '/queryUserAgreement': [{ agreementType: 1, expirationFlag: '1' }],
  '/accountLimitInfos': { sgd: { virtualAccount: 'V', availableBalance: 712.5 } },
  '/accountBasicInfos': { sgd: { cardNumber: '885' } },
};

/**
 * Built per route and then joined into a union, so that `params` must fit the `name` beside it.
 * Taking an entry apart loses that tie, hence the cast when the screen is opened.
 */
type SharingScreen = {
  [Name in RouteName]: {
    name: Name;
    params?: RootRoutes[Name];
    /** Stands there once the home has its answers. */
    text: string | RegExp;
  };
}[RouteName];

/** Every screen that can be opened before the home has what both of them show. */
const screens: SharingScreen[] = [
  { name: 'TabBar', params: { screen: 'Receive' }, text: 'Receiving Account' },
  { name: 'ChooseCardToPay', text: 'Travel Card' },
  { name: 'Credit', text: 'Travel Card' },
  { name: 'LinkCreditCard', text: 'Travel Card' },
  { name: 'TessaryIndex', text: /712\.50/ },
  { name: 'TessaryDigitalAssets', text: 'Top-Up Amount' },
  { name: 'ReferralCard', text: 'my invite code' },
];

it.each(screens.map((entry) => [entry.name, entry] as const))(
  '%s waits for what the home is asking for, and asks for none of it again',
  async (_, { name, params, text }) => {
    act(() => {
      // The store outlives a row of the table, so what the row before has loaded must go first.
      // The sign-in follows, as it belongs to the new customer.
      appStore.dispatch(forgetCustomer());
      appStore.dispatch(userSlice.actions.updateLoginStatus(true));
    });
    server.when('/generateVaQR', (call) => call.answer({ imageUrl: 'https://a.example/qr.png' }));
    // None of these promises is awaited: their answers are given only further down, and waiting
    // here would hold up the test before the screen opens.
    void loadCardList(postQuietly, () => 'SGD');
    void loadAccountLimits(postQuietly);
    void loadAccountRecords(postQuietly);
    void sharedLists.tradeChannel(postQuietly);
    void sharedLists.userAgreement(postQuietly);
    // By now another request would take the place of the home's.
    await pass(4000);
    await openScreen(name, params as never);
    for (const [path, data] of Object.entries(brought)) {
      // The one call is the request made above; a second would come from the screen. It is counted
      // before the answer is given, while the request is still under way.
      expect(server.callsTo(path)).toHaveLength(1);
      server.when(path, (call) => call.answer(data));
    }
    await pass();
    expect(screen.getAllByText(text)).not.toHaveLength(0);
  },
);
