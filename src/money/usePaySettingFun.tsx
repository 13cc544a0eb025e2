/*
 * Leads the customer through what a payment needs first. `showReminderSetPwdFun` asks for a
 * payment password and opens its screen. `activeCardFun` activates a card, refreshes the stored
 * card data and ends with a toast, or for an account card with a result page that leads on to the
 * account.
 */
import { useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { ACTIVATE_FLAG } from '@/engine/configuration/cardActivation';
import { isAccountCard } from '@/engine/configuration/isAccountCard';
import {
  replaceScreen,
  routeHome,
  routeNavigate,
  routeReplace,
} from '@/engine/navigation/navigationRef';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useActivateCard, useLocalization, useRefreshOperations } from '@/hooks';
import { Text, useDialog, useToast, VStack } from '@/kit';
import { findCurrency } from '@/kit/display/currencyObj';
import { buildSettings } from '@/platform/buildSettings';
import { ACTIVATE_TYPE, type CardActivation } from '@/services/requests/activateCard';
import { openAccount } from './openAccount';

/** What must be set up before a payment: the payment password, and an active card. */
export function usePaySettingFun() {
  const { t } = useLocalization();
  const { refreshData, setCreditCardDetail } = useRefreshOperations();
  const { showDialog } = useDialog();
  const toast = useToast();
  const activate = useActivateCard();
  // Names the screen that uses this hook, which is the one that the result page replaces.
  const { key: screenKey } = useRoute();

  // On cancelling, only an account card lets the customer stay; with another card, or none, they
  // are taken home.
  function showReminderSetPwdFun(card?: Pick<CreditCardRecord, 'productType'>): void {
    showDialog({
      title: t('pwd_dialog_title'),
      content: t('pwd_dialog_tip'),
      onOk: () => routeNavigate('PaySetting'),
      onCancel: () => {
        if (!card || !isAccountCard(card)) routeHome();
      },
    });
  }

  /** Rejects when the card wasn't activated; the customer has been told why. */
  async function activeCardFun(card: CreditCardRecord & CardActivation): Promise<void> {
    // Only a physical activation changes `physicalActivateFlag` in the stored detail; otherwise
    // the card is stored as it came.
    const isPhysical = card.activateType === ACTIVATE_TYPE.physical;
    // A rejection here leaves the function at once, so nothing below runs for a card that isn't
    // active.
    await activate(card.customerCardInfoId, card);
    // The card is active whatever becomes of these, and the customer is told of their failures.
    await refreshData('creditCardList').catch(() => {});
    // Not awaited, so the next screen or toast doesn't wait for it; the empty `catch` keeps a
    // failure from becoming an unhandled rejection.
    setCreditCardDetail(
      isPhysical ? { ...card, physicalActivateFlag: ACTIVATE_FLAG.ACTIVE } : card,
    ).catch(() => {});

    if (isAccountCard(card)) leadToTopUp(card);
    else toast.show(t('card_active_success2'));
  }

  // 'SGD' stands in only for a currency that is undefined.
  function leadToTopUp({ cardProductNo, currency = 'SGD' }: CreditCardRecord): void {
    // For the one product that needs no top-up, the second text stays empty.
    const needsTopUp = cardProductNo !== buildSettings.productWithoutTopUp;
    replaceScreen(screenKey, 'ResultPage', {
      status: 'success',
      title: t('card_active_success'),
      customTitleSub: (
        <VStack style={styles.texts}>
          <Text textAlign="center">{t('card_active_success_tip')}</Text>
          <Text textAlign="center">
            {needsTopUp &&
              t('card_active_success_tip2', {
                currency: findCurrency(currency)?.currencySymbol ?? '',
              })}
          </Text>
        </VStack>
      ),
      btnText: t('card_active_success_btn'),
      btnFun: () => openAccount(currency, routeReplace),
    });
  }

  return { showReminderSetPwdFun, activeCardFun };
}

const styles = StyleSheet.create({
  texts: { gap: 32 },
});
