/*
 * Checks that a multiple selection outlives a change of the item count that removes one of its
 * options.
 */
import { screen } from '@testing-library/react-native';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, press } from '@/testing/userActions';
import { SheetRecipe } from './SheetRecipe';

prepareScreenTests();

test('keeps the picks in their order, also those that a shorter list no longer has', async () => {
  await openAlone(() => <SheetRecipe mode="multi" />);
  await press('Please Select');
  // Three presses lead to a count of 2, because Option 03 does not become a pick.
  for (const name of ['Option 05', 'Option 03', 'Option 01', 'Confirm (2)']) await press(name);
  await fill('条目数', '4 rows');
  screen.getByText(/^4 项 → .* → 抱内容 · 搜索框不出$/);
  const chips = screen.getAllByLabelText(/^Remove /).map(({ props }) => props.accessibilityLabel);
  // With four options left, opt-5 has no label any more and shows its value.
  expect(chips).toEqual(['Remove opt-5', 'Remove Option 01']);
});
