import { useColorScheme } from 'nativewind';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { UIProvider } from '@/design/UIProvider';
import { useScene } from '@/engine/navigation/secondTap';
import { NativeWindow } from '@/platform/nativeWindow';
import { TouchArea } from '@/platform/touchArea';
import { WholeWindow } from '../layout/LoweredTop';
import { WindowShown } from './ToastProvider';
import { usePresence } from './usePresence';

export type OverlayWindowProps = {
  isShown: boolean;
  /** How long the content takes to leave; the window closes after it. */
  exitMs: number;
  onBack?: () => void;
  statusBarTranslucent?: boolean;
  children: ReactNode;
};

/**
 * The native window of every overlay. It lies outside the tree of the application's views, so it
 * brings the roots along that theme and gestures need. On its way out it takes neither touches nor
 * the back button: whatever closed it must not happen twice.
 */
export function OverlayWindow({
  isShown,
  exitMs,
  onBack,
  statusBarTranslucent = true,
  children,
}: OverlayWindowProps) {
  const isPresent = usePresence(isShown, exitMs);
  const { colorScheme } = useColorScheme();
  useScene(isShown);
  if (!isPresent) return null;

  return (
    <NativeWindow
      isActive={isShown}
      onBack={isShown ? onBack : undefined}
      statusBarTranslucent={statusBarTranslucent}
    >
      <UIProvider mode={colorScheme}>
        <GestureHandlerRootView style={styles.fill}>
          <TouchArea isActive={isShown} style={styles.fill}>
            <WindowShown value={isShown}>
              <WholeWindow>{children}</WholeWindow>
            </WindowShown>
          </TouchArea>
        </GestureHandlerRootView>
      </UIProvider>
    </NativeWindow>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
