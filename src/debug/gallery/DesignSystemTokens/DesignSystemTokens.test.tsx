/*
 * Opens the token gallery and checks which colour tokens it lists.
 */
import { screen } from '@testing-library/react-native';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { DesignSystemTokens } from './DesignSystemTokens';

prepareScreenTests();

it('shows every colour token in its one family, but for the stops of gradients', async () => {
  await openAlone(DesignSystemTokens);
  // The default text matching collapses the double space before "=". Rows of FormerColors have an
  // arrow instead and don't count.
  expect(screen.getAllByText(/^#\w+ = /)).toHaveLength(55);
  screen.getByText('border-divider');
  expect(screen.queryByText(/^gradient-/)).toBeNull();
});
