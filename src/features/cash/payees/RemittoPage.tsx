/*
 * Lists the payees and starts a transfer to the one that is tapped. On mounting, it resets the
 * chosen card and asks for fresh cards, so a transfer doesn't begin with old choices. A tap puts
 * the payee in the store and opens CashProgram. The header of the list carries a warning when no
 * card can pay, and the way to add a payee.
 */
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ENV } from '@/engine/environment/env';
import { appStore } from '@/engine/store/appStore';
import type { PayeeRecord } from '@/engine/store/records/accountRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { payeeSlice } from '@/engine/store/slices/payeeSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { TipsComponent } from '@/features/account/offers/TipsComponent';
import { useLocalization, useRefreshOperations } from '@/hooks';
import { Button, Container, HeaderButton, HStack, Link, Notification, Text, View } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { canPay } from '../transfer/transferRules';
import { useIsPayerMissing } from '../transfer/useIsPayerMissing';
import { SearchList } from './SearchList';

/** Where a transfer begins: the customer chooses whom to send money to. */
export function RemittoPage({ navigation }: RouteScreenProps<'Remitto'>) {
  const { t } = useLocalization();
  const dispatch = useAppDispatch();
  const isPayerMissing = useIsPayerMissing();
  useFreshCards();

  // A layout effect sets the header before the screen is painted, so no other title flashes up. It
  // depends on t, so the title and the button's label follow a change of language.
  useLayoutEffect(() => {
    navigation.setOptions({
      title: t('profile_my_payee_list'),
      headerRight: () => (
        <HeaderButton
          side="right"
          label={t('remitto_transactions')}
          color="text-link"
          onPress={() => navigation.navigate('RemittoTransaction')}
        />
      ),
    });
  }, [navigation, t]);

  // The store is read at the moment of the tap, so the page needn't be drawn again for each change
  // of card.
  const startTransfer = (payee: PayeeRecord) => {
    // The customer may only have looked at it, to see why no card can pay.
    const { selCardDetail: card } = appStore.getState().creditCard;
    // A card that can pay is kept. One that can't is cleared before the next screen opens, so that
    // screen doesn't start with it.
    if (card && !canPay(card)) dispatch(creditCardSlice.actions.setCreditCardDetail(undefined));
    // Stored before navigating, so that the payee is there when the next screen first renders. The
    // route itself carries no parameters.
    dispatch(payeeSlice.actions.setPayeeDetail(payee));
    navigation.navigate('CashProgram');
  };

  return (
    <Container
      gutter={false}
      footer={
        <View style={styles.terms}>
          <Link
            isUnderlined
            onPress={() =>
              navigation.navigate('WebviewPage', {
                url: `${ENV.tamrixUrl}/cash-programme/remitto`,
                title: t('remitto_cash_tips_extra'),
              })
            }
          >
            {t('remitto_cash_tips_extra')}
          </Link>
        </View>
      }
    >
      <SearchList
        onclick={startTransfer}
        header={
          <>
            {isPayerMissing && (
              <Notification
                type="warning"
                message={<Text variant="body-md">{t('cash_centre_no_usable_card')}</Text>}
                buttonLabel={t('routeName_titleCard')}
                onButtonPress={() => navigation.navigate('Credit')}
              />
            )}
            <TipsComponent tips={t('remitto_tips')} />
            <HStack style={styles.title}>
              <Text variant="heading-xs">{t('remitto_to_transfer')}</Text>
              <Button
                variant="text"
                style={styles.add}
                onPress={() => navigation.navigate('AddPayee')}
              >
                {`+${t('remitto_add_new')}`}
              </Button>
            </HStack>
          </>
        }
      />
    </Container>
  );
}

/** A transfer begins without a card to pay with, and offers those that there are now. */
function useFreshCards(): void {
  // Neither call waits for the other, and each drops its own failure, so a failed reset doesn't
  // stop the cards from being fetched and the page stays usable.
  const { refreshData, setCreditCardDetail } = useRefreshOperations();
  const begin = useEffectEvent(() => {
    setCreditCardDetail().catch(() => {});
    refreshData('creditCardList').catch(() => {});
  });
  // Runs on mounting and not on each return to the page. A card chosen while the page stays
  // mounted below other screens is therefore dealt with in startTransfer.
  useEffect(() => begin(), []);
}

const styles = StyleSheet.create({
  title: { alignItems: 'center', justifyContent: 'space-between' },
  add: { paddingHorizontal: 0 },
  terms: { alignItems: 'center', paddingVertical: 16 },
});
