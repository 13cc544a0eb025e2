import { useNavigation } from '@react-navigation/native';
import { isAccountCard } from '@/engine/configuration/isAccountCard';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { OTPInputCard } from '@/forms/codeSheet/OTPInputCard';
import { useSubmit } from '@/hooks';
import { usePaySettingFun } from '@/money/usePaySettingFun';
import { ACTIVATE_TYPE } from '@/services/requests/activateCard';

type ActivationOnTheWayProps = {
  card: CreditCardRecord;
  /** When it turns true, a code is sent and asked for. */
  isStarting: boolean;
  setStarting: (isStarting: boolean) => void;
  /** Goes on with what takes an active card. */
  onActivated: () => void;
};

/** Activates a virtual card by a code, for who needs it for something else. */
export function ActivationOnTheWay({
  card,
  isStarting,
  setStarting,
  onActivated,
}: ActivationOnTheWayProps) {
  const navigation = useNavigation();
  const { activeCardFun } = usePaySettingFun();
  const { submit: activate } = useSubmit(async () => {
    await activeCardFun({ ...card, activateType: ACTIVATE_TYPE.virtual, cardNumber: card.cardNo });
    // An account card has a result page of its own, and the customer may have gone elsewhere.
    if (!isAccountCard(card) && navigation.isFocused()) onActivated();
  });

  return (
    <OTPInputCard
      cardNo={card.cardNo}
      startOTP={isStarting}
      setStartOTP={setStarting}
      onOk={() => void activate()}
    />
  );
}
