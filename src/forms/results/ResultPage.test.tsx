import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import * as clipboard from '@/platform/clipboard';
import { Application } from '@/testing/Application';
import { ResultPage, type ResultPageProps } from './ResultPage';
import { type ResultBannerProps, setResultBanner } from './resultBanner';

const Carousel = ({ type }: ResultBannerProps) => <Text>{`banner ${type}`}</Text>;

const renderPage = (props: ResultPageProps) =>
  render(<ResultPage {...props} />, { wrapper: Application });

test('buttons need a label and an action', () => {
  // A link can only carry data, so "Done" has a label but a string for its action, and must not
  // appear.
  const done = jest.fn();
  // What a link can carry in place of an action.
  const named = JSON.parse('"done"');
  renderPage({ btnText: 'Done', btnFun: named, btnTextSub: 'Again', btnFunSub: done });
  expect(screen.queryByText('Done')).toBeNull();
  fireEvent.press(screen.getByText('Again'));
  // No arguments at all: the button must keep the press event from the action.
  expect(done).toHaveBeenCalledWith();
});

// A missing banner falls back to the default key, while null turns the banner off.
test.each([
  [{}, 'banner receiveResultOkBannerData'],
  [{ banner: 'other' }, 'banner other'],
  [{ banner: null }, null],
])('with %p the banner is %p', (props, text) => {
  setResultBanner(Carousel);
  renderPage(props);
  expect(screen.queryByText(/^banner/)?.props.children ?? null).toBe(text);
});

// The number 0 means no price, but the string "0" is a price of nothing.
test.each([
  [0, null],
  ['0', '0.00'],
  ['12.5', '12.50'],
])('the price %p is shown as %p', (price, shown) => {
  renderPage({ price, currency: 'SGD' });
  expect(screen.queryByText(/\d\.\d\d/)?.props.children ?? null).toBe(shown);
});

test('details show what there is, and can be copied', async () => {
  const copy = jest.spyOn(clipboard, 'copyText');
  renderPage({
    currency: 'SGD',
    desc: [
      { label: 'Number', value: 'T-1', showCopy: true },
      { label: 'Note', value: '' },
      { label: 'Fee', value: 0, isAmount: true },
      { label: 'Charged', value: 38.15, isAmount: true, currency: 'USD' },
    ],
  });
  // The fee takes the currency of the block, the charge its own. The space after the sign is a
  // non-breaking one.
  expect(screen.getAllByLabelText(/\$/).map(({ props }) => props.accessibilityLabel)).toEqual([
    'S$\u00a00.00',
    'US$\u00a038.15',
  ]);
  // The dash stands for the empty note; the fee of 0 is still written as an amount.
  expect(screen.getByText('-')).toBeTruthy();
  expect(screen.getByText('0.00')).toBeTruthy();
  // Waits inside `act` so that the copying and the update after it are done before the message is
  // looked for.
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Copy' })));
  expect(screen.getByText('Copied!')).toBeTruthy();
  expect(copy).toHaveBeenCalledWith('T-1');
});
