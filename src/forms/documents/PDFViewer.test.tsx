/*
 * Covers the PDF screen from its header title to leaving it, with downloads and sharing replaced
 * by spies. No document is really drawn: the tests fire the native view's events themselves to say
 * that it was shown or couldn't be read.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { cacheFiles } from '@/platform/fileSystem';
import * as sharing from '@/platform/share';
import { openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { documentName } from './documentName';

prepareScreenTests();

/**
 * The share button depends on this event, so a test that needs the button has to call it after the
 * file has arrived.
 */
const finishLoading = () =>
  fireEvent(screen.UNSAFE_getByType('Pdf' as never), 'loadComplete', 3, '/cache/document.pdf');

// The last part of the path is decoded, without query or fragment. '100%.pdf' isn't valid
// percent-encoding and stays as written; a title goes before the file name, and with neither there
// is a general one.
test.each([
  [{ url: 'https://a/files/Terms%20and%20Conditions.pdf?v=2#page=3' }, 'Terms and Conditions.pdf'],
  [{ url: 'https://a/100%.pdf' }, '100%.pdf'],
  [{ url: 'https://a/b.pdf', title: 'Statement' }, 'Statement'],
  [{}, 'PDF Viewer'],
])('%p is called %p', (params, name) => {
  expect(documentName(params)).toBe(name);
});

test.each([
  ['of another host', 'https://files.example/may.pdf', true],
  ['of the main site', `${EXTERNAL_URLS.baseDomains.main}/terms.pdf`, false],
  ['of the card portal', `${EXTERNAL_URLS.baseDomains.rovuv}/terms.pdf`, false],
])('a document %s can be shared: %p', async (_, url, isShared) => {
  jest.spyOn(cacheFiles, 'download').mockResolvedValue('file:///cache/document.pdf');
  // The rejection tests two things at once: that the local file is handed over, and that the
  // failure's message is shown.
  const share = jest.spyOn(sharing, 'shareFile').mockRejectedValue(new Error('No target'));
  await openScreen('PDFViewer', { url });
  const button = () => screen.queryByRole('button', { name: 'Share' });
  expect(button()).toBeNull();

  finishLoading();
  expect(button() !== null).toBe(isShared);
  if (!isShared) return;

  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Share' })));
  expect(share).toHaveBeenCalledWith('file:///cache/document.pdf', 'application/pdf');
  expect(screen.getByText('No target')).toBeTruthy();
});

test('what fails to come, or is no document, can be tried again; leaving is told once', async () => {
  const download = jest.spyOn(cacheFiles, 'download').mockRejectedValueOnce(new Error('rejected'));
  download.mockResolvedValue('file:///cache/document.pdf');
  jest.spyOn(cacheFiles, 'find').mockResolvedValue('file:///cache/document.pdf');
  const onBack = jest.fn();
  await openScreen('PDFViewer', { url: 'https://files.example/gone.pdf', onBack });
  expect(screen.queryByText(/rejected/)).toBeNull();
  await press('Retry');

  fireEvent(screen.UNSAFE_getByType('Pdf' as never), 'error', new Error('Not a PDF'));
  screen.getByText("Couldn't load");
  await press('Retry');
  // One download was rejected, one brought a file that couldn't be read, and one followed the
  // second retry.
  expect(download).toHaveBeenCalledTimes(3);
  finishLoading();
  screen.getByRole('button', { name: 'Share' });

  expect(onBack).not.toHaveBeenCalled();
  // The retries rebuilt the document but not the screen around it, so `onBack` is first called
  // here.
  screen.unmount();
  expect(onBack).toHaveBeenCalledTimes(1);
});
