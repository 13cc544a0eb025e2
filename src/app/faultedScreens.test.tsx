/*
 * Opens, one by one, the protected and shared routes that the two lists of e2e/faultedScreens
 * leave out, with one card and one set of parameters for all of them. A route passes when
 * whatNobodyReaches finds nothing and when the server was called exactly if the route stands in
 * exceptions. A route added to the route sets is therefore tested here at once, until a row takes
 * it over. The last test looks the other way, for rows whose route no longer exists.
 */
import type { RouteName } from '@/engine/navigation/routeParams';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { rewardedCardId } from '@/services/shared-data/storeRewards';
import { bareCard } from '@/testing/card';
import { enterRewards } from '@/testing/enterRewards';
import { SMALL_PHONE, setWindowSize } from '@/testing/layOutAsPhone';
import { openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { whatNobodyReaches } from '@/testing/whatNobodyReaches';
import { faultedScreens, sharingScreens } from '../../e2e/faultedScreens';
import { protectedRoutes, sharedRoutes } from './routes/routeSets';

// Jest lifts this above the imports, so the screens get the stub: always connected, and a listener
// that gives back a function to unsubscribe with.
jest.mock('@/platform/network', () => ({
  isConnected: async () => true,
  onReconnected: () => () => {},
}));

const { server } = prepareScreenTests();
setWindowSize(SMALL_PHONE);

/** Screens that ask the server when they open, and have no row among those whose calls are made to fail. */
const exceptions: Partial<Record<RouteName, string>> = {
  Pay: 'is the screen of "PayStack", which has a row',
  SignUp: 'opens before the sign-in, and shows nothing of what it asks for',
  PhysicalCardApply: 'asks for the address that "CardReplacement" asks for',
  CardSetPin: 'fetches a key ahead, and again when that is missing',
  KYCSuccessfully: 'tells the server something, and waits for no answer',
  PreviousStatementsDetail: 'is about a statement whose number is another one each month',
  ChangeBenefits: 'asks only for what "CardOverview" before it could not load',
  RedemptionMiles: 'asks only for what "CardOverview" before it could not load',
  ApplyCardManual: 'fills in a form for cards that were chosen before',
  ApplyCardJumio: 'fills in a form for cards that were chosen before',
  ApplyCardECM: 'fills in a form for cards that were chosen before',
  MyInfoForm: 'fills in a form for cards that were chosen before',
};

const card = {
  ...bareCard,
  cycleDay: 3,
};

/** Whatever the screens need to open at all. */
const params = {
  code: 'C1',
  cardInfo: card,
  reCardFee: 15,
  bill24Period: {},
  billDetail: {},
  cardItem: card,
};

/**
 * A row that opens no route of its own counts for the tabs, which takes "TabBar" out of the tests
 * below.
 */
const swept = [...faultedScreens, ...sharingScreens].map(({ opens }) =>
  'route' in opens ? opens.route : 'TabBar',
);
const others = [...protectedRoutes, ...sharedRoutes]
  .map(({ routeName }) => routeName)
  .filter((name) => !swept.includes(name));

it.each(others)(
  '%s shows all of itself on a phone, and asks for nothing without a row in e2e/faultedScreens.ts',
  async (name) => {
    enterRewards();
    appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(card));
    appStore.dispatch(
      cardApplyProcessSlice.actions.setAppliedRovuv([{ productId: 2, channelCreditCardId: 1 }]),
    );
    rewardedCardId.set(card.customerCardInfoId);
    await openScreen(name, params as never);
    expect(await whatNobodyReaches()).toEqual([]);
    // Compares both ways, so a route in exceptions that asks for nothing fails too: "Pay" without
    // a call gives false where true is expected.
    expect(server.calls.length > 0).toBe(name in exceptions);
  },
);

it('sweeps no screen that is gone', () => {
  const routes: string[] = [...protectedRoutes, ...sharedRoutes].map(({ routeName }) => routeName);
  expect(swept.filter((name) => !routes.includes(name))).toEqual([]);
});
