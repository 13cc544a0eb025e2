/*
 * Mounts the provider beside a real navigation stack and feeds it pushes, sign-ins and returns to
 * the foreground. The outcome is read from the names on the stack, the store and the calls that
 * reached the fake server. Push messaging is mocked, so a test delivers a message by calling the
 * listener that the provider registered.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { navigationRef, openNamedRoute, routeGetState } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { onForegroundMessage, type PushData } from '@/platform/pushMessaging';
import { Application } from '@/testing/Application';
import { fakePhone } from '@/testing/fakePhone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { getThreeDSController } from './getThreeDSController';
import { peekPending3ds } from './parkedChallenge';
import { getThreeDSActive, takeThreeDSSheetReopen } from './sheetState';
import { ThreeDSProvider } from './ThreeDSProvider';

// The mock has to return a function, because the provider calls it to stop listening when it
// unmounts.
jest.mock('@/platform/pushMessaging', () => ({ onForegroundMessage: jest.fn(() => () => {}) }));

const { server } = prepareScreenTests();
let phone: ReturnType<typeof fakePhone>;
const Stack = createNativeStackNavigator();
const Elsewhere = () => null;

/**
 * Draws nothing but tells the controller when it mounts and unmounts, which is how the controller
 * learns that a sheet is on the stack.
 */
function Sheet() {
  useEffect(() => {
    getThreeDSController().onStackMount();
    return () => getThreeDSController().onStackUnmount();
  }, []);
  return null;
}

const start = async () => {
  render(
    <Application>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="TabBar" component={Elsewhere} />
          <Stack.Screen name="Notification" component={Elsewhere} />
          <Stack.Screen name="ThreeDSSheet" component={Sheet} />
        </Stack.Navigator>
      </NavigationContainer>
      <ThreeDSProvider />
    </Application>,
  );
  await pass();
};
/**
 * The extra millisecond lets the zero-delay timer run with which the provider opens a parked
 * challenge after the sign-in.
 */
const setLogin = async (isLogin: boolean) => {
  await act(async () => appStore.dispatch(userSlice.actions.updateLoginStatus(isLogin)));
  await pass(1);
};
/**
 * Takes the listener from the latest registration, so it belongs to the provider of the current
 * test. The second argument says that the message came with a notification.
 */
const receive = async (data: PushData) => {
  await act(async () => jest.mocked(onForegroundMessage).mock.lastCall?.[0](data, true));
  await pass();
};
const stack = () => routeGetState()?.routes.map(({ name }) => name);
const push = (challengeId: string) => receive({ type: '3ds', challengeId });
/**
 * Sixty seconds left: 61,000 − 1000 ms.
 */
const minute = () => ({ status: 'PENDING', serverTime: 1000, expiryTime: 61_000 });

beforeEach(() => {
  phone = fakePhone();
  appStore.dispatch(userSlice.actions.updateLoginStatus(false));
  // The controller outlives a test just as the store does, so it is signed out explicitly.
  getThreeDSController().onLogout();
  // Echoes the id that was asked for, so any challenge a test pushes is found waiting.
  server.when('/challenge/detail', (call) =>
    call.answer({ ...minute(), challengeId: call.body.challengeId }),
  );
});

it('keeps the latest push for the sign-in and opens it then, without another look', async () => {
  await start();
  await push('first');
  // Replaces the first push, and its spaces are trimmed off, as the id in the store shows further
  // down.
  await push(' second ');
  expect(stack()).toEqual(['TabBar']);
  await setLogin(true);
  expect(stack()).toEqual(['TabBar', 'ThreeDSSheet']);
  expect(appStore.getState().threeDS.challengeId).toBe('second');
  // A parked challenge takes the place of the look for waiting payments at the sign-in, so the
  // list isn't requested.
  expect(server.callsTo('/challenge/list')).toHaveLength(0);

  await setLogin(false);
  expect(stack()).toEqual(['TabBar']);
  expect(appStore.getState().threeDS.status).toBe('idle');
});

it('looks for payments that wait at the sign-in and whenever the application comes back', async () => {
  await start();
  await setLogin(true);
  expect(server.callsTo('/challenge/list')).toHaveLength(1);
  await pass(3000);
  await phone.comeBack();
  expect(server.callsTo('/challenge/list')).toHaveLength(2);
  await push('c1');
  expect(stack()).toEqual(['TabBar', 'ThreeDSSheet']);
});

it('parks a payment whose login the service misses once, and stops there', async () => {
  // Refuses every request for details, so only the provider and the controller can bring the
  // attempts to an end.
  server.when('/challenge/detail', (call) => call.refuse({ code: 16060620 }));
  await start();
  await setLogin(true);
  await push('c1');
  await pass(10);
  // One call for the push and one for the parked challenge. The second refusal must not park it
  // again, or the two would go round without end.
  expect(server.callsTo('/challenge/detail')).toHaveLength(2);
  expect(peekPending3ds()).toBeNull();
});

it('keeps the sheet above whatever another flow opens', async () => {
  await start();
  await setLogin(true);
  await push('c1');
  // This lands above the sheet at first. The provider then resets the stack with the sheet last
  // and the other routes in their old order.
  await act(async () => openNamedRoute('Notification'));
  await pass();
  expect(stack()).toEqual(['TabBar', 'Notification', 'ThreeDSSheet']);
  expect(getThreeDSActive()).toBe(true);
  // Moving the sheet gives it a new key, so it mounts afresh. The mark is still there because the
  // Sheet of this test doesn't take it.
  expect(takeThreeDSSheetReopen()).toBe(true);
});
