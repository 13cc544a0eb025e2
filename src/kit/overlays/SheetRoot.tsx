/*
 * Opens the window of a sheet, measures the container in it, and shares its height, the open state
 * and `onClose` through a context. The backdrop and the panel read that context instead of taking
 * props.
 */
import { createContext, type ReactNode, useContext, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { FadeLayer } from './FadeLayer';
import { OverlayWindow } from './OverlayWindow';
import { Scrim } from './Scrim';

/** For how long a closed sheet keeps its window, so that it can slide out. */
export const SHEET_EXIT_HOLD_MS = 250;

/**
 * Shorter than the 250 for which the window stays, so the scrim has faded out before the window
 * goes.
 */
const BACKDROP_MS = 200;

type SheetFrame = {
  isOpen: boolean;
  onClose?: () => void;
  containerHeight: number;
};

const SheetContext = createContext<SheetFrame>({ isOpen: false, containerHeight: 0 });

export function useSheetFrame(): SheetFrame {
  return useContext(SheetContext);
}

type SheetRootProps = {
  isOpen?: boolean;
  onClose?: () => void;
  children?: ReactNode;
};

/** The window of a sheet, for a `SheetBackdrop` and a `SheetContent`. */
export function SheetRoot({ isOpen = false, onClose, children }: SheetRootProps) {
  const { height: windowHeight } = useWindowDimensions();
  const [measuredHeight, setMeasuredHeight] = useState<number>();
  // Before the first layout the window's height serves as an estimate, so the panel has a place to
  // aim for from the first render.
  const containerHeight = measuredHeight ?? windowHeight;

  return (
    <OverlayWindow isShown={isOpen} exitMs={SHEET_EXIT_HOLD_MS} onBack={onClose}>
      <View
        pointerEvents="box-none"
        style={styles.container}
        onLayout={({ nativeEvent }) => setMeasuredHeight(nativeEvent.layout.height)}
      >
        <SheetContext value={{ isOpen, onClose, containerHeight }}>{children}</SheetContext>
      </View>
    </OverlayWindow>
  );
}

/**
 * Belongs before the panel among the children: it fills the container, and siblings that come
 * later are drawn above it.
 */
export function SheetBackdrop() {
  const { isOpen, onClose } = useSheetFrame();
  return (
    <FadeLayer isShown={isOpen} enterMs={BACKDROP_MS} exitMs={BACKDROP_MS}>
      <Scrim onPress={onClose} />
    </FadeLayer>
  );
}

const styles = StyleSheet.create({ container: { flex: 1 } });
