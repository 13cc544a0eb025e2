import { act, fireEvent, render as renderBare, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { appStore } from '@/engine/store/appStore';
import { localizationSlice } from '@/engine/store/slices/localizationSlice';
import { WrappedIntlProvider } from '@/i18n/WrappedIntlProvider';
import { ListFooter, type ListFooterProps } from './EmptyStatus';
import { Image } from './Image';
import { KnownAmount, type KnownAmountProps } from './KnownAmount';
import { ListItem, type ListItemProps } from './ListItem';
import { resolveAssetUri } from './resolveAssetUri';
import { TextAmount, type TextAmountProps } from './TextAmount';
import { TextTime, type TextTimeProps } from './TextTime';

function render(element: ReactElement) {
  return renderBare(
    <Provider store={appStore}>
      <WrappedIntlProvider>{element}</WrappedIntlProvider>
    </Provider>,
  );
}

function shownText() {
  const texts = screen.UNSAFE_root.findAll((node) => typeof node.type === 'string');
  return texts
    .flatMap((node) => node.children)
    .filter((child) => typeof child === 'string')
    .join('')
    .replaceAll('\u00A0', ' ');
}

test.each<[TextAmountProps, string]>([
  [{ value: 9999999.216 }, 'S$ 9,999,999.22'],
  [{ value: '1234.5', currency: 'SGD' }, 'S$ 1,234.50'],
  [{ value: '1,234.5', currency: 'SGD' }, 'S$ 0.00'],
  [{ value: '', currency: 'SGD' }, 'S$ 0.00'],
  [{ value: 5000000, currency: 'JPY', large: true }, 'JPY¥ 5000000'],
  [{ value: 1.5, currency: 'CLF' }, 'CLF 1.5000'],
  [{ value: -50, currency: 'USD' }, 'US$ -50.00'],
  [{ value: -50, currency: 'USD', negSignBefore: true }, '-US$ 50.00'],
  [{ value: -50, negSignBefore: true, currencySymbolHide: true }, '-50.00'],
  [{ value: 50, currency: 'USD', signBit: true, deleteSpace: true }, 'US$+50.00'],
  [{ value: 0, signBit: true }, 'S$ 0.00'],
  [{ value: 2345678, large: true }, 'S$ 2,345.68'],
  [{ value: '0.00012345', currency: 'DIG', signBit: true }, '+0.00012345'],
  [{ value: 7, hideValue: true, leftText: 'Total' }, 'Total S$ ****'],
  [{ value: 7, currency: 'CNY', isUpi: true }, 'CNY 7.00'],
  [{ value: 7, currency: 'CNY', isUpi: true, showcurrencySymbol: true }, '¥ 7.00'],
  [{ value: -7, simpleStyles: true, currencySymbolHide: true, negSignBefore: true }, '-S$ 7.00'],
])('draws the amount %j as "%s"', (props, text) => {
  render(<TextAmount {...props} />);
  expect(shownText()).toBe(text);
});

test.each<[KnownAmountProps, string]>([
  [{ value: 0 }, 'S$ 0.00'],
  [{ value: null, leftText: 'Total' }, 'Total -'],
  [{ value: '' }, '-'],
  [{ value: Number.NaN }, '-'],
])('draws the amount %j, which may be unknown, as "%s"', (props, text) => {
  render(<KnownAmount {...props} />);
  expect(shownText()).toBe(text);
});

test('an amount counts up to its value', () => {
  jest.useFakeTimers();
  render(<TextAmount value={80} countUp />);
  expect(shownText()).toBe('S$ 0.00');
  act(() => jest.advanceTimersByTime(1100));
  expect(shownText()).toBe('S$ 80.00');
  jest.useRealTimers();
});

describe('TextTime', () => {
  beforeAll(() => jest.useFakeTimers({ now: new Date(2024, 2, 6, 0, 0, 30) }));
  afterAll(() => jest.useRealTimers());

  test.each<[TextTimeProps, string]>([
    [{ value: '2024-03-05 14:30:00' }, 'March 5, 2024'],
    [{ value: '2024-03-05 14:30:00', showTime: true }, 'March 5, 2024 2:30:00 PM'],
    [{ value: '2024-03-05', format: 'YYYY-MM-DD', leftText: 'On ' }, 'On 2024-03-05'],
    [{ value: '2024-03-06 00:00:01', semanticDate: true }, 'Today'],
    [{ value: '2024-03-05 23:59:59', semanticDate: true }, 'Yesterday'],
    [{ value: '2024-03-04 23:59:59', semanticDate: true }, 'March 4, 2024'],
    [{ value: '', leftText: 'On ' }, '-'],
    [{ value: '30-12-2026', leftText: 'On ' }, 'On 30-12-2026'],
  ])('draws %j as "%s"', (props, text) => {
    render(<TextTime {...props} />);
    expect(shownText()).toBe(text);
  });

  test('follows the language', () => {
    render(<TextTime value="2024-03-05" />);
    act(() => void appStore.dispatch(localizationSlice.actions.changeLang('zh')));
    expect(shownText()).toBe('2024年3月5日');
    act(() => void appStore.dispatch(localizationSlice.actions.changeLang('en')));
  });
});

test.each<[ListItemProps, string]>([
  [{ label: 'Fee' }, 'Fee-'],
  [{ label: 'Fee', value: 0 }, 'Fee0'],
  [{ label: 'Fee', trailing: 'chevron' }, 'Fee'],
  [{ label: 'Fee', value: '', trailing: 'chevron' }, 'Fee-'],
  [{ label: 'Fee', value: 1, trailing: 'button', buttonLabel: 'Pay' }, 'FeePay'],
])('a list item of %j reads "%s"', (props, text) => {
  render(<ListItem {...props} />);
  expect(shownText()).toBe(text);
});

test.each<[ListFooterProps, 'spinner' | 'end' | 'nothing']>([
  [{ loading: true, loadingDone: true, hasData: true }, 'spinner'],
  [{ loadingDone: true, hasData: true }, 'end'],
  [{ loadingDone: true }, 'nothing'],
  [{ hasData: true }, 'nothing'],
])('the footer of a list with %j shows: %s', (props, expected) => {
  render(<ListFooter {...props} />);
  const shown = screen.toJSON() === null ? 'nothing' : shownText() ? 'end' : 'spinner';
  expect(shown).toBe(expected);
});

describe('Image', () => {
  const image = () => screen.getByTestId('image');

  test.each([
    ['/bank/dbs.png', 'https://static.example/bank/dbs.png'],
    ['https://a.example/b.png', 'https://a.example/b.png'],
    ['data:image/png;base64,AA', 'data:image/png;base64,AA'],
  ])('resolves %s against the static-content server', (uri, address) => {
    expect(resolveAssetUri(uri, 'https://static.example')).toBe(address);
  });

  test('takes its server from the configuration', () => {
    const { staticResourceServer } = appConfigCache.get();
    render(<Image testID="image" source={{ uri: '/face.png' }} />);
    expect(image().props.source).toEqual([{ uri: `${staticResourceServer}/face.png` }]);
  });

  test('shows a spinner in a sized image until it loads or fails', () => {
    const onError = jest.fn();
    render(<Image testID="image" source={1} style={{ width: 30 }} onError={onError} />);
    const frame = screen.toJSON();
    expect(frame && !Array.isArray(frame) && StyleSheet.flatten(frame.props.style).width).toBe(30);
    expect(screen.UNSAFE_root.findAllByType('ActivityIndicator' as never)).toHaveLength(1);

    fireEvent(image(), 'error', { nativeEvent: { error: 'gone' } });
    expect(onError).toHaveBeenCalledTimes(1);
    expect(screen.UNSAFE_root.findAllByType('ActivityIndicator' as never)).toHaveLength(0);
  });
});
