import { appStore } from '@/engine/store/appStore';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import { fetchLatestDraft } from '@/features/apply/offers/fetchLatestDraft';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { Post } from '@/services/requests/post';
import { checkApplyCardType } from '../api';

const { setApplayCardDraftData, setCardApplyCode } = cardApplyProcessSlice.actions;

/** Takes the manual application that was left last into the form's draft, if there is one. */
export async function resumeSavedApplication(post: Post): Promise<void> {
  const draft = await fetchLatestDraft(post, APPLICATION_TYPE.MANUAL);
  if (draft) appStore.dispatch(setApplayCardDraftData(draft));
}

/** Notes the application that is under way already, if there is one. */
export async function noteBegunApplication(post: Post): Promise<void> {
  const number = await forSameCustomer(checkApplyCardType(post));
  if (number !== undefined) appStore.dispatch(setCardApplyCode(number));
}
