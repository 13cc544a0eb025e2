import { type CSSProperties, useEffect, useEffectEvent, useRef } from 'react';
import { createPortal } from 'react-dom';
import { holdFocus, isInFront } from './focus.web';
import type { NativeWindowProps } from './nativeWindow';

/** The browser's stand-in for a window lies above the page. */
export function NativeWindow({ isActive, onBack, children }: NativeWindowProps) {
  const area = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (isActive && area.current) return holdFocus(area.current);
  }, [isActive]);

  const goBack = useEffectEvent((event: KeyboardEvent) => {
    if (event.key === 'Escape' && isInFront(area.current)) onBack?.();
  });
  useEffect(() => {
    const hear = (event: KeyboardEvent) => goBack(event);
    document.addEventListener('keyup', hear);
    return () => document.removeEventListener('keyup', hear);
  }, []);

  return createPortal(
    <div ref={area} role="dialog" aria-modal tabIndex={-1} style={style}>
      {children}
    </div>,
    document.body,
  );
}

/** Clipping, unlike hiding, also keeps a focused field beyond the edge from scrolling it. */
const style: CSSProperties = {
  position: 'fixed',
  inset: 0,
  zIndex: 9999,
  display: 'flex',
  overflow: 'clip',
  outline: 'none',
};
