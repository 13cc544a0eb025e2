import { useState } from 'react';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { usePresent } from '@/engine/utilities/usePresent';
import { useLoad, useLocalization, useRefreshOperations } from '@/hooks';
import { checkPayableCards, fetchTransferFee, type TransferFee } from '../api';
import type { QRData } from '../qrData';
import {
  buildPayMethods,
  canSelect,
  isPersonalTransfer,
  lacksCardForMerchant,
  type PayMethod,
} from './payMethods';

const UNKNOWN_FEE: TransferFee = {};

/**
 * What a code can be paid with, and which of it the payer has chosen. Without an amount there is no
 * choice yet.
 */
export function usePayMethods(QRData: QRData, amount: number, isChoosing: boolean) {
  const { t } = useLocalization();
  const { joinVALimit } = useRefreshOperations();
  const cards = useAppSelector(({ creditCard }) => creditCard.creditCardList);
  const virtualAccountInfo = useAppSelector(({ user }) => user.virtualAccountInfo);
  const unAgreementTessary = useAppSelector(({ user }) => user.unAgreementTessary);
  const canHoldDollars = useAppSelector(
    ({ global }) => Boolean(global.multiCurrencyFlag) || global.homeCurrency === 'USD',
  );
  const [chosenNo, setChosenNo] = useState<string>();
  const [readChosenNo, noteChosenNo] = usePresent(chosenNo);
  const [foldFlag, setFoldFlag] = useState(true);

  // Asked once: what changes of the cards meanwhile doesn't change who takes them.
  const cardCheck = useLoad((post) => checkPayableCards(post, QRData, cards));
  // It is offered first, so nothing is chosen before it is known whether there is one.
  const isAccountKnown = virtualAccountInfo.SGD !== undefined;
  const account = useLoad(async () => (isAccountKnown ? undefined : joinVALimit()));
  const isLoading = cardCheck.isRunning || (!isAccountKnown && account.isRunning);
  const payableCardList = cards.filter(({ customerCardInfoId }) =>
    cardCheck.data?.includes(customerCardInfoId),
  );
  const built = buildPayMethods(amount, {
    QRData,
    virtualAccountInfo,
    unAgreementTessary,
    payableCardList,
    canHoldDollars,
    accountTitle: t('routeName_tessary'),
  });
  // The first offer stays: a balance that comes later puts nothing else under the payer's finger.
  const isReady = isChoosing && !isLoading;
  if (isReady && chosenNo === undefined && built.selected) setChosenNo(built.selected.accountNo);
  const chosen = built.list.find((method) => method.accountNo === chosenNo && canSelect(method));
  const methodSelect = isReady ? chosen : undefined;

  const payer = isPersonalTransfer(QRData) && !methodSelect?.isTessary ? methodSelect : undefined;
  const fee = useLoad(
    async (post) => (payer && amount ? fetchTransferFee(post, payer, amount) : undefined),
    { key: payer && `${payer.accountNo} ${amount}` },
  );

  return {
    methodList: built.list,
    tessaryInfo: built.tessaryInfo,
    methodSelect,
    fee: payer && (fee.hasFailed ? UNKNOWN_FEE : fee.data),
    loadingFee: payer !== undefined && fee.isLoading,
    loadingPayMethoud: isLoading,
    /** Nobody knows all that could pay: asking again may help. */
    hasFailed: cardCheck.hasFailed || (!isAccountKnown && account.hasFailed),
    checkAgain: () => {
      if (cardCheck.hasFailed) cardCheck.refresh();
      if (!isAccountKnown) account.refresh();
    },
    showViewAll: built.showViewAll && foldFlag,
    viewAll: () => setFoldFlag(false),
    forbidPayToMerchant: lacksCardForMerchant(QRData, cards),
    setMethodSelect: (method: PayMethod) => {
      if (!canSelect(method)) return;
      noteChosenNo(method.accountNo);
      setChosenNo(method.accountNo);
    },
    /** On a slow phone "Pay" may be tapped before the last choice is drawn, and what it costs. */
    isChoiceShown: () => readChosenNo() === chosenNo,
    /** For the next amount everything is chosen anew. */
    reset: () => {
      setChosenNo(undefined);
      setFoldFlag(true);
    },
  };
}
