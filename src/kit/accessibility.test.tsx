import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Application } from '@/testing/Application';
import { Radio } from './choice/Radio';
import { RadioGroup } from './choice/RadioGroup';
import { RadioRow } from './choice/RadioRow';
import { PinInput } from './inputs/PinInput';
import { ErrorText } from './text/ErrorText';
import { Text } from './text/Text';

/** What a screen reader says of a component: its role, its name and its state. */
type Heard = Parameters<typeof screen.getByRole>;

const group = (radios: ReactElement) => <RadioGroup value="a">{radios}</RadioGroup>;

test.each<[string, ReactElement, Heard[]]>([
  [
    'a row with a radio button is one radio',
    group(
      <>
        <RadioRow value="a">
          <Text>Account</Text>
        </RadioRow>
        <RadioRow value="b" isDisabled>
          <Text>Card</Text>
        </RadioRow>
      </>,
    ),
    [
      ['radio', { name: 'Account', checked: true }],
      ['radio', { name: 'Card', checked: false, disabled: true }],
    ],
  ],
  [
    'a radio button that is only shown keeps its state',
    group(
      <Radio value="a" isReadOnly>
        Account
      </Radio>,
    ),
    [['radio', { name: 'Account', checked: true }]],
  ],
])('%s', (_, element, heard) => {
  render(element, { wrapper: Application });
  for (const [role, state] of heard) screen.getByRole(role, state);
  const roles = new Set(heard.map(([role]) => role));
  expect([...roles].flatMap((role) => screen.getAllByRole(role))).toHaveLength(heard.length);
});

test('a tap on the radio button of a row chooses it', () => {
  const onPress = jest.fn();
  render(
    <RadioRow value="a" onPress={onPress}>
      <Text>Account</Text>
    </RadioRow>,
  );
  const [, mark] = screen.getAllByRole('radio', { includeHiddenElements: true });
  if (mark) fireEvent.press(mark);
  expect(onPress).toHaveBeenCalledTimes(1);
});

/** The texts of the live regions, which a screen reader says when they change. */
const announced = () =>
  screen.root
    .findAll(({ type, props }) => typeof type === 'string' && props['aria-live'] === 'polite')
    .flatMap((region) => region.findAll(({ type }) => (type as unknown) === 'Text'))
    .map(({ props }) => props.children);

test.each<[string, (isLater: boolean) => ReactElement, unknown[], unknown[]]>([
  [
    'how many digits are typed, never which',
    (isLater) => <PinInput value={isLater ? '123' : '12'} />,
    ['2 of 6'],
    ['3 of 6'],
  ],
  [
    'what is wrong, from a region that was there before',
    (isLater) => <ErrorText>{isLater && 'Too much'}</ErrorText>,
    [],
    ['Too much'],
  ],
])('screen readers say %s', (_, at, before, after) => {
  render(at(false), { wrapper: Application });
  const region = screen.root.findAll(({ props }) => props['aria-live'] === 'polite').length;
  expect([region > 0, announced()]).toEqual([true, before]);
  screen.rerender(at(true));
  expect(announced()).toEqual(after);
  expect(screen.queryByText('1')).toBeNull();
});
