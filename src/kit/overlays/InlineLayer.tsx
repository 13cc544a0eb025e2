/*
 * Mounts its content only while `visible` holds, so the listener for the system's back button
 * lives exactly as long as the layer does.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { onSystemBack } from '@/platform/systemBack';
import { FadeLayer } from './FadeLayer';
import { FrontArea } from './FrontArea';

type InlineLayerProps = {
  visible: boolean;
  onClose?: () => void;
  children?: ReactNode;
};

/** Lies over its area, without a window of its own; it fades in and is gone at once. */
export function InlineLayer({ visible, ...layer }: InlineLayerProps) {
  return visible && <VisibleLayer {...layer} />;
}

const ENTER_MS = 200;

function VisibleLayer({ onClose, children }: Omit<InlineLayerProps, 'visible'>) {
  // Calls the latest `onClose` although the effect runs only on mount: a new function from the
  // parent does not register the listener again.
  const close = useEffectEvent(() => onClose?.());
  useEffect(
    () =>
      onSystemBack(() => {
        close();
        return true;
      }),
    [],
  );

  return (
    <FadeLayer enterMs={ENTER_MS}>
      <FrontArea pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        {children}
      </FrontArea>
    </FadeLayer>
  );
}
