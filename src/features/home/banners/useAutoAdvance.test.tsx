/*
 * Checks that the banners turn once after their five seconds, and not at all while a screen reader
 * is on, by counting the calls to a fake scroller.
 */
import { AccessibilityInfo } from 'react-native';
import { openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { useAutoAdvance } from './useAutoAdvance';

prepareScreenTests();

it.each([
  [false, 1],
  [true, 0],
])('turned on its own with a screen reader on (%s): %i times', async (isOn, times) => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(isOn);
  const scrollTo = jest.fn();
  const scroller = { current: { scrollTo } } as never;
  await openAlone(() => {
    useAutoAdvance({
      scroller,
      pageWidth: 300,
      pageCount: 2,
      currentPage: 0,
      seconds: 5,
      isHeld: false,
    });
    return null;
  });
  await pass(5000);
  // The hook also scrolls without animation when the page has focus, to show the current banner.
  // Only the animated calls are turns.
  const turns = scrollTo.mock.calls.filter(([{ animated }]) => animated);
  expect(turns).toHaveLength(times);
});
