/*
 * Draws real navigation over three routes and checks what each screen gains from the stack around
 * it: a failure page with another try and a way back, and page views that name the screen before.
 * Tests steer the failing route through the shared record and read page views from the shared
 * reportedCalls, so both start afresh each time.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { navigationRef, routeGetState, routePush } from '@/engine/navigation/navigationRef';
import { reportedCalls } from '@/platform/analytics';
import { Application } from '@/testing/Application';
import { expectEverythingDrawn, quietConsole } from '@/testing/quietConsole';
import { defineTracker } from '@/tracking/defineTracker';
import { __resetTrackingContextForTests } from '@/tracking/trackingContext';
import { usePageView } from '@/tracking/usePageView';
import { RootStack } from './RootStack';

const track = defineTracker('test', { seen: { module: 'page', event: 'seen' } });

let record: { name: string } | null;
/**
 * The cast hides the null from the compiler: while record is null, reading its name throws during
 * drawing, which is how 'Guide' fails.
 */
const Record = () => <Text>{(record as { name: string }).name}</Text>;

const Seen = () => {
  usePageView(track, 'seen');
  return null;
};

beforeEach(() => {
  quietConsole();
  record = null;
  reportedCalls.length = 0;
  __resetTrackingContextForTests();
});

const openRoutes = () => routeGetState()?.routes.map(({ name }) => name);

function open(...names: ('Login' | 'Guide')[]) {
  const bare = { headerShown: false, headerLeft: () => null };
  render(
    <NavigationContainer
      ref={navigationRef}
      initialState={{ routes: names.map((name) => ({ name })) }}
    >
      <RootStack
        routes={[
          { routeName: 'Login', getComponent: () => Seen, ...bare },
          { routeName: 'SignUp', getComponent: () => Seen, ...bare },
          { routeName: 'Guide', getComponent: () => Record, ...bare },
        ]}
      />
    </NavigationContainer>,
    { wrapper: Application },
  );
}

it('offers another try in place of a screen that fails while it is drawn', () => {
  open('Login', 'Guide');
  expect(expectEverythingDrawn).toThrow();
  // Record is still null here, so this try fails again and the page must come back.
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  screen.getByText("Couldn't load");
  record = { name: 'Drawn' };
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  screen.getByText('Drawn');
  expect(screen.queryByText("Couldn't load")).toBeNull();
});

it('leads back where the failed screen had the only way', () => {
  open('Login', 'Guide');
  // 'Guide' has no header and lies above 'Login' in a stack, which is when layOutScreen hands its
  // boundary a way back.
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(openRoutes()).toEqual(['Login']);
});

it('lets each screen say from which one the customer came', () => {
  open('Login');
  act(() => routePush('SignUp'));
  act(() => navigationRef.goBack());
  // Object() turns a missing second value into an empty object, so the comparison fails instead of
  // the lookup. The return to 'Login' counts as a view of its own, hence three sources, the last
  // being 'SignUp'.
  const sources = reportedCalls.map(({ values }) => Object(values[1]).entry_source);
  expect(sources).toEqual(['app_launch', 'Login', 'SignUp']);
});
