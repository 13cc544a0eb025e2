import { useEffect, useState, useSyncExternalStore } from 'react';
import { ENV } from '@/engine/environment/env';
import { flushAfterDebugPanelClosed, setDebugPanelOpen } from '@/engine/inspector/debugPanelOpen';
import { INSPECTOR_ENABLED } from '@/engine/inspector/inspectorStore';
import { hydrateKestraInviteMock } from '@/features/home/offers/kestraInviteMock';
import { installThreeDSDebugBoot } from '../approvals/installThreeDSDebugBoot';
import { TrackHud } from '../overlay/TrackHud';
import { getCaptureJumpToken, hydrateTrackHud, subscribeTrackHud } from '../overlay/trackHudStore';
import { DebugPanel } from './DebugPanel';
import { FloatingBubble } from './FloatingBubble';

/** By then the panel has left the screen. */
const CLOSED_AFTER_MS = 450;

/** The developers' tools, above every screen of a test build. In production there are none. */
export function DebugCenter() {
  const isProduction = ENV.appMode === 'prod';
  const [isOpen, setIsOpen] = useState(false);
  const captureJump = useSyncExternalStore(subscribeTrackHud, getCaptureJumpToken);
  const [followedJump, setFollowedJump] = useState(captureJump);
  if (captureJump !== followedJump) {
    setFollowedJump(captureJump);
    setIsOpen(true);
  }
  useOpenFlag(isOpen && !isProduction);
  useEffect(startTools, []);

  if (isProduction) return null;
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

/** What has to stand before the panel is opened. In production none of it does anything. */
function startTools(): void {
  if (INSPECTOR_ENABLED) void hydrateTrackHud();
  void hydrateKestraInviteMock();
  installThreeDSDebugBoot();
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
