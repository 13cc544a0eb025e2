/*
 * Shows the card that pays with its balance, and opens a searchable sheet to change it. The chosen
 * card and the card list both come from the shared data of useRefreshData, and only cards that
 * pass canPay are offered. Opening the sheet also asks for a fresh list, and a pick is written
 * back to the shared data.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { CardListHeader } from '@/features/cards/offers/CardListHeader';
import { cardOption } from '@/features/cards/offers/cardOption';
import { useLocalization, useRefreshData } from '@/hooks';
import {
  CardIcon,
  FormCard,
  FormCardBody,
  FormCardHeader,
  HStack,
  SelectSheet,
  Text,
  useDisclose,
} from '@/kit';
import { AvailableAmount } from './AvailableAmount';
import { CARD_ROW_HEIGHT, Card } from './Card';
import { ChoiceRow, type ChoiceRowProps } from './ChoiceRow';
import { canPay } from './transferRules';
import { useIsPayerMissing } from './useIsPayerMissing';

/** The card that pays. */
export function PayerField({ isBusy }: Pick<ChoiceRowProps, 'isBusy'>) {
  const { t } = useLocalization();
  const {
    selCardDetail: card,
    creditCardList,
    refreshData,
    setCreditCardDetail,
  } = useRefreshData();
  const sheet = useDisclose();
  // A card can be present without this number. The row then shows the prompt, while the balance
  // below still appears, as that depends on the card alone.
  const isChosen = Boolean(card?.dispalyCardNo2);
  const isPayerMissing = useIsPayerMissing();
  // The filter applies to the sheet only. A card chosen earlier stays in the row even if it no
  // longer passes canPay.
  const cards = creditCardList.filter(canPay);
  // The sheet works with text ids, so the card's id is turned into text before comparing: an id of
  // 7 is found by "7". The result is undefined for an id that is not among the payable cards.
  const findCard = (id: string) => cards.find((one) => String(one.customerCardInfoId) === id);

  // The refresh is not awaited, so the sheet opens at once with the cards already known.
  const choose = () => {
    // Where that fails, those that are known can be chosen from all the same.
    refreshData('creditCardList').catch(() => {});
    sheet.onOpen();
  };

  return (
    <FormCard>
      <FormCardHeader hideDivider>{t('remitto_cash_card')}</FormCardHeader>
      <FormCardBody style={styles.field}>
        <ChoiceRow isBusy={isBusy} onPress={choose}>
          {card && isChosen ? (
            <CardListHeader card={card} style={styles.fill} />
          ) : (
            <HStack style={styles.nothing}>
              <CardIcon width={24} color="icon-secondary" />
              <Text variant="body-md" color="text-ter">
                {t('remitto_cash_sel_card')}
              </Text>
            </HStack>
          )}
        </ChoiceRow>
        {card && (
          <HStack style={styles.balance}>
            <Text variant="body-sm" color="text-sec">
              {t('remitto_cash_balance') + t('common_label_sep')}
            </Text>
            <AvailableAmount card={card} />
          </HStack>
        )}
      </FormCardBody>
      <SelectSheet
        isOpen={sheet.isOpen}
        onClose={sheet.onClose}
        title={t('remitto_cash_sel_pay_card')}
        options={cards.map(cardOption)}
        searchPlaceholder={t('card_search')}
        emptyReason={isPayerMissing ? 'cash_centre_no_usable_card' : undefined}
        value={card && String(card.customerCardInfoId)}
        onChange={(id) => void setCreditCardDetail(findCard(id)).catch(() => {})}
        rowHeight={CARD_ROW_HEIGHT}
        renderItem={({ value }, isPicked, onPress) => (
          <Card cardInfo={findCard(value)} selected={isPicked} onClick={onPress} />
        )}
      />
    </FormCard>
  );
}

const styles = StyleSheet.create({
  field: { gap: 12 },
  fill: { flex: 1 },
  nothing: { flex: 1, alignItems: 'center', gap: 8 },
  balance: {
    alignItems: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: radius.xs,
    backgroundColor: colors.background.form,
  },
});
