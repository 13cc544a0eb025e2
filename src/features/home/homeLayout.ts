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
export type CellRects = Readonly<Partial<Record<string, CellRect>>>;

export type HomeLayoutStore = {
  layout: Observable<HomeLayout>;
  cellRects: Observable<CellRects>;
  setLayout: SetLayout;
  onCellLayout: (appPath: string, rect: CellRect) => void;
  /** How far the page is scrolled. */
  scrollY: Observable<number>;
  /** Has all widgets measure again: what is above them has moved them. */
  measureAgain: () => void;
  subscribeMoves: Observable<unknown>['subscribe'];
};

/** Gathers what the widgets measure. */
export function createHomeLayout(): HomeLayoutStore {
  const layout = createObservable<HomeLayout>({});
  const cellRects = createObservable<CellRects>({});
  const moves = createObservable(0);
  return {
    layout,
    cellRects,
    setLayout: (partial) => layout.set({ ...layout.get(), ...partial }),
    onCellLayout: (appPath, rect) => cellRects.set({ ...cellRects.get(), [appPath]: rect }),
    scrollY: createObservable(0),
    measureAgain: () => moves.set(moves.get() + 1),
    subscribeMoves: moves.subscribe,
  };
}
