/*
 * Turns one payment method into a funds row, deciding its name, note, side action and what a tap
 * does. The Tessary account and a card share the row and differ in name and labels. A method that
 * isn't active yet sends both the row's tap and its side button to onActivatePress, so it never
 * reaches onPress.
 */
import { isUserFrozen } from '@/engine/configuration/cardBlockFlag';
import { AccountName } from '@/features/account/offers/AccountName';
import { FundsRow } from '@/features/account/offers/FundsRow';
import { WayToUse } from '@/features/account/offers/WayToUse';
import { CardName } from '@/features/cards/offers/CardName';
import { useLocalization } from '@/hooks';
import { hasSymbol } from '../hasSymbol';
import { canSelect, type PayMethod } from './payMethods';

type PayMethodItemProps = {
  item: PayMethod;
  /** The list or a fee is on its way: nothing can be chosen. */
  isLoading: boolean;
  isUpi: boolean;
  onPress: () => void;
  onActivatePress: () => void;
};

/** One card or account to pay with, or the way to make it usable. */
export function PayMethodItem(props: PayMethodItemProps) {
  const { item, isLoading, isUpi, onPress, onActivatePress } = props;
  const { isTessary, forbidden, unActive, currency } = item;
  const { t } = useLocalization();

  // Disabled and faint are separate on purpose: a frozen card fails canSelect and is disabled, yet
  // it isn't faint unless it is also forbidden or something is loading. The agreement note appears
  // only for a Tessary account that is not active.
  return (
    <FundsRow
      name={
        isTessary ? (
          <AccountName currency={currency} />
        ) : (
          <CardName title={item.title} isLinked={item.vaBinding === 1} />
        )
      }
      amount={{
        label: t('repayment_available_amount') + t('common_label_sep'),
        value: item.price,
        currency,
        isUpi,
        showcurrencySymbol: hasSymbol(currency),
      }}
      note={isTessary && unActive ? t('receive_tessary_agreementTxt') : undefined}
      isFrozen={isUserFrozen(item.cardBlockFlag)}
      value={item.accountNo}
      wayToUse={
        unActive && (
          <WayToUse
            label={t(isTessary ? 'common_enable' : 'card_to_activate')}
            onPress={onActivatePress}
          />
        )
      }
      isDisabled={isLoading || !canSelect(item)}
      isFaint={forbidden || isLoading}
      onPress={unActive ? onActivatePress : onPress}
    />
  );
}
