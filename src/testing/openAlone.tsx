import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { Application } from './Application';
import { pass } from './prepareScreenTests';

const Stack = createNativeStackNavigator();
const Elsewhere = () => null;

/** Opens a screen that a test made for itself, to try a hook or a component that needs one. */
export async function openAlone(Screen: ComponentType): Promise<void> {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Alone" component={Screen} />
        <Stack.Screen name="Elsewhere" component={Elsewhere} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: Application },
  );
  await pass();
}

/** Opens another screen above the one that stands alone; `goBack` leads back to it. */
export async function goElsewhere(): Promise<void> {
  act(() => navigationRef.navigate('Elsewhere' as never));
  await pass();
}
