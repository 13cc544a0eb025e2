import type { ViewProps } from 'react-native';
import type { Touch } from './touchFilter';

/** What a browser makes of one touch, the mouse that it pretends to see among it. */
const consequences = [
  'touchstart',
  'touchmove',
  'touchend',
  'touchcancel',
  'mousedown',
  'mousemove',
  'mouseup',
  'click',
] as const;

/**
 * Here the windows lie beside the outermost view and press targets answer to clicks, so the page's
 * window listens instead. A mouse always means what it does.
 */
export function filterTouches(
  isUnmeant: (touch: Touch) => boolean,
  onEnd: (touch: Touch) => void,
): Pick<ViewProps, 'onStartShouldSetResponderCapture' | 'onTouchEnd'> {
  let isHeldBack = false;
  const decide = (event: PointerEvent) => {
    isHeldBack = event.pointerType === 'touch' && isUnmeant(touchOf(event));
  };
  const end = (event: PointerEvent) => {
    if (event.pointerType === 'touch' && !isHeldBack) onEnd(touchOf(event));
  };
  const holdBack = (event: Event) => {
    // A key or a screen reader clicks without a pointer.
    const isTouch = !(event instanceof PointerEvent) || event.pointerType === 'touch';
    if (!isHeldBack || !isTouch) return;
    event.stopPropagation();
    // Tabs are links, which the browser would follow by itself.
    if (event.type === 'click') event.preventDefault();
  };
  window.addEventListener('pointerdown', decide, true);
  window.addEventListener('pointerup', end, true);
  for (const type of consequences) window.addEventListener(type, holdBack, true);
  return {};
}

const touchOf = ({ clientX, clientY, timeStamp }: PointerEvent): Touch => ({
  x: clientX,
  y: clientY,
  at: timeStamp,
});
