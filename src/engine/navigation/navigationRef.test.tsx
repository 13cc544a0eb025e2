/*
 * Drives the navigation helpers through a real container: a root stack whose first screen holds
 * three tabs. Each test renders it anew, moves it inside act and compares the names of the routes
 * in the root stack, bottom first. Pay names both a tab and a stack screen, so the tests can tell
 * which of the two answers.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import {
  navigationRef,
  openNamedRoute,
  routeGetState,
  routeNavigate,
  routePush,
  routeReplace,
} from './navigationRef';

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();
const Blank = () => null;
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="Home" component={Blank} />
    <Tab.Screen name="Profile" component={Blank} />
    <Tab.Screen name="Pay" component={Blank} />
  </Tab.Navigator>
);

const openRoutes = () => routeGetState()?.routes.map(({ name }) => name);

beforeEach(() => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="TabBar" component={Tabs} />
        <Stack.Screen name="CardDetail" component={Blank} />
        <Stack.Screen name="Pay" component={Blank} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
});

test('opens one screen for a double tap', () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(1000);
  // Makes a new parameter object for each tap, so a repeat has to be known by its contents.
  const tap = (customerCardInfoId: string) => routePush('CardDetail', { customerCardInfoId });
  act(() => {
    tap('1');
    tap('1');
  });
  // 300 ms after the push is still within the 500 ms of opening, so this tap is dropped as well.
  now.mockReturnValue(1300);
  act(() => tap('1'));
  expect(openRoutes()).toEqual(['TabBar', 'CardDetail']);

  act(() => tap('2'));
  // Card 2 opened at 1300, for its parameters differ from those on top. By 2000 that is 700 ms
  // ago, so the same tap opens a third detail screen.
  now.mockReturnValue(2000);
  act(() => tap('2'));
  expect(openRoutes()).toEqual(['TabBar', 'CardDetail', 'CardDetail', 'CardDetail']);
  now.mockRestore();
});

test('moves the root container from outside any screen', () => {
  act(() => routePush('CardDetail', { customerCardInfoId: '1' }));
  act(() => routePush('CardDetail', { customerCardInfoId: '2' }));
  expect(openRoutes()).toEqual(['TabBar', 'CardDetail', 'CardDetail']);

  act(() => routeReplace('TabBar'));
  expect(openRoutes()).toEqual(['TabBar', 'CardDetail', 'TabBar']);

  // The tabs are in front, so this adds a screen although a CardDetail lies below them. The next
  // call finds CardDetail in front and only changes its parameters.
  act(() => routeNavigate('CardDetail', { customerCardInfoId: '1' }));
  act(() => routeNavigate('CardDetail', { customerCardInfoId: '2' }));
  expect(openRoutes()).toEqual(['TabBar', 'CardDetail', 'TabBar', 'CardDetail']);
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ customerCardInfoId: '2' });
});

describe('a name from outside', () => {
  const open = (...values: Parameters<typeof openNamedRoute>) => {
    let hasOpened: boolean | undefined;
    act(() => {
      hasOpened = openNamedRoute(...values);
    });
    return hasOpened;
  };

  test('opens the screen that has it', () => {
    expect(open('CardDetail')).toBe(true);
    // Opens another one at once: this way in has no guard against a double tap.
    expect(open('CardDetail')).toBe(true);
    expect(open('CardDetail', { a: 1 }, 'navigate')).toBe(true);
    expect(openRoutes()).toEqual(['TabBar', 'CardDetail', 'CardDetail']);
    expect(open('CardDetail', undefined, 'restart')).toBe(true);
    expect(openRoutes()).toEqual(['TabBar', 'CardDetail']);
  });

  test.each(['push', 'replace', 'navigate', 'restart'] as const)(
    'leads back to the tabs that are there: %s',
    (opening) => {
      open('CardDetail');
      // Restart resets the stack to the tabs alone; the other three all become a navigate that
      // pops back to the tabs already there.
      expect(open('TabBar', undefined, opening)).toBe(true);
      expect(openRoutes()).toEqual(['TabBar']);
      open('CardDetail');
      // Profile is no route of the root stack. It is found among the tabs and handed to TabBar as
      // the screen to show.
      expect(open('Profile', undefined, opening)).toBe(true);
      expect(openRoutes()).toEqual(['TabBar']);
      expect(navigationRef.getCurrentRoute()?.name).toBe('Profile');
    },
  );

  test.each([
    ['push', ['TabBar', 'CardDetail', 'Pay']],
    ['navigate', ['TabBar', 'CardDetail', 'Pay']],
    ['replace', ['TabBar', 'Pay']],
    ['restart', ['TabBar', 'Pay']],
  ] as const)(
    'opens a screen above the tabs where one of them has its name: %s',
    (opening, routes) => {
      // From the tabs, which would take it.
      open('Pay', undefined, 'navigate');
      // Had the Pay tab taken the action, the stack would still hold TabBar alone.
      expect(openRoutes()).toEqual(['TabBar', 'Pay']);
      act(() => navigationRef.goBack());
      open('CardDetail');
      open('Pay', undefined, opening);
      expect(openRoutes()).toEqual(routes);
    },
  );

  test('is refused when no screen has it', () => {
    const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
    open('CardDetail');
    // Neither the stack nor the tabs know this name, so nothing is dispatched.
    expect(open('CashRecrods')).toBe(false);
    expect(openRoutes()).toEqual(['TabBar', 'CardDetail']);
    expect(warn).toHaveBeenCalledWith(expect.any(String), 'CashRecrods');
    warn.mockRestore();
  });
});
