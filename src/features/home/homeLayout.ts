import { createObservable, type Observable } from '@/engine/utilities/createObservable';
import type { WindowRect } from '@/kit/layout/useWindowRect';
import type { QuickEntry } from './quick-entries/QuickEntry';

/** Where the parts of the page lie that guides point at; absent until they have been laid out. */
export type HomeLayout = {
  cdY?: number;
  cdRect?: WindowRect;
  quickEntryY?: number;
  addCardButtomY?: number;
  addCardRect?: WindowRect;
  currencySwitchY?: number;
};

export type SetLayout = (partial: HomeLayout) => void;

export type CellRect = WindowRect & { item: QuickEntry };

/** By the `appPath` of the cells. */
type CellRects = Readonly<Record<string, CellRect>>;

export type HomeLayoutStore = {
  layout: Observable<HomeLayout>;
  cellRects: Observable<CellRects>;
  setLayout: SetLayout;
  onCellLayout: (appPath: string, rect: CellRect) => void;
};

/** Gathers what the widgets measure. The page isn't drawn again for it: only guides follow it. */
export function createHomeLayout(): HomeLayoutStore {
  const layout = createObservable<HomeLayout>({});
  const cellRects = createObservable<CellRects>({});
  return {
    layout,
    cellRects,
    setLayout: (partial) => layout.set({ ...layout.get(), ...partial }),
    onCellLayout: (appPath, rect) => cellRects.set({ ...cellRects.get(), [appPath]: rect }),
  };
}
