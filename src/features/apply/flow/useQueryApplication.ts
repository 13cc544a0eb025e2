import { useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useIsLoggedIn } from '@/engine/user/useIsLoggedIn';
import { useUserInfo } from '@/engine/user/useUserInfo';
import { useRequestToast } from '@/hooks';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import { queryApplication } from '../api';
import { lateFilesEnd } from '../documents/lateFiles';
import { fetchLatestDraft } from '../offers/fetchLatestDraft';
import { type ApplicationFlow, jumioFlow, manualFlow } from './applicationFlows';
import type { QueryInfo, StepNeeds } from './applicationSteps';
import { isLiteApplication, isMobileFixed } from './mainProduct';
import { savesEnd } from './useSaveInTurn';

const FULL_AGE = 21;
/** In the dictionary of professions. */
const STUDENT = '1191';

/** The documents that were added or taken away on this phone, by their kinds. */
const changedFiles = (draft: ApplicationRecord): ApplicationRecord =>
  Object.fromEntries(
    Object.entries(draft).filter(([name, files]) => name.endsWith('Files') && isFileList(files)),
  );

/** Steps without documents of their own leave no more than ids in the draft. */
const isFileList = (value: unknown) =>
  Array.isArray(value) && value.every((file) => typeof file === 'object');

type Completion = (info: ApplicationRecord) => ApplicationRecord;

/** `complete` adds what a step begins with when nobody has said otherwise. */
export const useQueryManualInfo = (complete: Completion) =>
  useQueryApplication(manualFlow, complete);

export const useQueryJumioInfo = () => useQueryApplication(jumioFlow, (info) => info);

/** Gives each step of a form what it begins with: the draft, and what the server knows better. */
function useQueryApplication(flow: ApplicationFlow, complete: Completion) {
  const { post } = useRequestToast();
  const isLoggedIn = useIsLoggedIn();
  const phoneNumberDecode = useUserInfo()?.phoneNumberDecode;
  const isHundred = useAppSelector(({ cardApply }) => isLiteApplication(cardApply.appliedRovuv));
  const [known, setKnown] = useState({ isChild: true, isStudent: true });
  const { applicationType } = flow;
  const keep = (values: ApplicationRecord) => appStore.dispatch(flow.mergeIntoDraft(values));

  const resumeLatest = async (): Promise<ApplicationRecord> => {
    const draft = await fetchLatestDraft(post, applicationType);
    if (draft) keep(draft);
    return draft ?? {};
  };

  const askServer = async (
    needs: StepNeeds | undefined,
    draft: ApplicationRecord,
  ): Promise<ApplicationRecord> => {
    const { channelApplyNo, appliedRovuvFlat: cardAndProductList } = appStore.getState().cardApply;
    if (needs === 'latestApplication') return channelApplyNo ? draft : resumeLatest();
    if (!needs || !channelApplyNo) return draft;
    await savesEnd();
    const query = { channelApplyNo, myinfoApplyNo: '', applicationType, cardAndProductList };
    const saved = await forSameCustomer(queryApplication(post, query, isLoggedIn));
    if (!saved) throw new Error('The answer lacks the application');
    const { age, allowApply100Flag } = saved;
    // Steps go by the status that is saved, not by one that the applicant has looked at and left.
    const residentialStatus = saved.residentialStatus ?? draft.residentialStatus;
    keep({ age, allowApply100Flag, residentialStatus });
    if (needs === 'wholeRecord') return saved;
    return { ...draft, ...saved, ...changedFiles(draft) };
  };

  /**
   * A form can begin without what was left the last time. Otherwise the answer is needed: a save without
   * it would take documents away, and nobody hands in what the server may not have.
   */
  const getData = async (needs?: StepNeeds): Promise<ApplicationRecord> => {
    if (needs === 'documents') await lateFilesEnd();
    const application = appStore.getState().cardApply;
    const draft = flow.draftOf(application) ?? {};
    const answer = await askServer(needs, draft).catch((failure) => {
      if (needs !== 'latestApplication') throw failure;
      console.error('[apply] a form begins without what was left the last time', failure);
      return {};
    });
    const info = complete(answer);
    setKnown(({ isChild, isStudent }) => ({
      isChild: info.age == null ? isChild : Number(info.age) < FULL_AGE,
      isStudent: info.profession ? info.profession === STUDENT : isStudent,
    }));
    const ownMobile = isLoggedIn ? phoneNumberDecode : undefined;
    // Where the number can't be changed, one from before would stay.
    const isOwn = needs === 'latestApplication' && isMobileFixed(application.appliedRovuv);
    const mobile = isOwn ? ownMobile || info.mobile : info.mobile || ownMobile;
    return { ...info, mobile };
  };

  return {
    getData,
    queryInfoOf: (info: ApplicationRecord): QueryInfo => ({
      info,
      isSingapo: info.residentialStatus === 'C' || info.residentialStatus === 'P',
      isHundred,
      phoneNumberDecode,
      ...known,
    }),
  };
}
