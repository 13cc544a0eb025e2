/*
 * Pays a card from the account in its currency and leads to the result. A press first asks whether
 * an earlier repayment is in doubt, and may then do no more than load the balance; otherwise the
 * request is sent and its answer sorted into done, failed or unclear. Done and failed replace the
 * page with a result, or show a toast once the customer has left. Unclear keeps the page and loads
 * the balance. The isChecked state links one press to the next: it turns true only after a load
 * has succeeded.
 */
import { useState } from 'react';
import { navigationRef, routeHome } from '@/engine/navigation/navigationRef';
import { type CreditCardRecord, currencyOf } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { UserInfoService } from '@/engine/user/UserInfoService';
import {
  useLocalization,
  useRefreshOperations,
  useRequestToast,
  useSoleSubmit,
  useStaysOpen,
} from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { endAttempt, endWhenRead, isInDoubt, sendOnce } from '@/services/requests/doubts';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { refreshBalances } from '@/services/shared-data/refreshBalances';
import { type AccountRepayment, REPAYMENT_STATE, repayFromAccount } from './api';

/** One from the account of a currency. */
const REPAYMENT = 'repayment';

type RepaymentRequest = {
  card: CreditCardRecord;
  amount: number;
  navigation: RouteScreenProps<'VAPay'>['navigation'];
};

/**
 * Repays a card from the account, once. After a repayment without a clear answer each page loads the
 * balance before it sends anything, so that the customer can see whether the money has left.
 */
export function useAccountRepayment({ card, amount, navigation }: RepaymentRequest) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const { post } = useRequestToast();
  const toast = useToast();
  const isOpen = useStaysOpen();
  const { refreshVALimit } = useRefreshOperations();
  const currency = currencyOf(card);
  const hasDoubt = useAppSelector(() => isInDoubt(REPAYMENT, currency));
  const [isChecked, setChecked] = useState(false);

  const checkBalance = async () => {
    // Reset before the load: if that rejects, the flag stays false and the next press in doubt
    // loads again instead of paying.
    setChecked(false);
    await refreshVALimit();
    setChecked(true);
  };

  // Replaces the page instead of adding one, so that going back from the result can't lead to the
  // form that has just paid.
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

  /** After one without a clear answer there may be nothing left to repay. */
  const showFailure = (isRepeated: boolean) =>
    navigation.replace('ResultPage', {
      status: 'error',
      title: t('repayment_failed'),
      desc: t(isRepeated ? 'repayment_earlier_unclear' : 'repayment_vapay_failed_tip'),
      btnText: t('repayment_return_to_card'),
      // The result stands where the payment page was, so one step back leads to what was open
      // before that page.
      btnFun: () => navigationRef.goBack(),
    });

  // Names the user and the currency but not the card, so two cards in the same currency give the
  // same key.
  const account = `${UserInfoService.getInstance().getUserInfo()?.userId}'s ${currency} account`;
  const { isBusy, submit: pay } = useSoleSubmit(account, async () => {
    // Asked anew at the press, as hasDoubt is from the last render. In doubt the first press only
    // loads the balance, and the next one pays.
    if (isInDoubt(REPAYMENT, currency) && !isChecked) return checkBalance();
    const { attempt, answer } = await sendOnce({ matter: REPAYMENT, reference: currency }, () =>
      repayFromAccount(post, card, amount),
    );
    // Whoever has left sees other pages, which show what there was before.
    if (isOpen()) markCardsChanged();
    else refreshBalances();
    const isDone = answer?.processingState === REPAYMENT_STATE.done;
    // A missing answer lands here too, as does a state that is neither done nor failed. The
    // attempt isn't ended on this path.
    if (!isDone && answer?.processingState !== REPAYMENT_STATE.failed) {
      if (!isOpen()) toast.show({ title: t('repayment_account_unclear') });
      // A failed load is swallowed, but isChecked then stays false.
      await checkBalance().catch(() => {});
      // The page says it, where a lost connection would be told of.
      if (isOpen()) toast.closeAll();
      return;
    }

    // An open page goes on to the result, which tells the outcome. Otherwise the toast has to, and
    // an empty string from show counts as not told.
    const isTold =
      isOpen() ||
      toast.show({ title: t(isDone ? 'repayment_success' : 'repayment_failed') }) !== '';
    // A failure ends the attempt whether told or not; a success is marked only if the customer is
    // told of it.
    if (!isDone) endAttempt(attempt);
    else if (isTold) endWhenRead(attempt);
    if (!isOpen()) return;
    if (isDone) showSuccess(answer);
    else showFailure(attempt.earlier !== undefined);
  });

  const doubt = isChecked ? 'checked' : 'unchecked';
  // While a press is being handled no doubt is reported, so the page doesn't change its advice
  // midway.
  return { pay, isBusy, doubt: hasDoubt && !isBusy ? doubt : undefined } as const;
}
