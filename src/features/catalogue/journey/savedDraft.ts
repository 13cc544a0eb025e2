import { appStore } from '@/engine/store/appStore';
import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { Post } from '@/services/requests/post';
import { checkApplyCardType, fetchSavedApplication, fetchSavedApplicationNumber } from '../api';
import { draftOf } from '../offers/draftOf';

const { setApplayCardDraftData, setCardApplyCode } = cardApplyProcessSlice.actions;

/** Takes the manual application that was left last into the form's draft, if there is one. */
export async function resumeSavedApplication(post: Post): Promise<void> {
  const saved = await forSameCustomer(fetchLastApplication(post));
  if (saved) appStore.dispatch(setApplayCardDraftData(draftOf(saved)));
}

async function fetchLastApplication(post: Post): Promise<ApplicationRecord | undefined> {
  const products = appStore.getState().cardApply.appliedRovuvFlat;
  const number = await fetchSavedApplicationNumber(post);
  return number ? fetchSavedApplication(post, number, products) : undefined;
}

/** Notes the application that is under way already, if there is one. */
export async function noteBegunApplication(post: Post): Promise<void> {
  const number = await forSameCustomer(checkApplyCardType(post));
  if (number !== undefined) appStore.dispatch(setCardApplyCode(number));
}
