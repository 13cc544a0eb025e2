type Size = Readonly<{ width: number; height: number }>;
export type Rectangle = Size & Readonly<{ x: number; y: number }>;

export type ObservedView = {
  /** The view's place in the window; nothing when it can't be measured. */
  measure: () => Promise<Rectangle | undefined>;
  onVisible: () => void;
};

export type ImpressionController = {
  register(id: number, view: ObservedView): void;
  unregister(id: number): void;
  /** Tells each view, once until `resetFired`, that enough of it is in the window. */
  tick(window: Size): Promise<void>;
  resetFired(): void;
};

/** The visible share of a view's area at which it counts as seen. */
export const DEFAULT_THRESHOLD = 0.5;

export function createImpressionController({
  threshold = DEFAULT_THRESHOLD,
}: {
  threshold?: number;
} = {}): ImpressionController {
  const views = new Map<number, ObservedView>();
  const fired = new Set<number>();
  const isWaiting = (id: number) => views.has(id) && !fired.has(id);

  async function test(id: number, window: Size): Promise<void> {
    const rectangle = await views.get(id)?.measure();
    // Another test may have been faster, or the view may be gone by now.
    if (!rectangle || !isWaiting(id) || visibleRatio(rectangle, window) < threshold) return;
    fired.add(id);
    views.get(id)?.onVisible();
  }

  return {
    register: (id, view) => void views.set(id, view),
    unregister: (id) => {
      views.delete(id);
      fired.delete(id);
    },
    // A view that fails keeps no other from being seen.
    tick: async (window) => {
      await Promise.allSettled([...views.keys()].filter(isWaiting).map((id) => test(id, window)));
    },
    resetFired: () => fired.clear(),
  };
}

/** How much of the rectangle's area lies in the window, from 0 to 1. */
export function visibleRatio({ x, y, width, height }: Rectangle, window: Size): number {
  if (width <= 0 || height <= 0) return 0;
  const visibleWidth = Math.min(x + width, window.width) - Math.max(x, 0);
  const visibleHeight = Math.min(y + height, window.height) - Math.max(y, 0);
  if (visibleWidth <= 0 || visibleHeight <= 0) return 0;
  return (visibleWidth * visibleHeight) / (width * height);
}
