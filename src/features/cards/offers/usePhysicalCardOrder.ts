/*
 * Decides whether a card may get a physical counterpart and leads to the order for it. The first
 * hook answers from the card and the configuration alone, for showing the offer. The second gives
 * a submit function that asks the server for the mailing address, then for the fee, and ends
 * either on the order page or in a dialog that points to changing the contact details.
 */
import { useNavigation } from '@react-navigation/native';
import { ACTIVATE_FLAG } from '@/engine/configuration/cardActivation';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { type CreditCardRecord, isIssued } from '@/engine/store/records/cardRecords';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { useDialog } from '@/kit';
import { canBeMailedTo, fetchMailingAddress } from '@/services/requests/mailingAddress';
import { fetchPhysicalCardFee } from '../api';

/** The configuration names the products; one empty text stands for all of them. */
const hasPhysicalCard = ({ cardProductNo }: CreditCardRecord, products: readonly string[]) =>
  products.includes(cardProductNo) || (products.length === 1 && products[0] === '');

/** Whether a physical card can still be ordered. */
export function useIsPhysicalCardOffered(card: CreditCardRecord): boolean {
  // With `['A', 'B']` cards of those two products qualify, with `['']` every card does, and with
  // an empty list none.
  const products = useAppConfig(({ pirelCode }) => pirelCode);
  const isMissing = isIssued(card) && card.physicalActivateFlag === ACTIVATE_FLAG.NOT_ISSUED;
  return isMissing && hasPhysicalCard(card, products);
}

/** Opens the order of a physical card, for a card that has none yet and can be mailed. */
export function usePhysicalCardOrder() {
  const navigation = useNavigation();
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { showDialog } = useDialog();
  const products = useAppConfig(({ pirelCode }) => pirelCode);

  return useSubmit(async (card: CreditCardRecord) => {
    // The address comes first because the fee is only worth asking for when the card can be mailed
    // and its product has a physical one.
    const mailing = await fetchMailingAddress(post, card.cardNo);
    if (canBeMailedTo(mailing) && hasPhysicalCard(card, products)) {
      const reCardFee = (await fetchPhysicalCardFee(post, card.cardNo)) ?? '';
      // The customer may have left during the requests; navigating then would pull them away from
      // where they are.
      if (navigation.isFocused()) {
        const order = { reCardFee, applyPhysicalCardRes: true, cardInfo: card };
        navigation.navigate('PhysicalCardApply', order);
      }
      return;
    }
    // Reached when the address won't do or the product has no physical card. The dialog too stays
    // away from a screen that is no longer in front.
    if (!navigation.isFocused()) return;
    showDialog({
      title: t('cant_apply_physical_card_reason_title'),
      content: t('cant_apply_physical_card_reason_descript'),
      confirmText: t('cant_apply_physical_card_dialog_confrim'),
      onOk: () =>
        navigation.navigate('WebviewPage', { url: EXTERNAL_URLS.support.changeOfContact }),
      cancelText: t('cant_apply_physical_card_dialog_cancle'),
    });
  });
}
