import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { usePolling } from './usePolling';

const Stack = createNativeStackNavigator();
const ask = jest.fn(async () => 'waiting');
const Other = () => null;

function Waiting() {
  const { start } = usePolling({ ask, onAnswer: () => 'again', interval: 1000 });
  useEffect(() => start('order'), [start]);
  return null;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('asks while its screen is in front, and never after it has closed', async () => {
  const questionsWithin = async (seconds: number) => {
    ask.mockClear();
    await act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
    return ask.mock.calls.length;
  };
  const reset = (...names: string[]) =>
    act(() =>
      navigationRef.reset({
        index: names.length - 1,
        routes: names.map((name) => ({ name, key: name })) as never,
      }),
    );
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Waiting" component={Waiting} />
        <Stack.Screen name="Other" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  reset('Waiting');
  expect(await questionsWithin(3)).toBe(3);
  reset('Waiting', 'Other');
  expect(await questionsWithin(3)).toBe(0);
  reset('Waiting');
  expect(await questionsWithin(3)).toBe(3);
  reset('Other');
  expect(await questionsWithin(3)).toBe(0);
});
