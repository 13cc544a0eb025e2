import { useEffect, useState, useSyncExternalStore } from 'react';
import { flushAfterDebugPanelClosed, setDebugPanelOpen } from '@/engine/inspector/debugPanelOpen';
import { setAccountMemory } from '@/features/sign-in/offers/accountMemory';
import { DebugInfo } from '../accounts/DebugInfo';
import { rememberAccount } from '../accounts/debugAccounts';
import { installThreeDSDebugBoot } from '../mocks/installThreeDSDebugBoot';
import { hydrateKestraInviteMock } from '../mocks/kestraInviteMock';
import { TrackHud } from '../overlay/TrackHud';
import { getCaptureJumpToken, hydrateTrackHud, subscribeTrackHud } from '../overlay/trackHudStore';
import { DebugPanel } from './DebugPanel';
import { FloatingBubble } from './FloatingBubble';

/** By then the panel has left the screen. */
const CLOSED_AFTER_MS = 450;

/** The panel with all tools, the overlay with the traffic, and the bubble that leads to them. */
export function DebugLayers() {
  const [isOpen, setIsOpen] = useState(false);
  const captureJump = useSyncExternalStore(subscribeTrackHud, getCaptureJumpToken);
  const [followedJump, setFollowedJump] = useState(captureJump);
  if (captureJump !== followedJump) {
    setFollowedJump(captureJump);
    setIsOpen(true);
  }
  useOpenFlag(isOpen);
  useEffect(startTools, []);

  return (
    <>
      <DebugPanel
        visible={isOpen}
        onClose={() => setIsOpen(false)}
        openCaptureToken={captureJump}
      />
      <TrackHud />
      <FloatingBubble onPress={() => setIsOpen(true)} />
    </>
  );
}

/** What test builds have from the start, whether or not anybody opens the panel. */
function startTools(): void {
  void hydrateTrackHud();
  void hydrateKestraInviteMock();
  installThreeDSDebugBoot();
  setAccountMemory({ rememberAccount, DebugInfo });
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
