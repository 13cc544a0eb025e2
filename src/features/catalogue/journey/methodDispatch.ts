import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { ApplicationType } from '@/engine/store/slices/cardApplyProcessSlice';
import { APPLICATION_TYPE } from '@/engine/store/slices/cardApplyProcessSlice';
import type { useLoadingToast } from '@/hooks';
import type { Post } from '@/services/requests/post';
import { fetchSignOnAddress } from '../api';
import { openWebview } from './openWebview';

export type FlowRoute = 'ApplyCardECM' | 'ApplyCardManual' | 'ApplyIDVerification';

/** What follows the choice of cards: a form, or the national sign-on and then its form. */
function flowOf(type: ApplicationType): FlowRoute | 'signOn' | undefined {
  switch (type) {
    case APPLICATION_TYPE.MYINFO:
      return 'signOn';
    case APPLICATION_TYPE.MANUAL:
      return 'ApplyCardManual';
    case APPLICATION_TYPE.JUMIO:
      return 'ApplyIDVerification';
    default:
      return undefined;
  }
}

/** What a screen gives the dispatch to act with. */
export type Surroundings = {
  post: Post;
  showLoading: ReturnType<typeof useLoadingToast>;
  /** Opens the flow above the screen or in its place, if the applicant is still there. */
  openFlow: (name: FlowRoute) => void;
};

/** Goes on to the application by the way that the applicant has chosen. */
export async function startFlow(type: ApplicationType, surroundings: Surroundings): Promise<void> {
  const flow = flowOf(type);
  if (flow === 'signOn') await startSignOn(surroundings);
  else if (flow) surroundings.openFlow(flow);
}

/** The same for chosen cards: whoever holds a card already has a short form, whatever the way. */
export async function dispatchMethod(surroundings: Surroundings): Promise<void> {
  const { isECM, applicationType } = appStore.getState().cardApply;
  if (isECM) surroundings.openFlow('ApplyCardECM');
  else await startFlow(applicationType, surroundings);
}

const frontKey = () => navigationRef.getCurrentRoute()?.key;

export async function startSignOn({
  post,
  showLoading,
}: Omit<Surroundings, 'openFlow'>): Promise<void> {
  const origin = frontKey();
  const address = await showLoading(() => fetchSignOnAddress(post));
  // Whoever has gone elsewhere meanwhile no longer wants it.
  if (frontKey() !== origin) return;
  // Whatever becomes of it, the screen is free again.
  void openWebview(address);
}
