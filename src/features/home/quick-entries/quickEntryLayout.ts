import { homeContentWidth } from '../homeMetrics';

export const COLUMN_GAP = 12;
export const ROW_GAP = 20;
export const CELL_HEIGHT = 86;
export const ROWS = 2;

/** The phone adds up widths less exactly, and a row that seems too long drops its last shortcut. */
const SLACK = 0.01;

/** How the shortcuts are laid out in a window of this width. */
export function quickEntryLayout(width: number) {
  const columns = columnsFor(width);
  const pageWidth = homeContentWidth(width);
  const cellWidth = (pageWidth - COLUMN_GAP * (columns - 1)) / columns - SLACK;
  return { pageWidth, columns, cellWidth };
}

function columnsFor(width: number): number {
  if (width < 600) return 4;
  return width < 744 ? 5 : 6;
}

export function cutIntoPages<Item>(items: readonly Item[], pageSize: number): Item[][] {
  const count = Math.ceil(items.length / pageSize);
  return Array.from({ length: count }, (_, page) =>
    items.slice(page * pageSize, (page + 1) * pageSize),
  );
}
