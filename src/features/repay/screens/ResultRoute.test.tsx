/*
 * Checks the result route both ways: with params it shows what they say, and without them it
 * claims no success and offers a way back.
 */
import { screen } from '@testing-library/react-native';
import { openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';

prepareScreenTests();

it('tells of a success only when an operation ended in one', async () => {
  await openScreen('ResultPage', { title: 'Paid', btnText: 'Done', btnFun: () => {} });
  expect(screen.getByText('Paid')).toBeTruthy();
  screen.unmount();
  await openScreen('ResultPage');
  expect(screen.queryByText(/success/i)).toBeNull();
  expect(screen.getByText('Back')).toBeTruthy();
});
