/*
 * Plays a touch on a 200 wide slider by hand, from grant to release, and checks that a value is
 * reported at the release only. The layout event must come first, since without a width each tap
 * would give the lower end.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Slider } from './Slider';

const change = jest.fn();

beforeEach(() => {
  change.mockClear();
  render(<Slider onChange={change} />);
  fireEvent(screen.getByRole('adjustable'), 'layout', { nativeEvent: { layout: { width: 200 } } });
});

// The unsteady tap ends at 100 + 134 - 130 = 104, and 104 of 200 is 52. A vertical move of 8
// already counts as a swipe.
test.each([
  ['a tap', 0, 0, [[50]]],
  ['an unsteady tap', 4, 7, [[52]]],
  ['a swipe where nothing scrolls', 0, -8, []],
])('takes a value from %s', (_, right, down, values) => {
  const slider = screen.getByRole('adjustable');
  const touch = { locationX: 100, pageX: 130, pageY: 500 };
  fireEvent(slider, 'responderGrant', { nativeEvent: touch });
  expect(change).not.toHaveBeenCalled();
  // The finger has left the slider, and is told of from the edge of what lies there.
  const end = { locationX: 7, pageX: 130 + right, pageY: 500 + down };
  fireEvent(slider, 'responderRelease', { nativeEvent: end });
  expect(change.mock.calls).toEqual(values);
});
