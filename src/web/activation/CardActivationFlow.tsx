/*
 * Renders the two steps of an activation, a guide dialog and then a sheet for the card's code, and
 * passes what the user does to an activation object made by beginActivation. That object decides
 * the order and the outcome; the component only mirrors its stage in state. A new request starts
 * an activation through the effect, and the effect's cleanup abandons the one before.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { OTPInputCard } from '@/forms/codeSheet/OTPInputCard';
import { useActivateCard, useRefreshData, useRequestToast } from '@/hooks';
import { useLocalization } from '@/i18n/useLocalization';
import { Dialog } from '@/kit/overlays/Dialog';
import { useToast } from '@/kit/overlays/useToast';
import { ACTIVATE_TYPE } from '@/services/requests/activateCard';
import type { ActivationRequest, ActivationResult } from '../bridge/activateCardHandler';
import { type Activation, type ActivationStage, beginActivation } from './beginActivation';

type CardActivationFlowProps = {
  request?: ActivationRequest;
  onDone: (result: ActivationResult) => void;
};

/** Guides the user through the activation of a virtual card. Each new request begins one. */
export function CardActivationFlow({ request, onDone }: CardActivationFlowProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { refreshData } = useRefreshData();
  const toast = useToast();
  const activateCard = useActivateCard();
  // Kept in a ref because the callbacks below need the current activation when they fire, while a
  // change of it needs no render.
  const activation = useRef<Activation>(undefined);
  const [stage, setStage] = useState<ActivationStage>('none');
  // Separate from the stage because the sheet sets it too, through setStartOTP. Entering 'code'
  // turns it on, and the other stages turn it off.
  const [isSending, setSending] = useState(false);

  const changeStage = (next: ActivationStage) => {
    setStage(next);
    setSending(next === 'code');
  };
  const celebrate = () => {
    toast.show(t('card_active_success2'));
    // The user has been told of a failure; the card is active all the same.
    refreshData('creditCardList').catch(() => {});
  };
  // As an effect event this sees the latest onDone, post and translations without being a
  // dependency of the effect. Were they dependencies, a render with a new onDone would abandon a
  // running activation and show the guide again.
  const begin = useEffectEvent((next: ActivationRequest) => {
    const { cardNo, cardName, customerCardInfoId } = next.card;
    const activateType = ACTIVATE_TYPE.virtual;
    // The guide stage is announced while beginActivation is still running, before the ref is
    // assigned, so changeStage must not read the ref.
    activation.current = beginActivation(next, {
      post,
      activate: () =>
        activateCard(customerCardInfoId, { cardNumber: cardNo, cardName, activateType }),
      onStage: changeStage,
      onActivated: celebrate,
      onDone,
    });
  });
  useEffect(() => {
    if (!request) return;
    begin(request);
    // Once abandoned, an activation reports nothing more, so a late answer from the server can't
    // finish the request that has replaced it or reach a screen that is gone.
    return () => activation.current?.abandon();
  }, [request]);

  return (
    <>
      <Dialog
        isOpen={stage === 'guide'}
        title={t('card_activate_guide_title')}
        body={t('card_activate_guide_desc')}
        primary={{
          label: t('card_activate_guide_cta'),
          onPress: () => activation.current?.acceptGuide(),
        }}
        closeOnOverlayClick
        onClose={() => activation.current?.declineGuide()}
      />
      <OTPInputCard
        cardNo={request?.card.cardNo ?? ''}
        startOTP={isSending}
        setStartOTP={setSending}
        notAutoSubmit
        submitHandle={async (code, sessionId) => activation.current?.submitCode(code, sessionId)}
        onOk={() => void activation.current?.activate()}
        onCancel={() => activation.current?.closeSheet()}
      />
    </>
  );
}
