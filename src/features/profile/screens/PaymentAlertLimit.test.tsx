/*
 * Plays the choice of a payment alert amount against a fake server, on its own screen and from the
 * settings screen behind it. The tests open a screen by name, press labels and decide when a
 * waiting request is answered, so that slow, refused and overlapping requests can be set up in a
 * fixed order. The checks then look at the marked radio or the shown amount, at the requests sent
 * and at the calls of `callback`.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { RefreshControl } from '@/kit';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { endedSaves } from '../api';
import type { PaymentAlertLimitParams } from './PaymentAlertLimit';

const { answer, server } = prepareScreenTests();
const SAVE = '/notification/setThreshold';

it('sends the chosen amount as text and keeps the old one when it is refused', async () => {
  const callback = jest.fn();
  const askAgain = jest.fn();
  endedSaves.subscribe(askAgain);
  // An amount of 0 has the words for all transactions appended to its label, so the test finds
  // that row by a pattern.
  const options = [0, 100, 500];
  await openScreen('PaymentAlertLimit', { limit: 500, currency: 'SGD', options, callback });
  const choose = (label: string | RegExp) => fireEvent.press(screen.getByText(label));
  // Checked flags in the order of the options: [false, true, false] means that 100 is chosen out
  // of 0, 100 and 500.
  const selected = () =>
    screen.getAllByRole('radio').map((radio) => radio.props.accessibilityState.checked);

  // 500 is already chosen, so this press sends nothing. The press on 100 starts a save, and the
  // third press falls into that save and is dropped, which leaves one call from three presses.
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
  // The screen is still open after both saves, so neither is announced through `endedSaves`.
  expect(askAgain).not.toHaveBeenCalled();
});

it('shows the saved amount among the settings, whatever an earlier question still brings', async () => {
  const settings = { thresholdAmount: 500, availableThresholds: [100, 500, 1000] };
  await openScreen('SystemSetting');
  await answer('/getSettings', settings);
  await press('S$ 500');
  // The test takes the callback out of the route's params and calls it itself, in place of a save
  // on the limit screen.
  const { callback } = { ...frontRoute()?.params } as PaymentAlertLimitParams;
  act(() => navigationRef.goBack());
  act(() => callback(1000));
  await pass();
  screen.getByText('S$ 1000');
  expect(server.callsTo('/getSettings')).toHaveLength(1);

  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  await pass();
  // The refresh is still waiting when 100 is reported, so a second question follows. The first
  // answer brings the outdated 1000, the second brings 100, and the screen must end with 100.
  act(() => callback(100));
  await answer('/getSettings', { ...settings, thresholdAmount: 1000 });
  await answer('/getSettings', { ...settings, thresholdAmount: 100 });
  screen.getByText('S$ 100');
});

it('lets an amount be chosen where the server names none', async () => {
  await openScreen('SystemSetting');
  await answer('/getSettings', { availableThresholds: [100, 500] });
  expect(screen.queryByText(/undefined/)).toBeNull();
  await press('Payment Alert Limit');
  expect(frontRoute()).toMatchObject({
    name: 'PaymentAlertLimit',
    params: { options: [100, 500] },
  });
});

it('sends what was chosen last after a slow save whose screen was left', async () => {
  const callback = jest.fn();
  const params = { limit: 500, currency: 'SGD', options: [100, 500, 1000], callback };
  await openScreen('PaymentAlertLimit', params);
  await press('S$ 1000');
  screen.unmount();
  await openScreen('PaymentAlertLimit', params);
  await press('S$ 100');
  // The second choice waits for the first save, although an earlier instance of the screen sent
  // that one. Sent side by side, the two could reach the server in reverse order and leave 1000 in
  // place.
  expect(server.callsTo(SAVE)).toHaveLength(1);
  expect(await answer(SAVE)).toMatchObject({ thresholdAmount: '1000' });
  expect(await answer(SAVE)).toMatchObject({ thresholdAmount: '100' });
  expect(callback.mock.calls).toEqual([[1000], [100]]);
});

it.each(['SystemSetting', 'PaymentAlertLimit'] as const)(
  'left during a slow save, %s shows what came of it when it is opened again',
  async (name) => {
    const settings = { thresholdAmount: 500, thresholdCurrency: 'SGD' };
    const availableThresholds = [100, 500];
    // The callback does nothing here, so the reopened screen has to learn of the save through
    // `endedSaves`.
    const params = { limit: 500, currency: 'SGD', options: availableThresholds, callback() {} };
    server.when('/getSettings', (call) => call.answer({ ...settings, availableThresholds }));
    await openScreen('PaymentAlertLimit', params);
    await press('S$ 100');
    const save = server.waitingCallTo(SAVE);
    screen.unmount();

    await openScreen(name, name === 'PaymentAlertLimit' ? params : undefined);
    const isShown = (amount: number) =>
      name === 'SystemSetting'
        ? Boolean(screen.queryByText(`S$ ${amount}`))
        : screen.getAllByRole('radio')[availableThresholds.indexOf(amount)]?.props
            .accessibilityState.checked;
    expect(isShown(500)).toBe(true);
    // The stored amount has to change before the save is answered, because the end of the save
    // sets off the new question.
    server.when('/getSettings', (call) =>
      call.answer({ ...settings, thresholdAmount: 100, availableThresholds }),
    );
    save.answer();
    await pass();
    expect(isShown(100)).toBe(true);
  },
);
