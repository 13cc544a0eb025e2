import { routeNavigate } from '@/engine/navigation/navigationRef';
import type { Currency } from '@/engine/store/records/currency';
import { useLocalization } from '@/hooks';
import { AccountName } from './AccountName';
import { FundsRow } from './FundsRow';
import { WayToUse } from './WayToUse';

type UnopenedAccountProps = {
  currency: Currency;
  /** Closes what lies above the screen, before the terms open. */
  onLeave?: () => void;
};

/** An account that could pay if there were one: its terms open it, and lead back. */
export function UnopenedAccount({ currency, onLeave }: UnopenedAccountProps) {
  const { t } = useLocalization();
  const enable = () => {
    onLeave?.();
    routeNavigate('TessaryAgree', { currency, backType: 'back' });
  };
  return (
    <FundsRow
      name={<AccountName currency={currency} />}
      note={t('receive_tessary_agreementTxt')}
      value={currency}
      wayToUse={<WayToUse label={t('common_enable')} onPress={enable} />}
      onPress={enable}
    />
  );
}
