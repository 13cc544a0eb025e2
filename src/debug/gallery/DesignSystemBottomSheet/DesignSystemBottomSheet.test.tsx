/*
 * Plays through the sheet gallery as a user would, checking which parts of its state survive a
 * reopening or a preset.
 */
import { screen } from '@testing-library/react-native';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, press } from '@/testing/userActions';
import { DesignSystemBottomSheet } from './DesignSystemBottomSheet';

prepareScreenTests();

const ROWS = /^行数/;

test('tries a list of any length, and counts all of its rows while a search narrows it', async () => {
  await openAlone(DesignSystemBottomSheet);
  await press('长列表 + 搜索');
  await press('Show');
  // The leading space and the capitals don't matter to the search: 'Option 10' is still found,
  // while 'Option 02' drops out.
  await fill('Search', ' OPTION 1');
  expect(screen.queryByText('Option 02')).toBeNull();
  expect(screen.getByText(/^SelectSheet 对 40 行的决策/)).toBeTruthy();

  await press('Option 10');
  expect(screen.getByText('最近一次回调:pick Option 10 · 已选 opt-10')).toBeTruthy();
  // Reopening clears the search and the pick, but not the name of the last callback.
  await press('Show');
  expect(screen.getByText('Option 02')).toBeTruthy();
  expect(screen.getByText('最近一次回调:pick Option 10')).toBeTruthy();
});

test('a preset sets every control, and leaves what the sheet last called', async () => {
  await openAlone(DesignSystemBottomSheet);
  // Text that is no number counts as 0 rows, which brings up the empty state and its action.
  await fill(ROWS, 'none');
  await press('Show');
  await press('去添加');

  await press('文字链 footer');
  expect(screen.getByLabelText(ROWS).props.value).toBe('4');
  await press('短列表抱内容');
  expect(screen.getByLabelText(ROWS).props.value).toBe('6');
  expect(screen.queryByText('底部区 disabled')).toBeNull();
  expect(screen.getByText('最近一次回调:empty action')).toBeTruthy();
});
