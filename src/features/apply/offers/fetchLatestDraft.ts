import { appStore } from '@/engine/store/appStore';
import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import type { ApplicationType } from '@/engine/store/slices/cardApplyProcessSlice';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { Post } from '@/services/requests/post';
import { queryApplication, queryLatestApplication } from '../api';
import { savesEnd } from '../flow/useSaveInTurn';

/**
 * What a form takes over of the application of its kind that was left last, if there is one. Its number
 * stays with the server until the first step is saved again.
 */
export async function fetchLatestDraft(
  post: Post,
  applicationType: ApplicationType,
): Promise<ApplicationRecord | undefined> {
  await savesEnd();
  const channelApplyNo = await forSameCustomer(queryLatestApplication(post, applicationType));
  if (!channelApplyNo) return undefined;
  const cardAndProductList = appStore.getState().cardApply.appliedRovuvFlat;
  const query = { channelApplyNo, myinfoApplyNo: '', applicationType, cardAndProductList };
  const saved = await forSameCustomer(queryApplication(post, query, true));
  return saved && draftOf(saved);
}

/** Files have to be given anew, and so has the limit, which is saved in another unit. */
const LEFT_OUT = [
  'identityFiles',
  'incomeProofFiles',
  'addressProofFiles',
  'studentIdFiles',
  'parentConsentFiles',
  'otherDetailsFiles',
  'passportFiles',
  'preCreditLimit',
];

/** Values that are no values stay as they are. */
function draftOf(saved: ApplicationRecord): ApplicationRecord {
  const entries = Object.entries(saved);
  return Object.fromEntries(entries.filter(([name, value]) => !value || !LEFT_OUT.includes(name)));
}
