import type { View } from 'react-native';

export const outsideTabOrder = { tabIndex: -1 } as const;

/** What had the focus when something above took it, the last one at the end. */
let givenUp: HTMLElement[] = [];

/** Views are elements here. What is inside has been given the focus by its own will. */
export function takeFocus(view: View): void {
  const area = view as unknown as HTMLElement;
  const holder = document.activeElement;
  if (area.contains(holder)) return;
  if (holder instanceof HTMLElement && holder !== document.body) {
    givenUp = [...givenUp.filter(({ isConnected }) => isConnected), holder];
  }
  area.tabIndex = -1;
  area.style.outline = 'none';
  area.focus({ preventScroll: true });
}

/**
 * Puts an area out of reach of keys and screen readers, or back into it. What had the focus there
 * gets it back then, unless something else has taken it by now.
 */
export function setReachable(area: HTMLElement, isReachable: boolean): void {
  area.inert = !isReachable;
  if (!isReachable) return;

  const heir = givenUp.filter((element) => area.contains(element)).at(-1);
  givenUp = givenUp.filter((element) => !area.contains(element));
  const holder = document.activeElement;
  if (!holder || holder === document.body || holder.closest('[inert]')) heir?.focus();
}

/** The windows that have the keys to themselves, the one in front at the end. */
const windows: HTMLElement[] = [];

export const isInFront = (area: HTMLElement | null): boolean => windows.at(-1) === area;

/**
 * Keeps the focus in a window for as long as that is in front: beyond either end, the Tab key comes to
 * the other. Gives it back afterwards, unless something else has taken it by now.
 */
export function holdFocus(area: HTMLElement): () => void {
  const opener = document.activeElement;
  let last: Element | null = null;
  const keepInside = () => {
    if (!isInFront(area)) return;
    const left = last;
    if (!area.contains(document.activeElement)) {
      focusFirst(area, findStops(area));
      if (document.activeElement === left) focusFirst(area, findStops(area).reverse());
    }
    last = document.activeElement;
  };
  windows.push(area);
  keepInside();
  document.addEventListener('focusin', keepInside);

  return () => {
    document.removeEventListener('focusin', keepInside);
    windows.splice(windows.indexOf(area), 1);
    const holder = document.activeElement;
    const isFree = !holder || holder === document.body || area.contains(holder);
    if (isFree && opener instanceof HTMLElement) opener.focus({ preventScroll: true });
  };
}

const STOPS = ['a[href]', 'button', 'iframe', 'input', 'select', 'textarea', '[tabindex]'];
const findStops = (area: HTMLElement) => [
  ...area.querySelectorAll<HTMLElement>(STOPS.map((stop) => `${stop}:not([tabindex="-1"])`).join()),
];

/** Where none of them can take it, the window itself does. */
function focusFirst(area: HTMLElement, stops: HTMLElement[]): void {
  for (const stop of [...stops, area]) {
    stop.focus({ preventScroll: true });
    if (document.activeElement === stop) return;
  }
}
