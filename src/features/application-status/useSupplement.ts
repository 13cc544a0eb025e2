import { useEffect, useRef, useState } from 'react';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { appStore } from '@/engine/store/appStore';
import { forgetIdentityCheck } from '@/engine/store/forgetIdentityCheck';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { useRequestToast } from '@/hooks';
import { useToast } from '@/kit';
import { type IdentityCheckResult, startIdentityCheck } from '@/platform/identityCheck';
import {
  fetchSupplementItems,
  fetchWorkflowToken,
  type SupplementItem,
  submitSupplement,
  type VerifiedCase,
} from './api';

const SUCCESS_CODE = '0000';
const VERIFIED = '1';

/** The identity check that an application waits for, from the vendor's capture to handing it in. */
export function useSupplement(channelApplyNo: string) {
  const { post } = useRequestToast();
  const toast = useToast();
  const [items, setItems] = useState<SupplementItem[]>([]);
  const [verified, setVerified] = useState<VerifiedCase>();
  const [isBusy, setBusy] = useState(false);
  const isOpen = useRef(false);
  const stopCheck = useRef(() => {});

  useEffect(() => {
    isOpen.current = true;
    // The request has told the user of a failure.
    fetchSupplementItems(post, channelApplyNo).then(setItems, () => {});
    return () => {
      isOpen.current = false;
      stopCheck.current();
      appStore.dispatch(cardApplyProcessSlice.actions.setJumioInfo(undefined));
    };
  }, [post, channelApplyNo]);

  const takeResult = ({ code, message, data }: IdentityCheckResult) => {
    if (code !== SUCCESS_CODE) {
      toast.show({ title: message });
      return;
    }
    if (data?.isSuccess !== VERIFIED) return;
    setVerified({
      jumioAccountId: data.accountId ?? '',
      jumioWorkflowExecutionId: data.workflowExecutionId ?? '',
    });
  };

  const verify = async (workflowKeyType: '1' | '2') => {
    const [item] = items;
    if (isBusy || !item) return;
    setBusy(true);
    appStore.dispatch(
      cardApplyProcessSlice.actions.setApplicationType(APPLICATION_TYPE.SUPPLEMENT),
    );
    const loading = toast.show({ isLoading: true });
    const end = () => {
      setBusy(false);
      toast.close(loading);
    };

    const settings = appConfigCache.get().fileJumioSet;
    const token = await fetchWorkflowToken(post, {
      userId: UserInfoService.getInstance().getUserInfo()?.userId,
      channelApplyNo,
      thirdOrderId: item.thirdOrderId,
      workflowKeyType,
      settings,
    }).catch(() => undefined);
    if (!token || !isOpen.current) return end();

    stopCheck.current = startIdentityCheck(token, settings.datacenter, {
      onResult: (result) => {
        end();
        takeResult(result);
      },
      onError: end,
    });
  };

  /** Resolves with whether the server has taken it. */
  const submit = async (): Promise<boolean> => {
    const [item] = items;
    if (isBusy || !item || !verified) return false;
    setBusy(true);
    const isTaken = await submitSupplement(post, channelApplyNo, item, verified).then(
      () => true,
      () => false,
    );
    setBusy(false);
    if (isTaken) forgetIdentityCheck();
    return isTaken;
  };

  return { items, isVerified: Boolean(verified), isBusy, verify, submit };
}
