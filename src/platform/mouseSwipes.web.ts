/** A mouse that moves less has clicked. */
const CLICK_PLAY = 6;

/**
 * Lets a mouse drag sideways what otherwise only a touch screen can move, such as the introduction,
 * which has no other way on.
 */
export function letMouseSwipe(): void {
  document.addEventListener('pointerdown', ({ pointerType, button, target, clientX }) => {
    const isDragged = pointerType === 'mouse' && button === 0;
    const scroller = isDragged && findScroller(target);
    if (scroller) drag(scroller, clientX);
  });
  document.addEventListener('dragstart', (event) => {
    if (findScroller(event.target)) event.preventDefault();
  });
}

function findScroller(target: EventTarget | null): Element | undefined {
  // In a field the mouse selects text.
  if (!(target instanceof Element) || target.matches('input, textarea')) return undefined;
  const isScroller =
    target.scrollWidth > target.clientWidth &&
    ['auto', 'scroll'].includes(getComputedStyle(target).overflowX);
  return isScroller ? target : findScroller(target.parentElement);
}

function drag(scroller: Element, startX: number): void {
  // It may still be on its way from the last time.
  setSnapping(scroller, true);
  const start = scroller.scrollLeft;
  const isPaged = getComputedStyle(scroller).scrollSnapType !== 'none';
  let distance = 0;

  const follow = ({ clientX }: PointerEvent) => {
    distance = startX - clientX;
    if (Math.abs(distance) < CLICK_PLAY) return;
    // Else it would spring back to its page at every move.
    setSnapping(scroller, false);
    scroller.scrollLeft = start + distance;
  };
  const letGo = () => {
    document.removeEventListener('pointermove', follow);
    if (Math.abs(distance) < CLICK_PLAY) return;
    swallowClick();
    if (isPaged) turnTo(scroller, start + Math.sign(distance) * scroller.clientWidth);
  };
  document.addEventListener('pointermove', follow);
  document.addEventListener('pointerup', letGo, { once: true });
}

function turnTo(scroller: Element, left: number): void {
  const end = scroller.scrollWidth - scroller.clientWidth;
  const target = Math.min(Math.max(left, 0), end);
  if (Math.abs(scroller.scrollLeft - target) < 1) {
    setSnapping(scroller, true);
    return;
  }
  scroller.addEventListener('scrollend', () => setSnapping(scroller, true), { once: true });
  // Scroll views have put a method of their own in the place of `scrollTo`.
  scroller.scroll({ left: target, behavior: 'smooth' });
}

function setSnapping(scroller: Element, isOn: boolean): void {
  if (scroller instanceof HTMLElement) scroller.style.scrollSnapType = isOn ? '' : 'none';
}

/** What the mouse was let go over hasn't been clicked. */
function swallowClick(): void {
  const swallow = (event: MouseEvent) => event.stopPropagation();
  document.addEventListener('click', swallow, true);
  setTimeout(() => document.removeEventListener('click', swallow, true));
}
