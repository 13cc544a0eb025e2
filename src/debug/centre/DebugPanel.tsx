import { useEffect, useRef, useState } from 'react';
import { flushAfterDebugPanelClosed } from '@/engine/inspector/debugPanelOpen';
import { openNamedRoute } from '@/engine/navigation/navigationRef';
import { OverlayWindow } from '@/kit/overlays/OverlayWindow';
import { SlideLayer } from '@/kit/overlays/SlideLayer';
import { ToastProvider } from '@/kit/overlays/ToastProvider';
import { getCaptureJumpKind } from '../overlay/trackHudStore';
import type { DebugTool, DebugToolProps } from './DebugTool';
import { DEBUG_TOOLS } from './debugTools';
import { PanelPage } from './PanelPage';

const SLIDE_MS = 300;

type DebugPanelProps = {
  visible: boolean;
  onClose: () => void;
  /** Grows each time somebody asks for the captured traffic; the panel then opens on that. */
  openCaptureToken?: number;
};

type OpenTool = { tool: DebugTool } & Pick<DebugToolProps, 'initialFilter'>;

/** All tools in one window. It opens on their list, and remembers nothing of the last time. */
export function DebugPanel({ visible, onClose, openCaptureToken }: DebugPanelProps) {
  const [open, setOpen] = useState<OpenTool>();
  const [followed, setFollowed] = useState({ visible, openCaptureToken });
  /** How the open tool steps back from a view further in. */
  const stepBack = useRef<(() => void) | null>(null);

  if (visible !== followed.visible || openCaptureToken !== followed.openCaptureToken) {
    setFollowed({ visible, openCaptureToken });
    if (openCaptureToken !== followed.openCaptureToken) setOpen(askedCapture());
    // Not when it closes: a tool that is left stays in sight until the panel has gone.
    else if (visible) setOpen(undefined);
  }

  const tool = open?.tool;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each tool registers its own
  useEffect(
    () => () => {
      stepBack.current = null;
    },
    [tool],
  );

  const goBack = () => {
    if (!tool) onClose();
    else if (stepBack.current) stepBack.current();
    else setOpen(undefined);
  };

  return (
    <OverlayWindow isShown={visible} exitMs={SLIDE_MS} onBack={goBack}>
      <WindowGone onGone={flushAfterDebugPanelClosed} />
      <SlideLayer isShown={visible} enterMs={SLIDE_MS} exitMs={SLIDE_MS}>
        <ToastProvider>
          <PanelPage
            tool={tool}
            onOpen={(chosen) => setOpen({ tool: chosen })}
            onBack={goBack}
            toolProps={{
              initialFilter: open?.initialFilter,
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

function askedCapture(): OpenTool | undefined {
  const tool = DEBUG_TOOLS.find(({ key }) => key === 'capture');
  return tool && { tool, initialFilter: getCaptureJumpKind() };
}

/** Reports that the window around it was taken away. */
function WindowGone({ onGone }: { onGone: () => void }) {
  useEffect(() => onGone, [onGone]);
  return null;
}
