import { useEffect, useRef, useState } from 'react';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { appStore } from '@/engine/store/appStore';
import { forgetIdentityCheck } from '@/engine/store/forgetIdentityCheck';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import {
  isCompletedCheck,
  useIdentityCheck,
  useLoadingToast,
  useOutcome,
  useRequestToast,
  useStaysOpen,
  useSubmit,
} from '@/hooks';
import { useToast } from '@/kit';
import type { IdentityCheckResult } from '@/platform/identityCheck';
import { openIdentityCase } from '@/services/requests/identityCase';
import {
  fetchSupplementItems,
  type SupplementItem,
  submitSupplement,
  type VerifiedCase,
} from './api';

const { setApplicationType } = cardApplyProcessSlice.actions;

const VERIFIED = '1';
const SUPPLEMENT_CHECK = 3;

type SupplementOptions = {
  channelApplyNo: string;
  /** What the case with the vendor is about. */
  item: SupplementItem;
  /** The server has taken the result. */
  onSubmitted: () => void;
};

/** The identity check that an application waits for, from the vendor's capture to handing it in. */
export function useSupplement({ channelApplyNo, item, onSubmitted }: SupplementOptions) {
  const { post } = useRequestToast();
  const toast = useToast();
  const { settle } = useOutcome();
  const showLoading = useLoadingToast();
  const [verified, setVerified] = useState<VerifiedCase>();
  const isOpen = useStaysOpen();
  const check = useIdentityCheck();
  const endSupplement = useRef(() => {});

  useEffect(
    () => () => {
      // Nobody hears how the check ends for somebody who has left.
      endSupplement.current();
      forgetIdentityCheck();
    },
    [],
  );

  const takeResult = (result: IdentityCheckResult) => {
    const { message, data } = result;
    if (!isCompletedCheck(result)) {
      toast.show({ title: message });
      return;
    }
    if (data?.isSuccess !== VERIFIED) return;
    setVerified({
      jumioAccountId: data.accountId ?? '',
      jumioWorkflowExecutionId: data.workflowExecutionId ?? '',
    });
  };

  const runCheck = async (workflowKeyType: '1' | '2') => {
    const settings = appConfigCache.get().fileJumioSet;
    const { token } = await openIdentityCase(post, {
      workflowKeyType,
      applyType: SUPPLEMENT_CHECK,
      thirdOrderId: item.thirdOrderId,
      applyNo: channelApplyNo,
      settings,
    });
    return isOpen() ? check(token, settings.datacenter) : undefined;
  };

  const verification = useSubmit(async (workflowKeyType: '1' | '2') => {
    endSupplement.current = beginSupplement();
    const result = await showLoading(() => runCheck(workflowKeyType)).finally(
      endSupplement.current,
    );
    if (result) takeResult(result);
  });

  const submission = useSubmit(async () => {
    if (!verified) return;
    await settle({
      send: () => submitSupplement(post, channelApplyNo, item, verified),
      entries: verified,
      isMade: async () => {
        const items = await fetchSupplementItems(post, channelApplyNo);
        return items.every(({ thirdOrderId }) => thirdOrderId !== item.thirdOrderId);
      },
    });
    onSubmitted();
  });

  return { isVerified: Boolean(verified), verification, submission };
}

/**
 * Says that a check is for an application handed in before. The function given takes that back, so that
 * the next application goes on in the way that was chosen for it.
 */
function beginSupplement(): () => void {
  const { applicationType } = appStore.getState().cardApply;
  appStore.dispatch(setApplicationType(APPLICATION_TYPE.SUPPLEMENT));
  return () => {
    const isSupplement =
      appStore.getState().cardApply.applicationType === APPLICATION_TYPE.SUPPLEMENT;
    if (isSupplement) appStore.dispatch(setApplicationType(applicationType));
  };
}
