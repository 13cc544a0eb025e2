/*
 * Counts how often the tree is drawn while `useQuickEntries` loads, using a `Profiler` around the
 * hook. The loads build on each other, so their order matters.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Profiler } from 'react';
import { Application } from '@/testing/Application';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { useQuickEntries } from './useQuickEntries';

const { answer, refuse } = prepareScreenTests();
const PATH = '/home/quickEntry';

it('draws the home anew for other shortcuts alone, and not for a load', async () => {
  const onDrawn = jest.fn();
  const { result } = renderHook(useQuickEntries, {
    wrapper: ({ children }) => (
      <Application>
        <Profiler id="home" onRender={onDrawn}>
          {children}
        </Profiler>
      </Application>
    ),
  });
  // Clearing the count first leaves out the mounting and earlier loads.
  const drawingsFor = async (settle: () => Promise<unknown>) => {
    onDrawn.mockClear();
    act(() => void result.current.loadQuickEntries());
    await settle();
    return onDrawn.mock.calls.length;
  };
  const bring = (title: string) => () => answer(PATH, { homeQuickEntryList: [{ title }] });

  expect(await drawingsFor(bring('Deals'))).toBe(1);
  // The same list, a refusal and an answer without a list each leave the shown shortcuts as they
  // are, hence three times 0 before "Cards" brings the next drawing.
  expect(await drawingsFor(bring('Deals'))).toBe(0);
  expect(await drawingsFor(() => refuse(PATH))).toBe(0);
  expect(await drawingsFor(() => answer(PATH, {}))).toBe(0);
  expect(await drawingsFor(bring('Cards'))).toBe(1);
  expect(result.current.quickEntries.pages).toMatchObject([{ title: 'Cards' }]);
});
