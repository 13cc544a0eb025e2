import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useLocalization, useReadCards, useRequestToast, useSubmit } from '@/hooks';
import { useToast } from '@/kit';
import { type CashHubProduct, isCardUnderReview } from '../api';
import { judgeCards } from './cardGate';
import type { HubGap } from './HubDialog';

/** Lets customers with a usable card through to a product, and finds out what others are missing. */
export function useCardGate(enterProduct: (product: CashHubProduct) => void) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const toast = useToast();
  const navigation = useNavigation();
  const [gap, setGap] = useState<HubGap>();
  const [cardToActivate, setCardToActivate] = useState<CreditCardRecord>();

  const readCards = useReadCards();

  const { submit: passCardGate } = useSubmit(async (product: CashHubProduct) => {
    const cards = await readCards().catch(() => undefined);
    // The customer may have gone elsewhere meanwhile.
    if (!navigation.isFocused()) return;
    if (!cards) return toast.show({ title: t('common_failed_try_again') });
    const verdict = judgeCards(cards);
    switch (verdict.kind) {
      case 'passed':
        return enterProduct(product);
      case 'unusable':
        return toast.show({ title: t('cash_centre_no_usable_card') });
      case 'inactive':
        setCardToActivate(verdict.card);
        return setGap('inactive');
      case 'noCards': {
        // Whoever has applied finds out by the way to a card too.
        const isUnderReview = await isCardUnderReview(post).catch(() => false);
        return setGap(isUnderReview ? 'reviewing' : 'nocard');
      }
    }
  });

  return { passCardGate, gap, closeGap: () => setGap(undefined), cardToActivate };
}
