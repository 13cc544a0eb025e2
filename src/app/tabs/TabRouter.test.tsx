/*
 * Presses through the tabs and counts how often the three-DS controller is asked for pending
 * payments.
 */
import { getThreeDSController } from '@/features/three-ds/offers/getThreeDSController';
import { openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

prepareScreenTests();

it('looks for payments to approve at every change of tab and on the way to pay', async () => {
  // Set before the screen opens, so that a call made by the opening itself would show up in the
  // next check.
  const pull = jest.spyOn(getThreeDSController(), 'pullPending').mockResolvedValue();
  await openScreen('TabBar', { screen: 'Profile' });
  expect(pull).not.toHaveBeenCalled();
  await press('Receive');
  await press('Pay');
  // "Receive" causes the first call through the change of tab, "Pay" the second through its own
  // press listener.
  expect(pull.mock.calls).toEqual([['tab'], ['tab']]);
});
