/*
 * Checks what assistive technology gets from the components of the kit, rendered inside
 * Application. The first table looks for roles, names and states and makes sure that no further
 * control of the same role is exposed. The tests after it cover an amount read as one label and a
 * tap on the mark inside a row. The last table renders a component twice and compares the texts of
 * its live regions before and after the change.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { FormField } from '@/forms/form/FormField';
import { Application } from '@/testing/Application';
import { Button } from './buttons/Button';
import { Dropdown } from './choice/Dropdown';
import { Option } from './choice/Option';
import { OptionBank } from './choice/OptionBank';
import { Radio } from './choice/Radio';
import { RadioGroup } from './choice/RadioGroup';
import { RadioRow } from './choice/RadioRow';
import { Slider } from './choice/Slider';
import { ListItem } from './display/ListItem';
import { Steps } from './display/Steps';
import { TextAmount } from './display/TextAmount';
import { PinInput } from './inputs/PinInput';
import { ToastBox } from './overlays/ToastBox';
import { ErrorText } from './text/ErrorText';
import { Text } from './text/Text';

/** What a screen reader says of a component: its role, its name and its state. */
type Heard = Parameters<typeof screen.getByRole>;

/**
 * The group's value is "a", so a radio with that value is expected to be checked and others not.
 */
const group = (radios: ReactElement) => <RadioGroup value="a">{radios}</RadioGroup>;

// Each row holds a title, a function that builds the element inside its own test, and the controls
// that should be heard.
test.each<[string, () => ReactElement, Heard[]]>([
  [
    'a row with a radio button is one radio',
    () =>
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
    () =>
      group(
        <Radio value="a" isReadOnly>
          Account
        </Radio>,
      ),
    [['radio', { name: 'Account', checked: true }]],
  ],
  [
    'rows of a list to choose from are radios',
    () => (
      <>
        <Option label="Blue" selected />
        <OptionBank bankName="Harbrook" />
        <ListItem label="English" isChosen onPress={jest.fn()} />
      </>
    ),
    [
      ['radio', { name: 'Blue', checked: true }],
      ['radio', { name: /Harbrook/, checked: false }],
      ['radio', { name: /English/, checked: true }],
    ],
  ],
  [
    'a selection says what it is for and what was chosen',
    () => (
      <>
        <FormField label="Children">
          <Dropdown value="3" open />
        </FormField>
        <FormField label="Hobbies">
          <Dropdown chips={['Chess', 'Golf'].map((label) => ({ key: label, label }))} />
        </FormField>
      </>
    ),
    [
      ['button', { name: 'Children, 3', expanded: true }],
      ['button', { name: 'Hobbies, Chess, Golf', expanded: false }],
    ],
  ],
  [
    'buttons of one label tell apart',
    () => (
      <Button variant="primary" accessibilityLabel="Link, Solvane Card" loading>
        Link
      </Button>
    ),
    [['button', { name: 'Link, Solvane Card', busy: true }]],
  ],
  [
    'a slider says its value in words',
    () => <Slider accessibilityLabel="Limit" value={5} maxValue={9} valueText="S$500.00" />,
    [['adjustable', { name: 'Limit', value: { now: 5, max: 9, text: 'S$500.00' } }]],
  ],
  [
    'steps say which one is current',
    () => <Steps labels={['Card', 'Code']} current={2} />,
    [['group', { name: 'Step 2 of 2: Code' }]],
  ],
])('%s', (_, element, heard) => {
  render(element(), { wrapper: Application });
  // getByRole throws unless exactly one element matches, so the call is an assertion in itself.
  for (const [role, state] of heard) screen.getByRole(role, state);
  const roles = new Set(heard.map(([role]) => role));
  // Counts everything that has one of the expected roles. Two rows that each contain a radio mark
  // must give two radios; if the marks were exposed as well, there would be four and the test
  // would fail.
  expect([...roles].flatMap((role) => screen.getAllByRole(role))).toHaveLength(heard.length);
});

test('an amount is heard in one piece', () => {
  render(<TextAmount value={1290.8} currency="SGD" />, { wrapper: Application });
  // The space between the currency and the number is a non-breaking one, so an ordinary space
  // would not match.
  screen.getByLabelText('S$\u00a01,290.80');
  // If the currency were also found as a text of its own, the amount would be heard in pieces
  // besides its label.
  expect(screen.queryByText(/S\$/)).toBeNull();
});

test('a tap on the radio button of a row chooses it', () => {
  const onPress = jest.fn();
  render(
    <RadioRow value="a" onPress={onPress}>
      <Text>Account</Text>
    </RadioRow>,
  );
  // The row comes first and the mark inside it second, so the first match is skipped. The mark is
  // hidden from screen readers, hence the option that includes hidden elements.
  const [, mark] = screen.getAllByRole('radio', { includeHiddenElements: true });
  // The condition only satisfies the type checker: without a mark nothing is pressed, and the
  // count below fails the test.
  if (mark) fireEvent.press(mark);
  // Exactly one call means that the mark neither swallows the tap nor makes the row handle it
  // twice.
  expect(onPress).toHaveBeenCalledTimes(1);
});

/** On the phone, the texts in a view that only has a look stand beside it, so it would say nothing. */
const keepsItsTexts = ({ props }: ReactTestInstance) =>
  props.collapsable === false || StyleSheet.flatten(props.style)?.overflow === 'hidden';

/** The texts of the live regions, which a screen reader says when they change. */
const announced = () =>
  screen.root
    .findAll(({ type, props }) => typeof type === 'string' && props['aria-live'] === 'polite')
    .filter(keepsItsTexts)
    .flatMap((region) => region.findAll(({ type }) => (type as unknown) === 'Text'))
    .map(({ props }) => props.children);

// Each row gives a title, a function that builds the earlier or later state, and the texts
// announced in each state.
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
  [
    'that something loads, also where no text says so',
    (isLater) => (
      <ToastBox toast={isLater ? { isLoading: true, payment: true } : { isLoading: true }} />
    ),
    ['Loading...'],
    ['Paying...'],
  ],
  [
    'the message of a toast',
    (isLater) => <ToastBox toast={{ title: isLater ? 'Sent' : 'Copied' }} />,
    ['Copied'],
    ['Sent'],
  ],
])('screen readers say %s', (_, at, before, after) => {
  render(at(false), { wrapper: Application });
  // The region has to exist before its text changes, since a screen reader may miss one that
  // appears together with its message. The count is taken separately because an empty list of
  // texts could also mean that there is no region, as for the error text that starts out empty.
  const region = screen.root.findAll(({ props }) => props['aria-live'] === 'polite').length;
  expect([region > 0, announced()]).toEqual([true, before]);
  // Rendering into the same tree updates the component in place, as a change on the phone would.
  screen.rerender(at(true));
  expect(announced()).toEqual(after);
  // Matters for the PIN row, where '123' has been typed by now: a string matches a whole text, so
  // a cell showing its digit 1 would be found, while '3 of 6' is not.
  expect(screen.queryByText('1')).toBeNull();
});
