/*
 * Draws a two-screen stack whose upper screen throws as long as `record` is null, and checks what
 * the user can do from the failure page. Each test begins with the failure already on display,
 * since `beforeEach` renders before the test body runs.
 */
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { navigationRef, routeGetState } from '@/engine/navigation/navigationRef';
import { Application } from '@/testing/Application';
import { expectEverythingDrawn, quietConsole } from '@/testing/quietConsole';
import { RootStack } from './RootStack';

let record: { name: string } | null;
const Below = () => null;
const Record = () => <Text>{(record as { name: string }).name}</Text>;

beforeEach(() => {
  quietConsole();
  // Set back before the render, as the first test leaves a record behind that would let the second
  // one's screen succeed.
  record = null;
  render(
    <NavigationContainer
      ref={navigationRef}
      initialState={{ routes: [{ name: 'TabBar' }, { name: 'Guide' }] }}
    >
      <RootStack
        routes={[
          { routeName: 'TabBar', getComponent: () => Below, headerShown: false },
          {
            routeName: 'Guide',
            getComponent: () => Record,
            headerShown: false,
            headerLeft: () => null,
          },
        ]}
      />
    </NavigationContainer>,
    { wrapper: Application },
  );
});

it('offers another try in place of a screen that fails while it is drawn', () => {
  expect(expectEverythingDrawn).toThrow();
  // With `record` still null this try fails again, and the failure page has to return.
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  screen.getByText("Couldn't load");
  // Filled before the press, because retrying draws the screen again at once and reads the record
  // then.
  record = { name: 'Drawn' };
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  screen.getByText('Drawn');
  expect(screen.queryByText("Couldn't load")).toBeNull();
});

it('leads back where the failed screen had the only way', () => {
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  expect(routeGetState()?.routes.map(({ name }) => name)).toEqual(['TabBar']);
});
