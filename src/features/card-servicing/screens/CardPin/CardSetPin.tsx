/*
 * Takes the PIN a second time, compares it with the one in the route parameters and sends it
 * encrypted if they match. The comparison happens on the device, so a mismatch costs no request.
 * Sending goes in a fixed order of key, encryption, request and result: a failure in one step ends
 * the run, so success is reported only after the server has taken the PIN.
 */
import { getRsaEncrypt } from '@/engine/utilities/getRsaEncrypt';
import { OfSelectedCard } from '@/features/cards/offers/OfSelectedCard';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { useDialog, useToast } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { resetCardPin } from '../../api';
import { PinPage } from './PinPage';
import { showPinResult } from './showPinResult';
import { usePinKey } from './usePinKey';

/** Sets the new PIN when it is entered a second time. */
export function CardSetPin(props: RouteScreenProps<'CardSetPin'>) {
  return (
    <OfSelectedCard>
      {({ customerCardInfoId }) => <Confirmation {...props} cardId={customerCardInfoId} />}
    </OfSelectedCard>
  );
}

type ConfirmationProps = RouteScreenProps<'CardSetPin'> & { cardId: number };

function Confirmation({ navigation, route, cardId }: ConfirmationProps) {
  const { newPin, length } = route.params;
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { showDialog } = useDialog();
  const toast = useToast();
  const getKey = usePinKey();

  const { isBusy, submit } = useSubmit(async (pin: string) => {
    // Awaited at each press, so a key that failed to load before can be asked for again. Without
    // one the PIN isn't sent.
    const key = await getKey();
    await resetCardPin(post, cardId, getRsaEncrypt(pin, key));
    // Who has gone back meanwhile is told all the same.
    if (!showPinResult(route.key)) toast.show({ title: t('card_pinSuccessfully') });
  });

  const confirm = (pin: string) => {
    if (pin === newPin) {
      void submit(pin);
      return;
    }
    showDialog({
      content: t('card_twoInconsistent'),
      confirmText: t('card_pin_back'),
      buttonLayout: 'column',
      showCloseButton: true,
      // Back to the first entry, because the slip may be in either of the two.
      onOk: () => navigation.goBack(),
    });
  };

  return (
    <PinPage
      heading="card_confirmPin"
      length={length}
      buttonText="common_confirm"
      isBusy={isBusy}
      onEnter={confirm}
    />
  );
}
