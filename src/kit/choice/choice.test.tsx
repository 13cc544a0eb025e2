/*
 * Checks how the choice controls share state and reporting: a checkbox alone or in a group, radios
 * in their group, the highlighted step of a flow, and the arithmetic that turns a finger's place
 * into a slider value. The controls are pressed through what they show on screen, while valueAt is
 * called directly.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Application } from '@/testing/Application';
import { Steps } from '../display/Steps';
import { Checkbox } from './Checkbox';
import { CheckboxGroup } from './CheckboxGroup';
import { Radio } from './Radio';
import { RadioGroup } from './RadioGroup';
import { valueAt } from './sliderScale';

const press = (name: string) => fireEvent.press(screen.getByText(name));

describe('Checkbox', () => {
  // Both boxes start ticked, so a press asks for false either way. Only the one with
  // defaultIsChecked may change, as the other's isChecked prop stays true.
  it.each<[string, (report: jest.Mock) => ReactElement, boolean, boolean]>([
    [
      'keeps its own state',
      (report) => <Checkbox defaultIsChecked onChange={report} />,
      true,
      false,
    ],
    [
      'leaves it to a caller that holds it',
      (report) => <Checkbox isChecked onChange={report} />,
      true,
      true,
    ],
  ])('%s', (_, element, before, after) => {
    const report = jest.fn();
    render(element(report));
    const checkbox = screen.getByRole('checkbox');
    // A function, so that the state is read afresh after the press.
    const isTicked = () => checkbox.props.accessibilityState.checked;
    expect(isTicked()).toBe(before);

    fireEvent.press(checkbox);
    expect(report).toHaveBeenCalledWith(false);
    expect(isTicked()).toBe(after);
  });

  it('belongs to its group by its value', () => {
    const onList = jest.fn();
    const onMember = jest.fn();
    // The group is disabled, but a member's own isDisabled={false} wins over that, so only B
    // ignores presses. "Alone" has no value and therefore never enters the list.
    render(
      <CheckboxGroup onChange={onList} isDisabled>
        <Checkbox value="a" isDisabled={false} onChange={onMember}>
          A
        </Checkbox>
        <Checkbox value="b">B</Checkbox>
        <Checkbox value="c" isDisabled={false}>
          C
        </Checkbox>
        <Checkbox isDisabled={false}>Alone</Checkbox>
      </CheckboxGroup>,
    );

    // A gives ['a'], B nothing, C gives ['a', 'c'], Alone nothing, and the second A takes itself
    // out, which leaves ['c'].
    for (const name of ['A', 'B', 'C', 'Alone', 'A']) press(name);
    expect(onList.mock.calls).toEqual([[['a']], [['a', 'c']], [['c']]]);
    expect(onMember.mock.calls).toEqual([[true], [false]]);
  });
});

it('reports a new choice of a radio group, and every press of a radio', () => {
  const onGroup = jest.fn();
  const onRadio = jest.fn();
  render(
    <RadioGroup defaultValue="a" onChange={onGroup}>
      <Radio value="a" onChange={onRadio}>
        A
      </Radio>
      <Radio value="b">B</Radio>
      <Radio value="c" isReadOnly>
        C
      </Radio>
    </RadioGroup>,
  );

  // A is chosen already, so the first press reaches its own onChange but not the group's. B is
  // reported once for two presses, C is read-only, and the last A is a new choice again.
  for (const name of ['A', 'B', 'B', 'C', 'A']) press(name);
  expect(onGroup.mock.calls).toEqual([['b'], ['a']]);
  expect(onRadio).toHaveBeenCalledTimes(2);
});

it.each([
  [-1, 'One'],
  [2.5, 'Three'],
  [9, 'Three'],
])('holds step %d within the flow', (current, shown) => {
  render(<Steps labels={['One', 'Two', 'Three']} current={current} />, { wrapper: Application });
  // The current step is recognised by its text colour alone, so a change of that colour breaks
  // this test.
  const highlighted = screen
    .getAllByText(/One|Two|Three/)
    .filter(({ props }) => props.style.color === '#1740FF');
  expect(highlighted.map(({ props }) => props.children)).toEqual([shown]);
});

// 101 of 200 is 50.5, which rounds to 51. With steps of 10 from 5, 44 of 100 gives 49, which is
// 4.4 steps and snaps to 4 * 10 + 5 = 45.
it.each([
  ['snaps halves upwards', 101, 200, { minValue: 0, maxValue: 100, step: 1 }, 51],
  ['stays in the range on the left', -30, 200, { minValue: 0, maxValue: 100, step: 1 }, 0],
  ['stays in the range on the right', 300, 200, { minValue: 0, maxValue: 100, step: 1 }, 100],
  [
    'snaps to steps counted from the lower end',
    44,
    100,
    { minValue: 5, maxValue: 105, step: 10 },
    45,
  ],
  ['leaves values between steps alone', 74.5, 200, { minValue: 0, maxValue: 100, step: 0 }, 37.25],
  [
    'starts at the lower end before it is laid out',
    50,
    0,
    { minValue: 10, maxValue: 100, step: 1 },
    10,
  ],
])('a slider %s', (_, x, width, scale, value) => {
  expect(valueAt(x, width, scale)).toBe(value);
});
