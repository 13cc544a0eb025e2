import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Progress } from '@/kit/display/Progress';
import { startIntent } from '@/platform/links';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { WebView, type WebViewHandle, type WebViewProps } from './WebView';

jest.mock('@/platform/links', () => ({ startIntent: jest.fn(async () => {}) }));

const mockInject = jest.fn();
jest.mock('react-native-webview', () => {
  const { createElement, useImperativeHandle } = jest.requireActual('react');
  function PageStandIn({ ref, ...props }: { ref: unknown }) {
    useImperativeHandle(ref, () => ({ injectJavaScript: mockInject }));
    return createElement('WebView', props);
  }
  return { __esModule: true, default: PageStandIn };
});

prepareScreenTests();

const TRUSTED = 'http://www.localhost/page';
const STRANGER = 'https://partner.example/page';

beforeEach(() => {
  jest.mocked(startIntent).mockClear();
  mockInject.mockClear();
});

async function show(props: WebViewProps) {
  const view = createRef<WebViewHandle>();
  await openAlone(() => <WebView ref={view} {...props} />);
  return view;
}

const platformView = () => screen.UNSAFE_getByType('WebView' as never);
const tell = (event: string, content: object) =>
  act(async () => fireEvent(platformView(), event, content));
const says = (text: string, url: string) => tell('message', { nativeEvent: { data: text, url } });
const asks = (url: string) => platformView().props.onShouldStartLoadWithRequest({ url });

it.each([
  [TRUSTED, `${TRUSTED}?language=en`, true],
  [`${TRUSTED}?language=zh#top`, `${TRUSTED}?language=zh#top`, true],
  [STRANGER, STRANGER, false],
  ['https://partner.example\\@www.localhost/', 'https://partner.example\\@www.localhost/', false],
])('opens %s at %s', async (url, entry, isExtended) => {
  await show({ url });
  const { source, injectedJavaScriptBeforeContentLoaded: manifest } = platformView().props;
  expect(source).toEqual({ uri: entry });
  expect(manifest.includes('"navigate"')).toBe(isExtended);
});

it('shows markup without a manifest, and leaves its messages to the screen', async () => {
  const onMessage = jest.fn();
  await show({ url: TRUSTED, html: '<b>', onMessage });
  const { source, injectedJavaScriptBeforeContentLoaded: manifest } = platformView().props;
  expect([source, manifest]).toEqual([{ html: '<b>' }, undefined]);
  await says('{"type":"closeWebview"}', 'about:blank');
  await says('size:7', 'about:blank');
  expect(onMessage.mock.calls).toEqual([
    ['{"type":"closeWebview"}', { type: 'closeWebview' }],
    ['size:7', undefined],
  ]);
});

it('hands intent links to the system, wherever they stand, without asking the screen', async () => {
  const decide = jest.fn(() => false);
  await show({ url: STRANGER, onShouldStartLoadWithRequest: decide });
  expect(asks('intent://shop.example/a#Intent;end')).toBe(false);
  expect(asks('https://a.example?next=intent://b')).toBe(false);
  expect(decide).not.toHaveBeenCalled();
  expect(jest.mocked(startIntent).mock.calls.map(([, intent]) => intent?.data)).toEqual([
    'https://shop.example/a#Intent;end',
    'https://a.example?next=https://b',
  ]);
  expect(asks('https://a.example')).toBe(false);
});

const navigation = { url: `${TRUSTED}/2`, title: 'Two', canGoBack: true };

it('follows the page: its title, its history, and a start from the beginning', async () => {
  const setTitle = jest.fn();
  const view = await show({ url: TRUSTED, setTitle });
  expect([view.current?.canGoBack(), view.current?.goBack()]).toEqual([false, false]);
  await tell('navigationStateChange', navigation);
  await tell('navigationStateChange', { ...navigation, title: '' });
  expect(setTitle.mock.calls).toEqual([['Two']]);
  expect(view.current?.canGoBack()).toBe(true);

  await tell('renderProcessGone', { nativeEvent: { didCrash: true } });
  expect(view.current?.canGoBack()).toBe(false);
  expect(platformView().props.source.uri).toBe(`${TRUSTED}?language=en`);
});

it('shows how far a page has loaded', async () => {
  await show({ url: TRUSTED });
  const bar = () => screen.UNSAFE_queryByType(Progress);
  expect(bar()).not.toBeNull();
  await tell('loadProgress', { nativeEvent: { progress: 1 } });
  expect(bar()).toBeNull();
  await tell('loadProgress', { nativeEvent: { progress: 0.4 } });
  expect(bar()?.props.value).toBe(0.4);
});

describe('a reply', () => {
  const call = '{"type":"setTitle","payload":{"requestId":"a","title":"New"}}';

  it.each([
    ['the page that asked', async () => {}, 1],
    ['a refused load', async () => void asks('intent://a'), 1],
    ['a stranger on its way', async () => void asks(STRANGER), 0],
    ['a call to a phone number', async () => void asks('tel:1'), 1],
    [
      'a stranger that goes back to where it came from',
      async () => {
        await tell('navigationStateChange', { ...navigation, url: STRANGER });
        asks(TRUSTED);
      },
      0,
    ],
  ])('reaches %s: %#', async (_page, move, replies) => {
    await show({ url: TRUSTED });
    await move();
    await says(call, 'http://www.localhost');
    expect(mockInject).toHaveBeenCalledTimes(replies);
  });
});
