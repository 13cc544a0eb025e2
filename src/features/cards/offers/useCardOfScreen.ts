import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useRefreshOperations } from '@/hooks';

/**
 * The card that was selected when the screen opened. A push may select another one meanwhile; once
 * the screen is in front again, so is its card, for it and for the screens that it opens.
 */
export function useCardOfScreen(): CreditCardRecord | undefined {
  return useChosenCard().card;
}

/** The same for a screen on which the customer can change to another card. */
export function useChosenCard() {
  const { setCreditCardDetail } = useRefreshOperations();
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const selected = useAppSelector(({ creditCard }) => creditCard.selCardDetail);
  const [card, setCard] = useState(selected);
  const isSelected = selected?.customerCardInfoId === card?.customerCardInfoId;
  // What has become known of the card since.
  if (selected && selected !== card && (isSelected || !card)) setCard(selected);

  useEffect(() => {
    if (isFocused && card && !isSelected) {
      dispatch(creditCardSlice.actions.setCreditCardDetail(card));
    }
  }, [isFocused, card, isSelected, dispatch]);
  return {
    card,
    chooseCard: (chosen: CreditCardRecord) => {
      setCard(chosen);
      // Its totals are added when they come; the request tells of a failure.
      setCreditCardDetail(chosen).catch(() => {});
    },
  };
}
