/*
 * Holds which capture tab is shown and, by kind, a frozen copy of its records. A kind with a copy
 * stands still, and one without it is live. Pausing, resuming and clearing all write the same map,
 * so each kind can be paused by itself.
 */
import { useState } from 'react';
import { clearRecords, getRecordsByKind } from '@/engine/inspector/inspectorStore';
import { type FrozenTab, freeze } from './frozenTab';
import type { CaptureKind } from './trackHudStore';

export const TAB_LABELS: Readonly<Record<CaptureKind, string>> = { track: '埋点', http: '网络' };

type FrozenTabs = Partial<Record<CaptureKind, FrozenTab>>;

/** Which tab the overlay shows, and which of them stand still. */
export function useHudTabs() {
  const [tab, showTab] = useState<CaptureKind>('track');
  const [frozen, setFrozen] = useState<FrozenTabs>({});

  // Left out, `held` writes undefined, which is how a kind goes live again. The updater form keeps
  // the other kind's copy.
  const hold = (kind: CaptureKind, held?: FrozenTab) =>
    setFrozen((others) => ({ ...others, [kind]: held }));
  const resume = (kind: CaptureKind) => hold(kind);
  const togglePause = (kind: CaptureKind) =>
    hold(kind, frozen[kind] ? undefined : freeze(getRecordsByKind(kind)));
  // The copies go too, or a paused tab would still show records that were cleared from the store.
  const clear = () => {
    setFrozen({});
    clearRecords();
  };

  return { tab, showTab, frozen, resume, togglePause, clear };
}

export type HudTabs = ReturnType<typeof useHudTabs>;
