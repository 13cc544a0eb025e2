/*
 * Opens the location page with permission and position replaced by spies, and checks the plain
 * read, the time limit and the refusal.
 */
import { screen } from '@testing-library/react-native';
import * as location from '@/platform/location';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

prepareScreenTests();

const allow = (isAllowed: boolean) =>
  jest.spyOn(location, 'requestLocationPermission').mockResolvedValue(isAllowed);

it('shows where the phone is, and waits three seconds at most for the second', async () => {
  allow(true);
  const read = jest.spyOn(location, 'readPosition');
  read.mockResolvedValue({ latitude: 1.25, longitude: 103.5 });
  await openScreen('DevLocation');
  await press('Location 1');
  // The quotes belong to the text, since the row shows its result as JSON.
  screen.getByText('"1.25/103.5"');

  // This promise never settles, so only the time limit can end the second read.
  read.mockReturnValue(new Promise(() => {}));
  await press('Location 2');
  // After 2999 ms nothing has been written; one more makes 3000, and the null result appears.
  await pass(2999);
  expect(screen.queryByText('"null"')).toBeNull();
  await pass(1);
  screen.getByText('"null"');
});

it('leads whoever refused it to the settings', async () => {
  allow(false);
  await openScreen('DevLocation');
  await press('Location 2');
  screen.getByText('Enable location permissions');
  // Turning the settings down also ends in null.
  await press('Not set for now');
  screen.getByText('"null"');
});
