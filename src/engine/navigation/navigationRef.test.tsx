import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import {
  navigationRef,
  routeGetState,
  routeNavigate,
  routePush,
  routeReplace,
} from './navigationRef';

const Stack = createNativeStackNavigator();
const Blank = () => null;

const openRoutes = () => routeGetState()?.routes.map(({ name }) => name);

test('moves the root container from outside any screen', () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Blank} />
        <Stack.Screen name="Detail" component={Blank} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

  act(() => routePush('Home'));
  expect(openRoutes()).toEqual(['Home', 'Home']);

  act(() => routeReplace('Detail', { id: 1 }));
  expect(openRoutes()).toEqual(['Home', 'Detail']);

  act(() => routeNavigate('Detail', { id: 2 }));
  expect(openRoutes()).toEqual(['Home', 'Detail']);
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ id: 2 });
});
