import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { PlatformWebView } from './webView';

/**
 * Jest lifts `jest.mock` above these lines and lets its factory use outer variables only if their
 * names begin with "mock".
 */
const mockInject = jest.fn();
const mockLoad = jest.fn();
jest.mock('react-native-webview', () => {
  const { createElement, useEffect, useImperativeHandle } = jest.requireActual('react');
  function PageStandIn({ ref, ...props }: { ref: unknown }) {
    useImperativeHandle(ref, () => ({ injectJavaScript: mockInject }));
    // Runs once per mount and not per render, so a second call means that the page was thrown away
    // and loaded again.
    useEffect(() => mockLoad(), []);
    return createElement('WebView', { ...props, testID: 'page' });
  }
  return { __esModule: true, default: PageStandIn };
});

const page = () => screen.getByTestId('page');

test('a load request counts as the top frame only where that is certain', () => {
  const onLoadRequest = jest.fn(() => false);
  render(<PlatformWebView source={{ url: 'https://a.example' }} onLoadRequest={onLoadRequest} />);

  for (const url of ['https://b.example', 'tel:1']) {
    // `fireEvent` returns what the handler returned, here the refusal of `onLoadRequest`.
    expect(fireEvent(page(), 'shouldStartLoadWithRequest', { url })).toBe(false);
  }
  // `toEqual` treats an undefined `isTopFrame` as absent, which is what the second address gets.
  expect(onLoadRequest.mock.calls).toEqual([
    [{ url: 'https://b.example', isTopFrame: true }],
    [{ url: 'tel:1' }],
  ]);
});

test('a new window opens in place of the page, and runs no script there', () => {
  render(<PlatformWebView source={{ url: 'https://a.example' }} />);
  const open = (targetUrl: string) =>
    act(() => fireEvent(page(), 'openWindow', { nativeEvent: { targetUrl } }));
  // The space and the capitals check that the scheme is recognised however it is written.
  open(' JavaScript:alert(1)');
  expect(mockInject).not.toHaveBeenCalled();
  open('https://b.example/"');
  // The quote in the address arrives escaped, so it can't end the string and continue as script.
  expect(mockInject.mock.calls).toEqual([['location.href="https://b.example/\\"";true;']]);
});

test.each([
  ['an old', false],
  ['a new', true],
])('a page in %s web view keeps its fields above the keyboard, and loads once', (_, isNew) => {
  const onMessage = jest.fn();
  mockLoad.mockClear();
  render(<PlatformWebView source={{ url: 'https://a.example' }} onMessage={onMessage} />);
  const postMessage = (data: string) =>
    act(() => fireEvent(page(), 'message', { nativeEvent: { data, url: 'https://a.example' } }));
  // Runs the script as a page would. Where `supports` answers false it posts the marker that
  // switches the keyboard view on.
  new Function('window', 'CSS', page().props.injectedJavaScriptBeforeContentLoaded)(
    { ReactNativeWebView: { postMessage } },
    { supports: () => isNew },
  );
  expect(screen.UNSAFE_getByType(KeyboardAvoidingView).props.enabled).toBe(!isNew);
  // Switching it on must change a property of the surrounding view, not add that view, or the page
  // would mount twice.
  expect(mockLoad).toHaveBeenCalledTimes(1);
  // The marker is the component's own and isn't passed on.
  expect(onMessage).not.toHaveBeenCalled();
});

test('a page is drawn anew when somebody comes back to it', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  render(<PlatformWebView source={{ url: 'https://a.example' }} />);
  const report = listen.mock.lastCall?.[1];
  // Drops calls left from earlier tests, so that the next check sees only this one.
  mockInject.mockClear();
  report?.('background');
  expect(mockInject).not.toHaveBeenCalled();
  report?.('active');
  const animate = jest.fn();
  new Function('document', 'getComputedStyle', mockInject.mock.lastCall[0])(
    { documentElement: { animate } },
    () => ({ opacity: '0' }),
  );
  // What a page hides stays hidden.
  expect(animate.mock.calls).toEqual([[[{ opacity: 0 }, { opacity: '0' }], 500]]);
});

test('a message counts for the frame that sent it, and for nobody where the web view does not know', () => {
  const onMessage = jest.fn();
  render(<PlatformWebView source={{ url: 'https://a.example' }} onMessage={onMessage} />);
  for (const url of ['https://b.example:8443', 'https://a.example/', 'https://a.example/pay?x=1']) {
    fireEvent(page(), 'message', { nativeEvent: { data: 'text', url } });
  }
  // Only the first is a bare origin, and its port is kept. A slash after the host, even with
  // nothing behind it, already makes the result empty.
  expect(onMessage.mock.calls.map(([{ url }]) => url)).toEqual(['https://b.example:8443', '', '']);
});
