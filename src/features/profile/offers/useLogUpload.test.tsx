/*
 * Presses the upload button on the `Version` screen and looks for the message that belongs to each
 * outcome: a file name, nothing to send, or a failure.
 */
import { screen } from '@testing-library/react-native';
import * as fileLogger from '@/engine/logging/fileLogger';
import { openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

prepareScreenTests();

it.each([
  ['thank you', async () => 'front-logs/today.txt'],
  ['Nothing was logged today.', async () => undefined],
  ['Failed, please try again', () => Promise.reject(new Error('refused'))],
])('says "%s" of what became of the logs', async (text, upload) => {
  // The spy replaces the export on the module itself, which is where the hook finds `uploadLogs`,
  // so nothing is really sent.
  jest.spyOn(fileLogger, 'uploadLogs').mockImplementation(upload);
  await openScreen('Version');
  await press('Upload logs(Beta)');
  screen.getByText(text);
});
