/*
 * Checks with a real root stack that a route's dialog and modal show just while that route is in
 * front. Asking, drawn for Login, opens both on mounting; the test then puts SignUp over it, goes
 * back, and reads after each step which of the two texts can be found.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { RootStack } from '@/app/RootStack';
import { navigationRef, routePush } from '@/engine/navigation/navigationRef';
import { Application } from '@/testing/Application';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { Modal } from './Modal';
import { useDialog } from './useDialog';

prepareScreenTests();

function Asking() {
  const { showDialog } = useDialog();
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once
  useEffect(() => showDialog({ content: 'Dialog' }), []);
  return (
    <Modal isOpen>
      <Text>Window</Text>
    </Modal>
  );
}
const Covering = () => null;

it("shows a screen's dialogs and windows while the screen is in front", async () => {
  render(
    <NavigationContainer ref={navigationRef} initialState={{ routes: [{ name: 'Login' }] }}>
      <RootStack
        routes={[
          { routeName: 'Login', getComponent: () => Asking },
          { routeName: 'SignUp', getComponent: () => Covering },
        ]}
      />
    </NavigationContainer>,
    { wrapper: Application },
  );
  // A second passes before each look, so that windows on their way in or out have settled. The
  // answer keeps the order of the list, which toEqual compares.
  const shown = async () => {
    await pass(1000);
    return ['Dialog', 'Window'].filter((text) => screen.queryByText(text));
  };
  expect(await shown()).toEqual(['Dialog', 'Window']);
  act(() => routePush('SignUp'));
  expect(await shown()).toEqual([]);
  act(() => navigationRef.goBack());
  expect(await shown()).toEqual(['Dialog', 'Window']);
});
