import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { navigationRef, routeGetState } from '@/engine/navigation/navigationRef';
import type { RootRoutes, RouteName } from '@/engine/navigation/routeParams';
import { Application, createFakeServer } from '@/hooks/application.fixture';

export const Stack = createNativeStackNavigator<RootRoutes>();
const Elsewhere = () => <Text>elsewhere</Text>;

/** Gives each test a server of its own, a quiet console and a clock that it moves itself. */
export function prepareScreenTests(): { server: ReturnType<typeof createFakeServer> } {
  const prepared = { server: createFakeServer() };
  beforeEach(() => {
    jest.useFakeTimers();
    for (const level of ['info', 'warn', 'error'] as const) {
      jest.spyOn(console, level).mockImplementation(() => {});
    }
    prepared.server = createFakeServer();
  });
  afterEach(async () => {
    await act(() => prepared.server.stop());
    jest.useRealTimers();
    jest.restoreAllMocks();
  });
  return prepared;
}

export const pass = (milliseconds = 0) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
export const openRoutes = () => routeGetState()?.routes ?? [];

/** Opens the routes one on top of the other. All but the screen under test are stand-ins. */
export async function openStack(
  ownScreen: ReactElement,
  others: RouteName[],
  routes: { name: RouteName; params?: object }[],
): Promise<void> {
  render(
    <NavigationContainer ref={navigationRef} initialState={{ routes }}>
      <Stack.Navigator>
        {others.map((name) => (
          <Stack.Screen key={name} name={name} component={Elsewhere} />
        ))}
        {ownScreen}
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: Application },
  );
  await pass();
}

/** The cells and the sheet around them bear the same label. */
export async function typeSmsCode(code: string): Promise<void> {
  for (const cells of screen.getAllByLabelText('Please enter the OTP below.').slice(-1)) {
    fireEvent.changeText(cells, code);
  }
  await pass();
}
