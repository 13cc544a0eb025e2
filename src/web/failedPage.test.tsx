import { act, fireEvent, screen } from '@testing-library/react-native';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { WebView } from './WebView';

// The package itself, which has texts of its own for what fails.
jest.mock('react-native-webview', () => jest.requireActual('react-native-webview'));
jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({ default: {} }));

prepareScreenTests();

const url = 'https://partner.example/page';

/** The events of Android's web view, of which a failure comes after the end of the load. */
async function tell(...events: string[]): Promise<void> {
  const nativeEvent = { url, code: -2, description: 'net::ERR_INTERNET_DISCONNECTED' };
  const event = { nativeEvent, persist: () => {}, isDefaultPrevented: () => false };
  for (const name of events) await act(async () => fireEvent(view(), name, event));
}

const view = () => screen.UNSAFE_getByType('RNCWebView' as never);
const tellProgress = (progress: number) =>
  act(async () => fireEvent(view(), 'loadingProgress', { nativeEvent: { progress } }));
const failure = () => screen.queryByText("Couldn't load");

it('says when a page could not be loaded, and loads it again', async () => {
  await openAlone(() => <WebView url={url} />);
  await tell('loadingStart', 'loadingFinish', 'loadingError');
  expect(failure()).not.toBeNull();
  expect(screen.queryByText(/^Error/)).toBeNull();
  await press('Retry');
  expect(failure()).toBeNull();
  await tell('loadingStart', 'loadingFinish', 'loadingError');
  expect(failure()).not.toBeNull();
  await press('Retry');
  await tell('loadingStart', 'loadingFinish');
  expect(failure()).toBeNull();
});

it('goes on saying so where Android loads nothing again, as after a posted form', async () => {
  await openAlone(() => <WebView url={url} />);
  await tell('loadingStart', 'loadingFinish', 'loadingError');
  await tellProgress(1);
  await press('Retry');
  expect(failure()).not.toBeNull();
  await tellProgress(0.1);
  expect(failure()).toBeNull();
});
