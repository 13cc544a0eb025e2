import type { ReactNode } from 'react';
import { useSyncExternalStore } from 'react';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { getThreeDSActive, subscribeThreeDSActive } from '@/features/three-ds/offers/sheetState';
import type { HomeLayoutStore } from '../homeLayout';
import { HomeKestraInviteDialog } from '../kestra-invite/HomeKestraInviteDialog';
import type { HomeGuideId, HomeGuideInputs } from './homeGuideSteps';
import type { HomeGuides } from './useHomeGuides';

/** What a guide or an invitation is given. */
type Guide = {
  open: boolean;
  /** Ends its step. */
  advance: () => void;
  /** Where the parts of the page lie. */
  home: HomeLayoutStore;
  kestraInvite: HomeGuideInputs['kestraInvite'];
};

/**
 * What each step shows. Biometric login and the enrolment for approvals aren't among them: they are
 * raised through the dialog service and by the page.
 */
const guides: Partial<Record<HomeGuideId, (guide: Guide) => ReactNode>> = {
  kestraAddOnInvite: ({ advance, kestraInvite }) =>
    kestraInvite && (
      <HomeKestraInviteDialog
        detail={kestraInvite}
        onClose={advance}
        onApplied={() => {
          advance();
          routeNavigate('KestraInviteResult');
        }}
      />
    ),
};

type HomeGuideLayerProps = HomeGuides & Pick<Guide, 'home' | 'kestraInvite'>;

/** Shows the step that is active. It makes room for the approval of a payment, and comes back. */
export function HomeGuideLayer({ activeId, advance, ...page }: HomeGuideLayerProps) {
  const isApproving = useSyncExternalStore(subscribeThreeDSActive, getThreeDSActive);
  if (!activeId || isApproving) return null;
  return guides[activeId]?.({ open: true, advance: () => advance(activeId), ...page });
}
