/*
 * Takes a card through unblocking or activation, from a confirming dialog over the code sheet to
 * the request. Confirming records the chosen operation and starts the sheet, whose props and
 * callbacks then depend on that record. An unblocking sends the code and its session in its own
 * request, while an activation begins at the sheet's `onOk` and passes no code on.
 */
import { useState } from 'react';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { usePaySettingFun } from '@/features/pay/offers/usePaySettingFun';
import { OTPInputCard } from '@/forms/codeSheet/OTPInputCard';
import { useLocalization, useRefreshOperations, useRequestToast, useSubmit } from '@/hooks';
import { useDialog, useToast } from '@/kit';
import { ACTIVATE_TYPE } from '@/services/requests/activateCard';
import { unblockCard } from '../../api';

type Operation = 'activation' | 'unblocking';

/** What is done to a card only with a code by text message. `codeSheet` has to be drawn. */
export function useCardOperation(card: CreditCardRecord) {
  const { t } = useLocalization();
  const toast = useToast();
  const { post } = useRequestToast();
  const { showDialog } = useDialog();
  const { refreshData } = useRefreshOperations();
  const { activeCardFun } = usePaySettingFun();
  // Set anew at each start, and cleared only once `activeCardFun` has resolved, so it outlasts an
  // activation that fails.
  const [operation, setOperation] = useState<Operation>();
  const [isStarting, setStarting] = useState(false);

  const { submit: cardUnBlockHandle } = useSubmit(async (code: string, sessionId: string) => {
    // If this rejects, neither the success toast nor the refresh is reached, so the list is loaded
    // again only after the card was unblocked.
    await unblockCard(post, card.cardNo, code, sessionId);
    toast.show({ title: t('card_unfreeze_success') });
    await refreshData('creditCardList');
  });

  const { submit: onActivateCardSubmit } = useSubmit(async () => {
    const { physical } = ACTIVATE_TYPE;
    // The type comes after the spread, so it wins over a field of that name in the record.
    await activeCardFun({ ...card, activateType: physical, cardNumber: card.cardNo });
    setOperation(undefined);
  });

  // Both states are set together, so the sheet starts with the `notAutoSubmit` that belongs to the
  // chosen operation.
  const begin = (next: Operation) => {
    setOperation(next);
    setStarting(true);
  };

  const codeSheet = (
    <OTPInputCard
      cardNo={card.cardNo}
      startOTP={isStarting}
      setStartOTP={setStarting}
      notAutoSubmit={operation === 'unblocking'}
      // The server checks this code with the operation itself, which the sheet doesn't wait for.
      submitHandle={async (code, sessionId) => void cardUnBlockHandle(code, sessionId)}
      onOk={() => {
        if (operation === 'activation') void onActivateCardSubmit();
      }}
    />
  );

  return {
    codeSheet,
    unblock: () =>
      showDialog({
        title: t('card_unfreeze_tip_title'),
        content: t('card_unfreeze_tip_content'),
        confirmText: t('card_unfreeze_tip_confirm'),
        onOk: () => begin('unblocking'),
      }),
    activate: () =>
      showDialog({
        title: t('card_active_physical_tip_title'),
        content: t('card_active_physical_tip'),
        confirmText: t('card_active_buttom_text'),
        onOk: () => begin('activation'),
      }),
  };
}
