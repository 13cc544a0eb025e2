import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { markBioEnrollPrompted } from '@/features/three-ds/credential/enrollRules';
import { handleThreeDSPush } from '@/features/three-ds/offers/challengePush';
import { getThreeDSController } from '@/features/three-ds/offers/getThreeDSController';
import { ThreeDSProvider } from '@/features/three-ds/offers/ThreeDSProvider';
import { threeDSRouteList } from '@/features/three-ds/routes';
import * as links from '@/platform/links';
import { Application } from '@/testing/Application';
import { preparePhoneFront } from '@/testing/phoneFront';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { RootStack } from './RootStack';

const { server } = prepareScreenTests();
const { leave, comeBack, wake } = preparePhoneFront();

const MINUTE = 60_000;
const LIST = '/challenge/list';
const Other = () => null;

/** When each payment runs out, or how it has ended. */
let payments: Record<string, number | string>;

const tellOf = (challengeId: string) => {
  const standing = payments[challengeId] ?? 'EXPIRED';
  const isOpen = typeof standing === 'number' && standing > Date.now();
  return {
    challengeId,
    merchantName: `Shop of the ${challengeId}`,
    redirectAppUrl: `shop://${challengeId}`,
    allowedVerifyTypes: ['OTP'],
    serverTime: Date.now(),
    ...(isOpen
      ? { status: 'PENDING', expiryTime: standing }
      : { status: typeof standing === 'number' ? 'EXPIRED' : standing, decision: 'APPROVE' }),
  };
};
const buy = (challengeId: string, minutes = 5) => {
  payments[challengeId] = Date.now() + minutes * MINUTE;
};
const tapNotification = (challengeId: string) => () =>
  void handleThreeDSPush({ type: '3ds', challengeId }, { entry: 'push' });
const tapInFront = async (challengeId: string) => {
  act(tapNotification(challengeId));
  await settle();
};
/** By now sheets have opened and closed. */
const settle = () => pass(1000);
beforeEach(async () => {
  payments = {};
  server.when('/challenge/detail', (call) => call.answer(tellOf(call.body.challengeId)));
  server.when(LIST, (call) => {
    const records = Object.keys(payments).map(tellOf);
    call.answer({ records: records.filter(({ status }) => status === 'PENDING') });
  });
  server.when('/otp/send', (call) => call.answer({ otpRef: 'ref', cooldownSec: 60 }));
  server.when('/challenge/confirm', (call) => {
    payments[call.body.challengeId] = 'APPROVED';
    call.answer();
  });
  jest.spyOn(links, 'openAddress').mockResolvedValue();
  markBioEnrollPrompted();
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  render(
    <Application>
      <NavigationContainer ref={navigationRef}>
        <RootStack
          routes={[{ routeName: 'TabBar', getComponent: () => Other }, ...threeDSRouteList]}
        />
      </NavigationContainer>
      <ThreeDSProvider />
    </Application>,
  );
  await settle();
});
afterEach(() => act(() => getThreeDSController().onLogout()));

test('a payment that was answered elsewhere meanwhile says so', async () => {
  buy('first');
  await tapInFront('first');
  await leave();
  payments.first = 'APPROVED';
  await comeBack(MINUTE);
  await settle();
  screen.getByText('Transaction Verified');
});

test.each([
  ['the icon', undefined],
  ['its notification', tapNotification('first')],
])('a payment whose time ran out while the phone slept says so after %s', async (_, tap) => {
  buy('first');
  await tapInFront('first');
  await leave();
  await wake(10 * MINUTE, tap);
  await settle();
  screen.getByText('Transaction Verification Timed Out');
});
