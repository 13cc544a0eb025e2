import { useEffect, useState } from 'react';
import { ENV } from '@/engine/environment/env';
import { flushAfterDebugPanelClosed, setDebugPanelOpen } from '@/engine/inspector/debugPanelOpen';
import { hydrateKestraInviteMock } from '@/features/home/offers/kestraInviteMock';
import { DebugPanel } from './DebugPanel';
import { FloatingBubble } from './FloatingBubble';

/** By then the panel has left the screen. */
const CLOSED_AFTER_MS = 450;

/** The developers' tools, above every screen of a test build. In production there are none. */
export function DebugCenter() {
  const [isOpen, setIsOpen] = useState(false);
  useOpenFlag(isOpen);
  useEffect(() => void hydrateKestraInviteMock(), []);

  if (ENV.appMode === 'prod') return null;
  return (
    <>
      <DebugPanel visible={isOpen} onClose={() => setIsOpen(false)} />
      <FloatingBubble onPress={() => setIsOpen(true)} />
    </>
  );
}

/**
 * Tells the application whether the panel covers it. The flag falls after the close took effect, so
 * that what a tool asks for right after it still waits for the panel to leave.
 */
function useOpenFlag(isOpen: boolean): void {
  useEffect(() => {
    setDebugPanelOpen(isOpen);
    const timer = isOpen ? undefined : setTimeout(flushAfterDebugPanelClosed, CLOSED_AFTER_MS);
    return () => {
      clearTimeout(timer);
      setDebugPanelOpen(false);
    };
  }, [isOpen]);
}
