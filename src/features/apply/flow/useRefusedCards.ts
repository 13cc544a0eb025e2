import { useState } from 'react';
import { type FlatProduct, getFlat } from '@/engine/configuration/applicationChannel';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import {
  acceptedProducts,
  type CardVerdict,
} from '@/features/application-documents/offers/cardVerdicts';

/**
 * What follows when the server refuses some of the chosen cards. The applicant may go on with the
 * others: they become the choice, and `onContinue` saves the step again for them.
 */
export function useRefusedCards(onContinue: (cards: FlatProduct[]) => void) {
  const [verdicts, setVerdicts] = useState<CardVerdict[]>([]);
  const [open, setOpen] = useState(false);

  const keepAccepted = () => {
    const { appliedRovuv, applyExtraParms } = appStore.getState().cardApply;
    const accepted = acceptedProducts(appliedRovuv, verdicts);
    appStore.dispatch(cardApplyProcessSlice.actions.setAppliedRovuv(accepted));
    onContinue(getFlat(accepted, applyExtraParms) ?? []);
  };

  return {
    showVerdicts: (found: CardVerdict[]) => {
      setVerdicts(found);
      setOpen(true);
    },
    /** For `ForbiddenRovuv`. */
    sheetProps: { open, setOpen, applyRovuv: verdicts, onOk: keepAccepted },
  };
}
