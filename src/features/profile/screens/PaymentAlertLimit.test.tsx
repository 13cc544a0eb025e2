import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Application, createFakeServer } from '@/hooks/application.fixture';
import { PaymentAlertLimit, type PaymentAlertLimitParams } from './PaymentAlertLimit';

const Stack = createNativeStackNavigator<{ PaymentAlertLimit: PaymentAlertLimitParams }>();

it('sends the chosen amount as text and keeps the old one when it is refused', async () => {
  const server = createFakeServer();
  const callback = jest.fn();
  const initialParams = { limit: 500, currency: 'SGD', options: [0, 100, 500], callback };
  render(
    <Application>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen
            name="PaymentAlertLimit"
            component={PaymentAlertLimit}
            initialParams={initialParams}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </Application>,
  );
  const choose = (label: string | RegExp) => fireEvent.press(screen.getByText(label));
  const selected = () =>
    screen.getAllByRole('radio').map((radio) => radio.props.accessibilityState.checked);

  choose('S$ 500 ');
  choose('S$ 100 ');
  choose(/All transactions/);
  const first = await act(() => server.call(0));
  expect(server.calls).toHaveLength(1);
  expect(first.body).toEqual({ thresholdAmount: '100', thresholdCurrency: 'SGD' });
  await act(async () => first.answer());
  expect(selected()).toEqual([false, true, false]);
  expect(callback).toHaveBeenCalledWith(100);

  choose(/All transactions/);
  const second = await act(() => server.call(1));
  await act(async () => second.refuse({ code: 99, msg: 'No' }));
  expect(selected()).toEqual([false, true, false]);
  expect(screen.getByText('Something went wrong. Please try again later.')).toBeTruthy();
  expect(callback).toHaveBeenCalledTimes(1);
});
