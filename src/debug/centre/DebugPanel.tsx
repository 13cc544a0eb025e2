import { useEffect, useRef, useState } from 'react';
import { flushAfterDebugPanelClosed } from '@/engine/inspector/debugPanelOpen';
import { openNamedRoute } from '@/engine/navigation/navigationRef';
import { OverlayWindow } from '@/kit/overlays/OverlayWindow';
import { SlideLayer } from '@/kit/overlays/SlideLayer';
import { ToastProvider } from '@/kit/overlays/ToastProvider';
import type { DebugTool } from './DebugTool';
import { PanelPage } from './PanelPage';

const SLIDE_MS = 300;

type DebugPanelProps = {
  visible: boolean;
  onClose: () => void;
};

/** All tools in one window. It opens on their list, and remembers nothing of the last time. */
export function DebugPanel({ visible, onClose }: DebugPanelProps) {
  const [tool, setTool] = useState<DebugTool>();
  const [wasVisible, setWasVisible] = useState(visible);
  /** How the open tool steps back from a view further in. */
  const stepBack = useRef<(() => void) | null>(null);

  if (visible !== wasVisible) {
    setWasVisible(visible);
    // Not when it closes: a tool that is left stays in sight until the panel has gone.
    if (visible) setTool(undefined);
  }

  useEffect(() => {
    if (!tool) return undefined;
    return () => {
      stepBack.current = null;
    };
  }, [tool]);

  const goBack = () => {
    if (!tool) onClose();
    else if (stepBack.current) stepBack.current();
    else setTool(undefined);
  };

  return (
    <OverlayWindow isShown={visible} exitMs={SLIDE_MS} onBack={goBack}>
      <WindowGone onGone={flushAfterDebugPanelClosed} />
      <SlideLayer isShown={visible} enterMs={SLIDE_MS} exitMs={SLIDE_MS}>
        <ToastProvider>
          <PanelPage
            tool={tool}
            onOpen={setTool}
            onBack={goBack}
            toolProps={{
              onClose,
              onJump: onClose,
              onNavigate: (routeName, params) => {
                onClose();
                openNamedRoute(routeName, params, 'navigate');
              },
              onBackHandlerChange: (handler) => {
                stepBack.current = handler;
              },
            }}
          />
        </ToastProvider>
      </SlideLayer>
    </OverlayWindow>
  );
}

/** Reports that the window around it was taken away. */
function WindowGone({ onGone }: { onGone: () => void }) {
  useEffect(() => onGone, [onGone]);
  return null;
}
