import type { ReactNode } from 'react';
import { SheetContent, type SheetContentProps } from './SheetContent';
import { SheetBackdrop, SheetRoot } from './SheetRoot';
import type { SheetHeight } from './sheetLayout';
import { ToastProvider } from './ToastProvider';
import { useOverlayShown } from './useOverlayShown';

type ActionsheetProps = {
  isOpen?: boolean;
  onClose?: () => void;
  /** Leaves out the backdrop. */
  disableOverlay?: boolean;
  children?: ReactNode;
};

/** A plain sheet, without the parts and the delayed opening of `BottomSheet`. */
export function Actionsheet({
  isOpen = false,
  onClose,
  disableOverlay = false,
  children,
}: ActionsheetProps) {
  const isShown = useOverlayShown(isOpen);
  return (
    <SheetRoot isOpen={isShown} onClose={onClose}>
      {/* Not in the panel, where a toast would lie over the keys. */}
      <ToastProvider>
        {!disableOverlay && <SheetBackdrop />}
        {children}
      </ToastProvider>
    </SheetRoot>
  );
}

interface ActionsheetContentProps extends Omit<SheetContentProps, 'sheetHeight'> {
  height?: SheetHeight;
}

export function ActionsheetContent({ height, ...props }: ActionsheetContentProps) {
  return <SheetContent {...props} sheetHeight={height} />;
}
