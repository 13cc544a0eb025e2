import { useState } from 'react';
import { type FlatProduct, getFlat } from '@/engine/configuration/applicationChannel';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import type { CardVerdict, SavedStep } from '../api';

const isRefused = ({ applyStatus }: CardVerdict) => applyStatus === 'N';

/**
 * What follows when the server refuses some of the chosen cards. The applicant may go on with the
 * others: they become the choice, and `onContinue` saves the step again for them.
 */
export function useRefusedCards(onContinue: (cards: FlatProduct[]) => void) {
  const [verdicts, setVerdicts] = useState<CardVerdict[]>([]);
  const [open, setOpen] = useState(false);

  const keepAllowed = () => {
    const allowed = verdicts.filter(({ applyStatus }) => applyStatus === 'Y');
    const ids = allowed.map(({ channelCreditCardId }) => String(channelCreditCardId));
    const { appliedRovuv, applyExtraParms } = appStore.getState().cardApply;
    const kept = appliedRovuv.filter((card) => ids.includes(String(card.channelCreditCardId)));
    appStore.dispatch(cardApplyProcessSlice.actions.setAppliedRovuv(kept));
    onContinue(getFlat(kept, applyExtraParms) ?? []);
  };

  return {
    /** Shows the refused cards of an answer, if it has some. Without any the step is done. */
    showRefused: ({ applyRovuvFlag, applyRovuv }: SavedStep): boolean => {
      if (!applyRovuvFlag || !applyRovuv.some(isRefused)) return false;
      setVerdicts(applyRovuv);
      setOpen(true);
      return true;
    },
    /** For `ForbiddenRovuv`. */
    sheetProps: { open, setOpen, applyRovuv: verdicts, onOk: keepAllowed },
  };
}
