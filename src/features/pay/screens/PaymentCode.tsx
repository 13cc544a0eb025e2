/*
 * Shows the customer's payment code and, once a payment on it has to be proven, the sheet that
 * asks for the proof. The code hook supplies the order, and the card hook works on that same code
 * object, so choosing another card in the bottom row acts on the code that is on display. The
 * order and the chosen region meet in the code block, while the region itself never reaches the
 * code hook. A missing card replaces the code with an explanation.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { amountNumber } from '@/engine/utilities/amounts';
import { useLocalization } from '@/hooks';
import {
  Button,
  CardFaceImage,
  HeaderButton,
  HStack,
  MaterialCommunityIcons,
  NavBar,
  ScrollView,
  SelectSheet,
  Text,
  VStack,
} from '@/kit';
import { EmptyStatusBlock } from '@/kit/display/EmptyStatus';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { areCardsKnown } from '@/services/shared-data/areCardsKnown';
import { cardGapTexts, findCardGap } from '../cardGap';
import type { PaymentCodeOrder } from '../code/paymentCodeOrder';
import { RegionTabs } from '../code/RegionTabs';
import { type CodeRegion, ShownCode } from '../code/ShownCode';
import { usePaidResult } from '../code/usePaidResult';
import { usePayingCard } from '../code/usePayingCard';
import { usePaymentCode } from '../code/usePaymentCode';
import { getPaymentAccount } from '../getPaymentAccount';
import { PAY_TYPE } from '../qrData';
import { PaymentVerify } from '../verification/PaymentVerify';

/** Pays merchants who scan a code of the customer's UnionPay card. */
export function PaymentCode({ navigation }: RouteScreenProps<'PaymentCode'>) {
  const { t } = useLocalization();
  // Kept here because the tabs set it and the code block reads it. Switching tabs hands the same
  // order to the block with another region.
  const [region, setRegion] = useState<CodeRegion>('international');
  const code = usePaymentCode(usePaidResult());
  // Has to follow the code hook, whose result it takes.
  const { card, cards, select } = usePayingCard(code);
  // Stays undefined until the cards are known, so a list that hasn't been loaded isn't taken for a
  // customer without cards.
  const gap = useAppSelector((state) =>
    areCardsKnown(state) ? findCardGap(state.creditCard.creditCardList) : undefined,
  );

  // The explanation needs both a gap and no paying card; with a card at hand the code block is
  // shown even if a gap was found. The verification sheet stays mounted and is opened by its flag,
  // so it needs a payment to describe at all times. Closing it calls the payment off.
  return (
    <View style={styles.page}>
      <NavBar
        colorMode="onPrimary"
        onBack={navigation.goBack}
        right={
          <HeaderButton
            side="right"
            icon={<MaterialCommunityIcons name="line-scan" size={24} color="#FFFFFF" />}
            accessibilityLabel={t('scan_QR_Code')}
            onPress={navigation.goBack}
          />
        }
      />
      <ScrollView safeAreaBottom contentContainerStyle={styles.content}>
        <Text variant="heading-md" color="text-on-primary" textAlign="center">
          {t('pay_payment_code')}
        </Text>
        <View style={styles.sheet}>
          <RegionTabs selected={region} onSelect={setRegion} />
          <VStack style={styles.code}>
            <Text variant="body-md" textAlign="center">
              {t('pay_payment_tips')}
            </Text>
            {gap && !card ? (
              <EmptyStatusBlock type="no-card" size="sm" intlKey={cardGapTexts[gap]} />
            ) : (
              <ShownCode order={code.order} region={region} hasCard={card !== undefined} />
            )}
            <Text variant="body-sm" color="text-sec" textAlign="center">
              {t('pay_qr_tips')}
            </Text>
          </VStack>
          <PayerRow card={card} cards={cards} onSelect={select} />
        </View>
      </ScrollView>
      <PaymentVerify
        show={code.isVerifying}
        QRData={describePayment(code.orderToVerify)}
        onChange={code.handleBiometricPay}
        closeFun={code.callOff}
      />
    </View>
  );
}

/**
 * Turns the order to verify into what the sheet's header names. The default object covers an
 * undefined order, as when nothing awaits proof: the name is then empty and the currency SGD. An
 * order that lacks just some fields is filled in the same way, field by field.
 */
function describePayment({ merchantName, trxAmt, trxCurrency }: Partial<PaymentCodeOrder> = {}) {
  return {
    payType: PAY_TYPE.unionPay,
    accountName: merchantName ?? '',
    amount: amountNumber(trxAmt),
    currency: trxCurrency ?? 'SGD',
  };
}

/**
 * The card is undefined while there is none to pay with. Otherwise it should be the very object
 * from the list, because the row compares the two by reference.
 */
type PayerRowProps = {
  card: CreditCardRecord | undefined;
  cards: readonly CreditCardRecord[];
  onSelect: (card: CreditCardRecord) => void;
};

/** The card behind the code. Another one gets a code of its own. */
function PayerRow({ card, cards, onSelect }: PayerRowProps) {
  const { t } = useLocalization();
  const [isChoosing, setChoosing] = useState(false);
  // Comes after the hooks, which must run in the same order on each render. The empty row keeps
  // its place and minimum height, so the sheet doesn't jump when a card arrives.
  if (!card) return <View style={styles.payer} />;

  // The card number identifies an option, so it has to be unique in the list: of two equal
  // numbers, the lookup below finds the first.
  const options = cards.map((each) => ({ value: each.cardNo, label: getPaymentAccount(each) }));
  const choose = (cardNo: string) => {
    const chosen = cards.find((each) => each.cardNo === cardNo);
    // Picking the present card again does nothing, and neither does a number that is no longer in
    // the list. Only a real change reaches the owner.
    if (chosen && chosen !== card) onSelect(chosen);
  };
  // With a single card there is nothing to choose: the button stays in the row, but disabled and
  // without a label. Only the last four characters of the display number are shown, so one that
  // ends in 1234 reads "(1234)".
  return (
    <HStack style={styles.payer}>
      <CardFaceImage size="sm" source={{ uri: card.cardImage }} />
      <Text variant="body-md" numberOfLines={1} style={styles.name}>
        {card.cardProductName}
      </Text>
      <Text variant="body-md">{`(${card.dispalyCardNo2.slice(-4)})`}</Text>
      <View style={styles.edit}>
        <Button variant="text" disabled={cards.length === 1} onPress={() => setChoosing(true)}>
          {cards.length === 1 ? '' : t('common_edit')}
        </Button>
      </View>
      <SelectSheet
        isOpen={isChoosing}
        onClose={() => setChoosing(false)}
        title={t('pay_qr_account')}
        options={options}
        value={card.cardNo}
        onChange={choose}
      />
    </HStack>
  );
}

/**
 * The sheet clips its children, or the tabs would cover its rounded corners. In the payer row a
 * long product name shrinks to one line, and the automatic margin pushes the edit button to the
 * far end.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.brand.blue },
  content: { flexGrow: 1, gap: 16, paddingHorizontal: 20, paddingBottom: 20 },
  sheet: {
    overflow: 'hidden',
    borderRadius: radius.m,
    backgroundColor: colors.background.white,
  },
  code: { alignItems: 'center', gap: 16, padding: 16 },
  payer: {
    alignItems: 'center',
    gap: 4,
    minHeight: 56,
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.borderDivider.strong,
  },
  name: { flexShrink: 1, marginLeft: 8 },
  edit: { marginLeft: 'auto' },
});
