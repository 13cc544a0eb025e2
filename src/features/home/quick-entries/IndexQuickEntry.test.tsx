/*
 * Renders the shortcuts alone at wide window sizes and checks that the rounding of widths pushes
 * no shortcut out of its row.
 */
import { layOutAsPhone, readText, setWindowSize } from '@/testing/layOutAsPhone';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { IndexQuickEntry } from './IndexQuickEntry';

prepareScreenTests();

const deals = { title: 'Deals', zhTitle: '', imageUrl: '' };
/**
 * From 744 up there are six columns, so twelve shortcuts fill exactly one page of two rows. One
 * dropped from a row would add a third `top`.
 */
const entries = { pages: Array(12).fill(deals), isLoading: false, hasFailed: false };
const Shortcuts = () => <IndexQuickEntry entries={entries} tone="light" onRetry={() => {}} />;

// Those of tablets and of an unfolded phone.
test.each([820, 853.3333, 883.2])('a window %d wide has two rows of shortcuts', async (width) => {
  setWindowSize({ width, height: 600 });
  await openAlone(Shortcuts);
  const shortcuts = (await layOutAsPhone()).filter((view) => readText(view) === 'Deals');
  expect(shortcuts).toHaveLength(12);
  expect(new Set(shortcuts.map(({ area }) => area.top)).size).toBe(2);
});
