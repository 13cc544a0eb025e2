/*
 * Shows the closing page of a PIN change, whose button goes back to the route beneath, since
 * showPinResult has taken the flow's own screens off the stack.
 */
import { ResultUnderHeader } from '@/forms/results/ResultUnderHeader';
import { useLocalization } from '@/hooks';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';

/** Tells that the card has its new PIN. */
export function CardPinRelust({ navigation }: RouteScreenProps<'CardPinRelust'>) {
  const { t } = useLocalization();
  return (
    <ResultUnderHeader
      badgeSize={80}
      title={t('card_pinSuccessfully')}
      titleSub={t('card_useNewPin')}
      btnText={t('common_confirm')}
      btnFun={() => navigation.goBack()}
    />
  );
}
