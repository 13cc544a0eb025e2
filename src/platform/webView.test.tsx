import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { PlatformWebView } from './webView';

const mockInject = jest.fn();
jest.mock('react-native-webview', () => {
  const { createElement, useImperativeHandle } = jest.requireActual('react');
  function PageStandIn({ ref, ...props }: { ref: unknown }) {
    useImperativeHandle(ref, () => ({ injectJavaScript: mockInject }));
    return createElement('WebView', props);
  }
  return { __esModule: true, default: PageStandIn };
});

test('a load request counts as the top frame only where that is certain', () => {
  const onLoadRequest = jest.fn(() => false);
  render(<PlatformWebView source={{ url: 'https://a.example' }} onLoadRequest={onLoadRequest} />);

  for (const url of ['https://b.example', 'tel:1']) {
    expect(fireEvent(screen.root, 'shouldStartLoadWithRequest', { url })).toBe(false);
  }
  expect(onLoadRequest.mock.calls).toEqual([
    [{ url: 'https://b.example', isTopFrame: true }],
    [{ url: 'tel:1' }],
  ]);
});

test('a new window opens in place of the page, and runs no script there', () => {
  render(<PlatformWebView source={{ url: 'https://a.example' }} />);
  const open = (targetUrl: string) =>
    act(() => fireEvent(screen.root, 'openWindow', { nativeEvent: { targetUrl } }));
  open(' JavaScript:alert(1)');
  expect(mockInject).not.toHaveBeenCalled();
  open('https://b.example/"');
  expect(mockInject.mock.calls).toEqual([['location.href="https://b.example/\\"";true;']]);
});

test.each([
  ['Android 9', 28, 1],
  ['Android 10', 29, 0],
])('on %s (%i), %i view makes room for the keyboard', (_, level, views) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(level);
  render(<PlatformWebView source={{ url: 'https://a.example' }} />);
  expect(screen.UNSAFE_queryAllByType(KeyboardAvoidingView)).toHaveLength(views);
});

test('a message counts for the frame that sent it, and for nobody where the web view does not know', () => {
  const onMessage = jest.fn();
  render(<PlatformWebView source={{ url: 'https://a.example' }} onMessage={onMessage} />);
  for (const url of ['https://b.example:8443', 'https://a.example/', 'https://a.example/pay?x=1']) {
    fireEvent(screen.root, 'message', { nativeEvent: { data: 'text', url } });
  }
  expect(onMessage.mock.calls.map(([{ url }]) => url)).toEqual(['https://b.example:8443', '', '']);
});
