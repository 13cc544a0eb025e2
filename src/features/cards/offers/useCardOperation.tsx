/*
 * Runs two operations on a card, activation and unblocking, through one shared code sheet.
 * `activate` and `unblock` first ask in a dialog; its confirmation records the operation and
 * starts the sheet. From there the paths part: unblocking sends the code along with its own
 * request, while activation begins once the sheet reports success through `onOk`. The recorded
 * operation is what tells the sheet's callbacks and settings which of the two is under way.
 */
import { useState } from 'react';
import { CARD_BLOCK_FLAG, isUnblocked } from '@/engine/configuration/cardBlockFlag';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { OTPInputCard } from '@/forms/codeSheet/OTPInputCard';
import {
  useLoadingToast,
  useLocalization,
  useOutcome,
  useRefreshOperations,
  useRenewedCard,
  useRequestToast,
  useSubmit,
} from '@/hooks';
import { useDialog, useToast } from '@/kit';
import { usePaySettingFun } from '@/money/usePaySettingFun';
import { ACTIVATE_TYPE, type CardActivation } from '@/services/requests/activateCard';
import { noteCardBlock } from '@/services/shared-data/cardData';
import { unblockCard } from '../api';

type ActivateType = CardActivation['activateType'];

type Operation = { kind: 'activation'; activateType: ActivateType } | { kind: 'unblocking' };

const activationTexts = {
  [ACTIVATE_TYPE.physical]: ['card_active_physical_tip_title', 'card_active_physical_tip'],
  [ACTIVATE_TYPE.virtual]: ['card_active_va_title', 'card_active_va_tip'],
} as const;

/** What is done to a card only with a code by text message. `codeSheet` has to be drawn. */
export function useCardOperation(card: CreditCardRecord) {
  const { t } = useLocalization();
  const toast = useToast();
  // The sheet of the code has gone by then.
  const showLoading = useLoadingToast();
  const { post } = useRequestToast();
  const { showDialog } = useDialog();
  const { refreshData } = useRefreshOperations();
  const renewCard = useRenewedCard();
  const { tellFailure, settle } = useOutcome();
  const { activeCardFun } = usePaySettingFun();
  // Undefined until a dialog is confirmed; `onOk` of the sheet then starts nothing.
  const [operation, setOperation] = useState<Operation>();
  const [isStarting, setStarting] = useState(false);

  const { submit: cardUnBlockHandle } = useSubmit(async (code: string, sessionId: string) => {
    const { customerCardInfoId } = card;
    try {
      // `isMade` reads the card anew to find out whether the unblocking took effect. A card that
      // can't be read counts as not unblocked.
      const unblocking = {
        send: () => unblockCard(post, card.cardNo, code, sessionId),
        isMade: async () => {
          const known = await renewCard(customerCardInfoId);
          return known !== undefined && isUnblocked(known.cardBlockFlag);
        },
      };
      await showLoading(() => settle(unblocking));
    } catch (failure) {
      // The sheet hasn't waited.
      tellFailure(failure);
      // Thrown on so that the steps below, which take the card for unblocked, don't run.
      throw failure;
    }
    // The new flag is noted locally before the list is fetched, so the success doesn't depend on
    // that request, whose failure is swallowed.
    noteCardBlock(customerCardInfoId, CARD_BLOCK_FLAG.NORMAL);
    toast.show({ title: t('card_unfreeze_success') });
    await refreshData('creditCardList').catch(() => {});
  });

  // The operation is cleared only after the activation has gone through; when it throws, the
  // operation stays recorded.
  const { submit: onActivateCardSubmit } = useSubmit(async (activateType: ActivateType) => {
    const activation = { ...card, activateType, cardNumber: card.cardNo };
    await showLoading(() => activeCardFun(activation));
    setOperation(undefined);
  });

  // Both are set together, so the sheet starts with the settings of this operation and not of the
  // one before.
  const begin = (next: Operation) => {
    setOperation(next);
    setStarting(true);
  };

  const codeSheet = (
    <OTPInputCard
      cardNo={card.cardNo}
      startOTP={isStarting}
      setStartOTP={setStarting}
      notAutoSubmit={operation?.kind === 'unblocking'}
      // The server checks this code with the operation itself, which the sheet doesn't wait for.
      submitHandle={async (code, sessionId) => void cardUnBlockHandle(code, sessionId)}
      onOk={() => {
        if (operation?.kind === 'activation') void onActivateCardSubmit(operation.activateType);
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
        onOk: () => begin({ kind: 'unblocking' }),
      }),
    // The type chooses the texts of the dialog and goes along in the operation, to be used once
    // the code is accepted.
    activate: (activateType: ActivateType = ACTIVATE_TYPE.physical) => {
      const [title, content] = activationTexts[activateType];
      showDialog({
        title: t(title),
        content: t(content),
        confirmText: t('card_active_buttom_text'),
        hideCancelText: true,
        showCloseButton: true,
        onOk: () => begin({ kind: 'activation', activateType }),
      });
    },
  };
}
