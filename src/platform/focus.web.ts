import type { View } from 'react-native';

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
