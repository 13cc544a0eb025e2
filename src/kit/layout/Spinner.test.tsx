/*
 * Checks which of two indicators `Spinner` renders at a given Android API level.
 */
import { render, screen } from '@testing-library/react-native';
import { ActivityIndicator, Platform } from 'react-native';
import { LoadingIcon } from '@/design/icons/genericIcons';
import { Spinner } from './Spinner';

// The pairs count `LoadingIcon` first and `ActivityIndicator` second: level 27 expects [1, 0],
// level 28 expects [0, 1].
test.each([
  ['Android 8.1, where the system’s own may vanish', 27, [1, 0]],
  ['Android 9', 28, [0, 1]],
])('something turns on %s', (_, level, indicators) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(level);
  render(<Spinner />);
  expect([
    screen.UNSAFE_queryAllByType(LoadingIcon).length,
    screen.UNSAFE_queryAllByType(ActivityIndicator).length,
  ]).toEqual(indicators);
});
