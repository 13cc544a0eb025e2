import { useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import type { ApplicationRecord, AppliedProduct } from '@/engine/store/records/applicationRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useRequestToast } from '@/hooks';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import type { RequestBody } from '@/services/requests/post';
import { type SavedStep, saveStep } from '../api';
import { type ApplicationFlow, jumioFlow, manualFlow, stepSaveBody } from './applicationFlows';
import { useSaveInTurn } from './useSaveInTurn';

export type SaveApplication = {
  /**
   * Saves the fields of a step, for these cards or for all that were chosen. It keeps nothing of the
   * answer and rejects with the failure, of which the applicant has been told.
   */
  saveFun: (
    stepFields: RequestBody & { stepNo: number },
    cards?: readonly Partial<AppliedProduct>[],
  ) => Promise<SavedStep>;
  setCardDraftDataFun: (values: ApplicationRecord) => void;
  /** For what belongs to the save but isn't it: a code on its way, the submission. */
  setSubmitLoadingsFun: (isBusy: boolean) => void;
  submitLoadings: boolean;
  channelApplyNo: string;
};

/** How a step saves. Each step has its own, and with it its own busy mark. */
export const useSaveManualInfo = () => useSaveApplication(manualFlow);

export const useSaveJumioInfo = () => useSaveApplication(jumioFlow);

export function useSaveApplication(flow: ApplicationFlow): SaveApplication {
  const { post } = useRequestToast();
  const [submitLoadings, setSubmitLoadingsFun] = useState(false);
  const channelApplyNo = useAppSelector(({ cardApply }) => cardApply.channelApplyNo);
  const saveFun: SaveApplication['saveFun'] = async (stepFields, cards) => {
    const body = stepSaveBody(flow, appStore.getState().cardApply, stepFields, cards);
    setSubmitLoadingsFun(true);
    try {
      return await forSameCustomer(saveStep(post, flow.savePath, body));
    } finally {
      setSubmitLoadingsFun(false);
    }
  };

  return {
    saveFun: useSaveInTurn(saveFun),
    setCardDraftDataFun: (values) => void appStore.dispatch(flow.mergeIntoDraft(values)),
    setSubmitLoadingsFun,
    submitLoadings,
    channelApplyNo,
  };
}
