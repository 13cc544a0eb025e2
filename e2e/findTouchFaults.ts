import type { Page } from 'playwright-core';

/**
 * Tells which controls of the page in front are too small for a finger, and which take the touches of a
 * neighbour. What a control takes around itself only phones go by: React keeps it with the element.
 */
export function findTouchFaults(page: Page): Promise<string[]> {
  return page.evaluate(() => {
    /** In pixels; the rows of some lists are no higher. */
    const least = 40;
    const mostOverlap = 2;
    type Sides = { top?: number; right?: number; bottom?: number; left?: number };
    type Drawn = { return?: Drawn; memoizedProps?: { hitSlop?: number | Sides } };

    const marginOf = (element: Element): Required<Sides> => {
      const [, own] = Object.entries(element).find(([key]) => key.startsWith('__reactFiber')) ?? [];
      let drawn = own as Drawn | undefined;
      // The control itself is a few steps above what the browser shows of it.
      for (let step = 0; step < 8 && drawn && !drawn.memoizedProps?.hitSlop; step += 1) {
        drawn = drawn.return;
      }
      const margin = drawn?.memoizedProps?.hitSlop ?? 0;
      const all = typeof margin === 'number' ? margin : 0;
      return { top: all, right: all, bottom: all, left: all, ...Object(margin) };
    };
    const overlap = (one: DOMRect, other: DOMRect) =>
      Math.min(
        Math.min(one.right, other.right) - Math.max(one.left, other.left),
        Math.min(one.bottom, other.bottom) - Math.max(one.top, other.top),
      );

    const roles = ['button', 'link', 'radio', 'checkbox', 'switch'];
    const controls = [
      ...document.querySelectorAll<HTMLElement>(roles.map((r) => `[role=${r}]`).join()),
    ]
      // Links within a text are as high as its lines.
      .filter((element) => element.tagName !== 'SPAN' && !element.closest('[aria-hidden=true]'))
      .map((element) => {
        const own = element.getBoundingClientRect();
        const { top, right, bottom, left } = marginOf(element);
        const [width, height] = [own.width + left + right, own.height + top + bottom];
        const touched = new DOMRect(own.left - left, own.top - top, width, height);
        const name = element.ariaLabel || element.textContent || element.role;
        return { element, own, touched, name, layer: element.closest('[aria-modal=true]') };
      })
      .filter(
        ({ own }) => own.width > 0 && own.height > 0 && own.right > 0 && own.left < innerWidth,
      )
      // A sheet comes from below the window, which nobody touches.
      .filter(({ own, layer }) => !layer || own.top < innerHeight);

    return controls.flatMap((control) => {
      const { element, own, touched, name, layer } = control;
      const isSmall = Math.min(touched.width, touched.height) < least;
      const taken = controls.filter(
        (other) =>
          other.layer === layer &&
          !element.contains(other.element) &&
          !other.element.contains(element) &&
          overlap(own, other.own) <= 0 &&
          overlap(touched, other.own) > mostOverlap,
      );
      return [
        ...(isSmall ? [`"${name}" is too small for a finger.`] : []),
        ...taken.map((other) => `"${name}" takes touches of "${other.name}".`),
      ];
    });
  });
}
