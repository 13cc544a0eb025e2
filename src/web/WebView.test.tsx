import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { AccessibilityInfo } from 'react-native';
import { Progress } from '@/kit/display/Progress';
import { openAddress } from '@/platform/links';
import { goElsewhere, openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { WebView, type WebViewHandle, type WebViewProps } from './WebView';

jest.mock('@/platform/links', () => ({ openAddress: jest.fn(async () => {}) }));

/**
 * Jest lifts jest.mock above the imports, and its factory may refer to outer variables only if
 * their names begin with "mock".
 */
const mockInject = jest.fn();
jest.mock('react-native-webview', () => {
  // Imports aren't available inside a lifted factory, so React is fetched here.
  const { createElement, useImperativeHandle } = jest.requireActual('react');
  function PageStandIn({ ref, ...props }: { ref: unknown }) {
    // Scripts that the component injects through its ref end up in mockInject, where the tests
    // count them as replies.
    useImperativeHandle(ref, () => ({ injectJavaScript: mockInject }));
    return createElement('WebView', props);
  }
  return { __esModule: true, default: PageStandIn };
});

prepareScreenTests();

const TRUSTED = 'http://www.localhost/page';
const STRANGER = 'https://partner.example/page';

// The mocks are shared by the whole module. mockClear forgets their calls but keeps the
// implementation, so openAddress goes on returning a promise.
beforeEach(() => {
  jest.mocked(openAddress).mockClear();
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
/**
 * Calls the prop directly because its answer matters: true lets the platform view load the
 * address, false holds it back.
 */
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

// The address is a trusted one, yet html takes precedence and the bridge is left out. A
// closeWebview message therefore reaches onMessage, parsed as second argument, while 'size:7' is
// no JSON and gives undefined there.
it('shows markup without a manifest, and leaves its messages to the screen', async () => {
  const onMessage = jest.fn();
  await show({ url: TRUSTED, html: '<b>', onMessage });
  const { source, injectedJavaScriptBeforeContentLoaded: manifest } = platformView().props;
  expect(source).toEqual({ html: '<b>' });
  expect(manifest).not.toContain('__velkBridge');
  await says('{"type":"closeWebview"}', 'about:blank');
  await says('size:7', 'about:blank');
  expect(onMessage.mock.calls).toEqual([
    ['{"type":"closeWebview"}', { type: 'closeWebview' }],
    ['size:7', undefined],
  ]);
});

const opened = () => jest.mocked(openAddress).mock.calls.map(([address]) => address);
/**
 * Extras of an Android link. The expected addresses hold neither package nor extras, and the
 * fallback address isn't opened. The second use puts the scheme behind them, so its position must
 * not matter.
 */
const EXTRAS = 'package=com.bank;S.pin=1;S.browser_fallback_url=tamrix%3A%2F%2Fpay;end';

describe('what a page leads to', () => {
  it.each([
    ['https://a.example', 'the page itself'],
    ['about:blank', 'the page itself'],
    ['data:text/html,a', 'the page itself'],
    ['blob:https://a.example/1', 'the page itself'],
    ['tel:+6560000000', 'tel:+6560000000'],
    ['BankApp://approve?id=1', 'BankApp://approve?id=1'],
    ['file:///sdcard/a', undefined],
    ['Content://contacts/1', undefined],
    ['bank', undefined],
    // Back into the application
    ['tamrix://pay', undefined],
    ['TAMRIX:pay', undefined],
    ['com.velk.card://pay', undefined],
    // Links for Android
    [`intent://approve/1?a=b#Intent;scheme=bankapp;${EXTRAS}`, 'bankapp://approve/1?a=b'],
    [
      `INTENT://approve#c#Intent;${EXTRAS.replace('end', 'scheme=bankapp;end')}`,
      'bankapp://approve#c',
    ],
    ['intent://shop.example/a#Intent;end', 'https://shop.example/a#Intent;end'],
    ['https://a.example?next=intent://b', 'https://a.example?next=https://b'],
    ['intent:a#Intent;scheme=bankapp;end', undefined],
    ['intent://a#Intent;scheme=javascript;end', undefined],
    ['intent://a#Intent;scheme=Tamrix;end', undefined],
    ['tamrix://a?next=intent://b', undefined],
    ['intent://WWW.localhost:80/a#Intent;scheme=https;end', undefined],
    ['intent://www%2Elocalhost/a', undefined],
    ['intent://a.example:1@www%2Elocalhost/a', undefined],
    ['intent://a.example\\@www.localhost/a', undefined],
  ])('%s opens %s', async (link, target) => {
    await show({ url: STRANGER });
    // Whatever isn't loaded by the page itself must be answered with false, and leads to one
    // opened address or to none.
    expect(asks(link)).toBe(target === 'the page itself');
    expect(opened()).toEqual(target && target !== 'the page itself' ? [target] : []);
  });

  it('is for the screen to refuse, but for links for Android', async () => {
    const decide = jest.fn(() => false);
    await show({ url: STRANGER, onShouldStartLoadWithRequest: decide });
    expect([asks('intent://a.example'), opened().length]).toEqual([false, 1]);
    expect(decide).not.toHaveBeenCalled();
    // The Android link has used up the opening allowed so far. The new touch makes sure that the
    // phone link stays closed because decide refuses it.
    await tell('touchStart', {});
    expect([asks('https://a.example'), asks('tel:1'), opened().length]).toEqual([false, false, 1]);
  });

  it('is one application for each touch, and the store where that one is missing', async () => {
    await show({ url: STRANGER });
    // The async act lets a rejected openAddress settle before the next request is made.
    const ask = (url: string) => act(async () => void asks(url));
    await ask('one:1');
    await ask('two:1');
    expect(opened()).toEqual(['one:1']);

    await tell('touchStart', {});
    // A failed opening leaves room for one more within the same touch: 'market:1' still opens
    // after 'missing:1', and 'two:1' is refused again.
    jest.mocked(openAddress).mockRejectedValueOnce(new Error('No Activity found'));
    await ask('missing:1');
    await ask('market:1');
    await ask('two:1');
    expect(opened()).toEqual(['one:1', 'missing:1', 'market:1']);

    // With a screen reader on, 'three:1' opens without a new touch, as the fourth address in all.
    jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
    await ask('three:1');
    expect(opened()).toHaveLength(4);
  });

  it('waits while another screen is in front', async () => {
    await show({ url: STRANGER });
    await goElsewhere();
    await act(async () => void asks('tel:1'));
    expect(opened()).toEqual([]);
  });
});

const navigation = { url: `${TRUSTED}/2`, title: 'Two', canGoBack: true };

it('follows the page: its title, its history, and a start from the beginning', async () => {
  const setTitle = jest.fn();
  const view = await show({ url: TRUSTED, setTitle });
  // Before the first navigation event there is no history, so goBack reports false as well.
  expect([view.current?.canGoBack(), view.current?.goBack()]).toEqual([false, false]);
  await tell('navigationStateChange', navigation);
  await tell('navigationStateChange', { ...navigation, title: '' });
  // Android names a page by its address until it has a title.
  await tell('navigationStateChange', { ...navigation, title: navigation.url });
  // Three events lead to one call, since an empty title and one equal to the address are both
  // passed over.
  expect(setTitle.mock.calls).toEqual([['Two']]);
  expect(view.current?.canGoBack()).toBe(true);

  // The page had moved on to '/2'. After the loss of its process the history is gone and the
  // source is the entry address again.
  await tell('renderProcessGone', { nativeEvent: { didCrash: true } });
  expect(view.current?.canGoBack()).toBe(false);
  expect(platformView().props.source.uri).toBe(`${TRUSTED}?language=en`);
});

it('shows how far a page has loaded', async () => {
  await show({ url: TRUSTED });
  const bar = () => screen.UNSAFE_queryByType(Progress);
  // The bar is there before any progress is reported. It goes at 1 and returns when a later load
  // reports 0.4.
  expect(bar()).not.toBeNull();
  await tell('loadProgress', { nativeEvent: { progress: 1 } });
  expect(bar()).toBeNull();
  await tell('loadProgress', { nativeEvent: { progress: 0.4 } });
  expect(bar()?.props.value).toBe(0.4);
});

describe('a reply', () => {
  // A bridge call with a requestId, to which the page expects a reply.
  const call = '{"type":"setTitle","payload":{"requestId":"a","title":"New"}}';

  // The number is the count of replies injected. A refused load or a phone link leaves the page in
  // place, so its reply arrives; once a load of another site has been let through, it is withheld.
  it.each([
    ['the page that asked', async () => {}, 1],
    ['a refused load', async () => void asks('intent://a'), 1],
    ['a stranger on its way', async () => void asks(STRANGER), 0],
    ['a call to a phone number', async () => void asks('tel:1'), 1],
    [
      'a stranger that goes back to where it came from',
      async () => {
        // Makes the stranger the current page before the load back to the trusted address begins.
        // The reply is withheld although that load leads to a trusted page.
        await tell('navigationStateChange', { ...navigation, url: STRANGER });
        asks(TRUSTED);
      },
      0,
    ],
  ])('reaches %s: %#', async (_page, move, replies) => {
    await show({ url: TRUSTED });
    await move();
    // The sender's address is the same trusted one in all cases, so the differing counts come from
    // the move before it.
    await says(call, 'http://www.localhost');
    expect(mockInject).toHaveBeenCalledTimes(replies);
  });
});
