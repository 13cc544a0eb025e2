import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { FrontArea } from './FrontArea';
import type { OverlayWindowProps } from './OverlayWindow';
import { WindowShown } from './ToastProvider';
import { usePresence } from './usePresence';

const CoverGround = createContext<(isCovered: boolean) => void>(() => {});

type WindowGroundProps = {
  /** An `InlineWindow`, somewhere inside. */
  above: ReactNode;
  children: ReactNode;
};

/** Fills its window with content that an inline window may cover: nobody gets at it meanwhile. */
export function WindowGround({ above, children }: WindowGroundProps) {
  const [isCovered, setCovered] = useState(false);
  return (
    <>
      <TouchArea isActive={!isCovered} style={StyleSheet.absoluteFill}>
        {children}
      </TouchArea>
      <CoverGround value={setCovered}>{above}</CoverGround>
    </>
  );
}

type InlineWindowProps = Pick<OverlayWindowProps, 'isShown' | 'exitMs' | 'children'>;

/** Stands in for a native window inside the one that is already open, above its content. */
export function InlineWindow({ isShown, exitMs, children }: InlineWindowProps) {
  const isPresent = usePresence(isShown, exitMs);
  const coverGround = useContext(CoverGround);
  useEffect(() => {
    if (!isShown) return;
    coverGround(true);
    return () => coverGround(false);
  }, [isShown, coverGround]);
  if (!isPresent) return null;

  return (
    <TouchArea isActive={isShown} style={styles.layer}>
      <FrontArea isShown={isShown} pointerEvents="box-none" style={styles.fill}>
        <WindowShown value={isShown}>{children}</WindowShown>
      </FrontArea>
    </TouchArea>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 1000, elevation: 1000 },
  fill: { flex: 1 },
});
