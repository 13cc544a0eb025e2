import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import { createRounds } from '@/engine/utilities/createRounds';
import {
  useLoadingToast,
  useLocalization,
  useOtpSession,
  useOutcome,
  useRequestToast,
} from '@/hooks';
import { useDialog } from '@/kit';
import type { CheckCredentials } from '@/services/requests/phoneCheck';
import {
  fetchCardDetails,
  type RevealedCardInfo,
  sendDetailsCode,
  verifyDetailsCode,
} from '../api';

/** The dialog has gone by then: the sheet may not come while it is still there. */
const DIALOG_EXIT_MS = 350;

export type RevealedCard = RevealedCardInfo & { cardProductNo: string | undefined };

type CardRevealOptions = {
  isWanted: boolean;
  /** The number of the selected card when absent. */
  cardNo?: string;
  /** The reveal has ended, whatever it came to. */
  onEnd?: () => void;
};

/**
 * The steps from a tap on a card's masked number to the full one: a dialog, a code by text message,
 * the details. What still arrives for one that was cancelled does nothing.
 */
export function useCardReveal({ isWanted, cardNo, onEnd }: CardRevealOptions) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { showDialog } = useDialog();
  const showLoading = useLoadingToast();
  const { tellFailure } = useOutcome();
  const otp = useOtpSession(() => sendDetailsCode(post));
  const [attempts] = useState(createRounds);
  const sheetTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [card, setCard] = useState<RevealedCard>();

  const forget = () => {
    attempts.begin();
    clearTimeout(sheetTimer.current);
  };

  const cancel = () => {
    forget();
    otp.reset();
    setCard(undefined);
    onEnd?.();
  };

  const confirm = () => {
    const isPresent = attempts.follow();
    let isSent = false;
    const sendCode = async () => {
      // The dialog may outlast the card's page.
      if (!isPresent()) return;
      isSent = await otp.request().then(
        () => true,
        () => false,
      );
      if (isSent && isPresent()) {
        sheetTimer.current = setTimeout(otp.open, DIALOG_EXIT_MS);
      }
    };
    showDialog({
      title: t('card_view_info_security_title'),
      content: t('card_view_info_otp_confirm'),
      confirmText: t('common_continue'),
      cancelText: t('common_channel'),
      onOk: sendCode,
      onGone: () => {
        if (!isSent && isPresent()) cancel();
      },
    });
  };
  const begin = useEffectEvent(confirm);
  useEffect(() => {
    if (isWanted) begin();
  }, [isWanted]);
  const leave = useEffectEvent(forget);
  useEffect(() => () => leave(), []);

  const showDetails = async (credentials: CheckCredentials) => {
    otp.close();
    const isPresent = attempts.follow();
    const { selCardDetail } = appStore.getState().creditCard;
    const asked = {
      cardNumber: cardNo ?? selCardDetail?.cardNo,
      customerCardInfoId: selCardDetail?.customerCardInfoId,
    };
    try {
      const details = await showLoading(() => fetchCardDetails(post, asked, credentials));
      if (isPresent()) {
        setCard({ ...details, cardProductNo: selCardDetail?.cardProductNo });
      }
    } catch (failure) {
      if (!isPresent()) return;
      // The code is used up, and requests say nothing of most time-outs.
      tellFailure(failure);
      cancel();
    }
  };

  return {
    card,
    cancel,
    codeSheet: {
      ...otp.panelProps,
      onSubmit: (code: string) => verifyDetailsCode(post, otp.session?.sessionId, code),
      /** Without a proof there is nothing to show: the sheet was closed, or the server gave none. */
      onClose: (credentials?: CheckCredentials) => {
        if (credentials) void showDetails(credentials);
        else if (card) otp.close();
        else cancel();
      },
    },
  };
}
