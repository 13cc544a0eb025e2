import { useSyncExternalStore } from 'react';
import { navigationRef, routeHome } from '@/engine/navigation/navigationRef';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { createObservable } from '@/engine/utilities/createObservable';
import {
  useLocalization,
  useRefreshOperations,
  useRequestToast,
  useStaysOpen,
  useSubmit,
} from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { isOutcomeUnclear } from '@/services/requests/errorPolicy';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { type AccountRepayment, REPAYMENT_STATE, repayFromAccount } from './api';
import { currencyOf } from './repaymentRules';

/**
 * A repayment from the account of a currency of which nobody knows yet whether it was carried out:
 * the balance is still that of before ("unchecked"), or the customer can judge by it ("checked").
 */
type Doubt = 'unchecked' | 'checked';

/**
 * By the account, which is a currency of one customer. They outlive the screen: leaving it and coming
 * again settles nothing.
 */
const doubts = createObservable<Readonly<Record<string, Doubt | undefined>>>({});

type RepaymentRequest = {
  card: CreditCardRecord;
  amount: number;
  navigation: RouteScreenProps<'VAPay'>['navigation'];
};

/**
 * Repays a card from the account, once. After a repayment without a clear answer the balance is
 * loaded before anything more can be sent, so that the customer can see whether the money has left.
 */
export function useAccountRepayment({ card, amount, navigation }: RepaymentRequest) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const { post } = useRequestToast();
  const toast = useToast();
  const isOpen = useStaysOpen();
  const { refreshVALimit } = useRefreshOperations();
  const currency = currencyOf(card);
  const account = `${UserInfoService.getInstance().getUserInfo()?.userId} ${currency}`;
  const doubt = useSyncExternalStore(doubts.subscribe, () => doubts.get()[account]);
  const setDoubt = (next: Doubt | undefined) => doubts.set({ ...doubts.get(), [account]: next });

  const checkBalance = async () => {
    await refreshVALimit();
    setDoubt('checked');
  };

  const showSuccess = ({ txnRefId, repaymentDisplayCardNo, createTime }: AccountRepayment) =>
    navigation.replace('ResultPage', {
      status: 'success',
      title: t('repayment_success'),
      price: amount,
      currency,
      desc: [
        { label: 'Transaction ID', value: txnRefId, showCopy: true },
        { label: 'Beneficiary Account', value: repaymentDisplayCardNo },
        {
          label: 'Transaction time',
          value: createTime && writeDate(createTime, 'DD MMM YYYY HH:mm:ss', language),
        },
      ],
      btnText: t('common_confirm'),
      btnFun: routeHome,
    });

  const showFailure = () =>
    navigation.replace('ResultPage', {
      status: 'error',
      title: t('repayment_failed'),
      desc: t('repayment_vapay_failed_tip'),
      btnText: t('repayment_return_to_card'),
      btnFun: () => navigationRef.goBack(),
    });

  const { isBusy, submit: pay } = useSubmit(async () => {
    if (doubts.get()[account] === 'unchecked') return checkBalance();
    setDoubt('unchecked');
    const answer = await repayFromAccount(post, card, amount).catch((failure) => {
      if (isOutcomeUnclear(failure)) return undefined;
      setDoubt(undefined);
      throw failure;
    });
    markCardsChanged();
    const isDone = answer?.processingState === REPAYMENT_STATE.done;
    if (!isDone && answer?.processingState !== REPAYMENT_STATE.failed) return checkBalance();

    setDoubt(undefined);
    if (!isOpen()) toast.show({ title: t(isDone ? 'repayment_success' : 'repayment_failed') });
    else if (isDone) showSuccess(answer);
    else showFailure();
  });

  return { pay, isBusy, doubt: isBusy ? undefined : doubt };
}
