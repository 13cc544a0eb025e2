import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useReadCards, useRefreshOperations, useVisit } from '@/hooks';
import { usePaySettingFun } from '@/money/usePaySettingFun';
import { hasPaymentCode } from '../paymentCodeCards';
import type { PaymentCodeMaking } from './usePaymentCode';

/**
 * The card that pays by code: the first that can, until the payer chooses another. It has a new code
 * made at every visit. Whoever has no payment password sets one up first.
 */
export function usePayingCard({
  hasCode,
  makeCode,
  giveUp,
  stop,
}: PaymentCodeMaking<CreditCardRecord>) {
  const navigation = useNavigation();
  const readCards = useReadCards();
  const hasPassword = useHasPassword();
  const { showReminderSetPwdFun } = usePaySettingFun();
  const [cards, setCards] = useState<CreditCardRecord[]>([]);
  const [card, setCard] = useState<CreditCardRecord>();

  const select = (chosen: CreditCardRecord) => {
    setCard(chosen);
    void makeCode(chosen);
  };

  const enter = async () => {
    if (card) return makeCode(card);
    const isReady = await hasPassword();
    if (!navigation.isFocused()) return;
    if (!isReady) return showReminderSetPwdFun();
    const known = await readCards().catch(() => undefined);
    if (!navigation.isFocused()) return;
    if (!known) return giveUp();
    const payable = known.filter(hasPaymentCode);
    setCards(payable);
    if (payable[0]) select(payable[0]);
  };
  useVisit({
    enter: () => void enter(),
    // The code may have been scanned meanwhile. Only what was still on its way begins anew.
    resume: () => {
      if (!hasCode()) void enter();
    },
    leave: stop,
  });

  return { card, cards, select };
}

/** Whoever can't be asked about it is asked for the password by the network. */
function useHasPassword(): () => Promise<boolean> {
  const { getPaySettingFun } = useRefreshOperations();
  return async () => {
    const { payPwdFlag } = appStore.getState().global;
    if (payPwdFlag !== undefined) return Boolean(payPwdFlag);
    return getPaySettingFun().then(
      ({ passwordFlag }) => passwordFlag,
      () => true,
    );
  };
}
