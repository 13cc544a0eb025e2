import { useEffect, useState, useSyncExternalStore } from 'react';
import { shallowEqual } from 'react-redux';
import { getDebugPanelOpen, subscribeDebugPanel } from '@/engine/inspector/debugPanelOpen';
import {
  peekThreeDSPushPrompt,
  subscribeThreeDSPushPrompt,
} from '@/features/three-ds/offers/pushPrompt';
import { getThreeDSActive, subscribeThreeDSActive } from '@/features/three-ds/offers/sheetState';
import { useIsReading } from '@/kit/overlays/useToast';
import {
  type HomeGuideId,
  type HomeGuideInputs,
  type HomeGuideStep,
  homeGuideSteps,
} from './homeGuideSteps';

export type HomeGuides = {
  activeId: HomeGuideId | null;
  /** Ends a step, however it ended. One with a stored flag has that set before or along with it. */
  advance: (id: HomeGuideId) => void;
};

/**
 * Has the home page ask one thing at a time: chooses the first step that is ready once the page can
 * take it and nothing else is being read, and keeps it until it is advanced, even while the page is covered.
 */
export function useHomeGuides(given: HomeGuideInputs): HomeGuides {
  const [inputs, setInputs] = useState(given);
  const [activeId, setActiveId] = useState<HomeGuideId | null>(null);
  /** Those that have ended since the page was mounted. */
  const [ended, setEnded] = useState<readonly HomeGuideId[]>([]);
  const isPanelOpen = useSyncExternalStore(subscribeDebugPanel, getDebugPanelOpen);
  const isApproving = useSyncExternalStore(subscribeThreeDSActive, getThreeDSActive);
  const isPushWanted = useSyncExternalStore(subscribeThreeDSPushPrompt, peekThreeDSPushPrompt);

  const isReading = useIsReading();

  /** What a step shows has become another: it is decided anew, even if it is active. */
  const offerAgain = (id: HomeGuideId) => {
    setEnded((ids) => ids.filter((other) => other !== id));
    setActiveId((current) => (current === id ? null : current));
  };

  if (!shallowEqual(given, inputs)) {
    setInputs(given);
    if (given.kestraInviteMockKey !== inputs.kestraInviteMockKey) offerAgain('kestraAddOnInvite');
    if (given.threeDSEnrollMockKey !== inputs.threeDSEnrollMockKey) offerAgain('threeDSEnroll');
  }

  const canAsk =
    inputs.isFocused &&
    inputs.isVipFlagChecked &&
    !isPanelOpen &&
    !isApproving &&
    !isReading &&
    !activeId;

  useEffect(() => {
    if (!canAsk) return undefined;
    const walk = new AbortController();
    const steps = homeGuideSteps(inputs, isPushWanted).filter((step) =>
      step.sessionOnly ? !ended.includes(step.id) : !step.isPersistentlyDone(),
    );
    void findReadyStep(steps, walk.signal).then((id) => {
      if (id && !walk.signal.aborted) setActiveId(id);
    });
    return () => walk.abort();
  }, [canAsk, inputs, ended, isPushWanted]);

  const advance = (id: HomeGuideId) => {
    setEnded((ids) => [...ids, id]);
    setActiveId((current) => (current === id ? null : current));
  };

  return { activeId, advance };
}

/** The first step that shows now. Nothing more is asked once the signal is given. */
async function findReadyStep(
  steps: readonly HomeGuideStep[],
  signal: AbortSignal,
): Promise<HomeGuideId | undefined> {
  for (const step of steps) {
    if (signal.aborted) return undefined;
    if (!step.isPending?.() && (await isReady(step))) return step.id;
  }
  return undefined;
}

async function isReady({ id, shouldShow }: HomeGuideStep): Promise<boolean> {
  try {
    return await shouldShow();
  } catch (failure) {
    console.error(`[useHomeGuides] step "${id}" shouldShow threw:`, failure);
    return false;
  }
}
