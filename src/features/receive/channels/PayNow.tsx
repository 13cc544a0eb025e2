/*
 * Turns an entered amount into a PayNow code and follows it to its payment. A confirmed amount
 * passes the terms check and goes to `makeCode`; once there is an order, the entry gives way to
 * the picture with its actions. Refreshing sends the same amount down the same path, and editing
 * drops the code. The hook behind `useReceivingCode` holds the order and the amount it was made
 * for, and payment or failure replaces this page with the result.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { routeReplace } from '@/engine/navigation/navigationRef';
import { AGREEMENT } from '@/engine/store/records/accountRecords';
import { VaLimitBlur } from '@/features/account/offers/VaLimitBlur';
import { useKeypadRoom } from '@/forms/form';
import { useLocalization, useRequestToast } from '@/hooks';
import { Center, Container, Image, Link, type ScrollView, Spinner, Text, VStack } from '@/kit';
import { TextAmount } from '@/kit/display/TextAmount';
import { ChannelMaintenance } from '@/money/ChannelMaintenance';
import { PayNowActions } from '@/money/pay-now/PayNowActions';
import { requestAccountCode } from '@/money/pay-now/payNowAccountCalls';
import { fetchCodePayment, requestCardCode } from '@/money/pay-now/payNowCardCalls';
import type { PayNowQrOrder } from '@/money/pay-now/payNowCode';
import { payNowOutcome } from '@/money/pay-now/payNowOutcome';
import { usePayNowCode } from '@/money/pay-now/usePayNowCode';
import { TransactionDelay } from '@/money/TransactionDelay';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { TRADE_CHANNEL, useTradeChannel } from '@/services/shared-data/tradeChannels';
import type { Receiver } from '../receiving';
import { ReceivingAmount } from './ReceivingAmount';
import { useAccountTerms } from './useAccountTerms';
import { useCodeSide } from './useCodeSide';

type PayNowProps = Receiver & { isVaLimit: boolean };

/**
 * Receives money from any bank by a code for an amount. A code belongs to its receiver: the tab has
 * another view for another one.
 */
export function PayNow({ isVaLimit, ...receiver }: PayNowProps) {
  // `isMaking` serves both views: it makes the entry busy for a first code and hides the old
  // picture while a new one is made.
  const { order, purpose: amount, isMaking, makeCode, dropCode } = useReceivingCode(receiver);
  const letReceive = useAccountTerms(AGREEMENT.bankTopUp);
  const { creditTabsFlag, selPayeeObj } = receiver;
  // An account is asked for by its number, so without one a confirmed amount does nothing. A card
  // is passed on whole and isn't held to this.
  const canReceive = creditTabsFlag || Boolean(selPayeeObj.cardNumber);
  // Used for the first code and for each refresh, so the account's terms are checked both times.
  const receive = (sum: number) => {
    if (canReceive) letReceive(receiver, () => void makeCode(sum));
  };

  // Testing the amount for truth is enough because the entry never confirms 0.
  return (
    <VaLimitBlur isVisible={isVaLimit}>
      <ChannelMaintenance channel={useTradeChannel(TRADE_CHANNEL.payNow)}>
        {order && amount ? (
          <ShownCode
            order={order}
            amount={amount}
            isReplaced={isMaking}
            onEdit={dropCode}
            onRefresh={() => receive(amount)}
          />
        ) : (
          <AmountEntry isBusy={isMaking} onConfirm={receive} />
        )}
      </ChannelMaintenance>
    </VaLimitBlur>
  );
}

/** What a code is made for is its amount. */
function useReceivingCode(receiver: Receiver) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  // The type argument is the purpose of a code, which is a plain number here and comes back as
  // `purpose`.
  return usePayNowCode<number>({
    isShared: true,
    afterRefusal: 'again',
    // The receiver decides which service makes the code: cards and accounts have separate calls,
    // though the payment is fetched the same way for both.
    requestCode: (amount) =>
      receiver.creditTabsFlag
        ? requestCardCode(post, receiver.selPayeeObj, amount)
        : requestAccountCode(post, receiver.selPayeeObj.cardNumber, amount),
    fetchPayment: (id) => fetchCodePayment(post, id),
    // Cards are marked as changed before the page is left, so that their figures aren't taken as
    // current after a payment. An account payment has no such mark here.
    onPaid: () => {
      if (receiver.creditTabsFlag) markCardsChanged();
      routeReplace('ResultPage', payNowOutcome(t, 'paid'));
    },
    onFailed: () => routeReplace('ResultPage', payNowOutcome(t, 'failed')),
  });
}

type AmountEntryProps = { isBusy: boolean; onConfirm: (amount: number) => void };

function AmountEntry({ isBusy, onConfirm }: AmountEntryProps) {
  const quickAmounts = useAppConfig(({ recommendPrice }) => recommendPrice.PayNow);
  const limit = useAppConfig(({ priceLimit }) => priceLimit.paynow);
  // Both refs go to `useKeypadRoom`: the scrolling page and the amount line within it. The padding
  // it returns makes room below the content.
  const page = useRef<ScrollView>(null);
  const field = useRef<View>(null);
  const paddingBottom = useKeypadRoom(page, field);
  return (
    <Container scroll scrollRef={page} contentContainerStyle={[styles.entry, { paddingBottom }]}>
      <TransactionDelay />
      <View
        // Android would have a view for it only while it is busy, and close the keypad as it moves there.
        collapsable={false}
        aria-busy={isBusy}
        style={[styles.amount, isBusy && styles.busy]}
      >
        <ReceivingAmount
          ref={field}
          quickAmounts={quickAmounts}
          limit={limit}
          onConfirm={onConfirm}
        />
      </View>
      {isBusy && <Spinner />}
    </Container>
  );
}

type ShownCodeProps = {
  /**
   * Gives the picture's address and is what the actions work on.
   */
  order: PayNowQrOrder;
  amount: number;
  /** Another code is on its way: nobody should pay this one any more. */
  isReplaced: boolean;
  onEdit: () => void;
  onRefresh: () => void;
};

/** Between the blocks, above the first and below the last one. */
const GAPS = 3 * 16 + 2 * 12;

function ShownCode({ order, amount, isReplaced, onEdit, onRefresh }: ShownCodeProps) {
  const { t } = useLocalization();
  // The three names must match the blocks that report their height below; one that never reports
  // would leave the code invisible. On a 390 by 700 area with blocks of 40, 110 and 120, the
  // others take 72 + 270 = 342. That leaves 358 in height but 390 - 144 = 246 in width, so the
  // side is 246.
  const { side, isMeasured, onAreaLayout, onBlockLayout } = useCodeSide(GAPS, [
    'notice',
    'amount',
    'actions',
  ]);
  // The notice has a wrapper of its own, so a height is reported, 0 if need be, even when there is
  // nothing in it. The code's box isn't reported, since its size is the result.
  return (
    <Container scroll scrollProps={{ onLayout: onAreaLayout }} contentContainerStyle={styles.code}>
      <View onLayout={onBlockLayout('notice')} style={styles.wide}>
        <TransactionDelay />
      </View>
      <VStack onLayout={onBlockLayout('amount')} style={styles.head}>
        <TextAmount value={amount} variant="heading-xxl" />
        <Link onPress={onEdit} textStyle={styles.link}>
          {t('receive_paynow_edit_amount')}
        </Link>
        <Text variant="body-sm" color="text-sec" textAlign="center">
          {t('receive_paynow_note')}
        </Text>
      </VStack>
      <Center style={[{ width: side, height: side }, !isMeasured && styles.unmeasured]}>
        {isReplaced ? (
          <Spinner />
        ) : (
          <Image source={{ uri: order.imageUrl }} alt={t('common_paynow')} style={frameOf(side)} />
        )}
      </Center>
      <View onLayout={onBlockLayout('actions')}>
        <PayNowActions order={order} onRefresh={onRefresh} />
      </View>
    </Container>
  );
}

/** The picture has a white border of its own, which may reach into the room around it. */
const CODE_SHARE = 0.875;

/**
 * Enlarges the picture so that the code itself, without the border, fills the side: 246 / 0.875
 * gives about 281, or some 17 more on each edge of the centred box.
 */
function frameOf(side: number) {
  const length = side / CODE_SHARE;
  return { width: length, height: length };
}

/**
 * `busy` blocks touches besides dimming, which keeps a second amount from being confirmed by touch
 * while a code is being made. The gap and padding of `code` are counted in `GAPS` and must change
 * together with it.
 */
const styles = StyleSheet.create({
  entry: { gap: 12, paddingTop: 16 },
  amount: { gap: 8 },
  busy: { opacity: 0.5, pointerEvents: 'none' },
  code: { alignItems: 'center', gap: 16, paddingVertical: 12 },
  wide: { alignSelf: 'stretch' },
  head: { alignItems: 'center', gap: 8 },
  link: { fontSize: 14 },
  unmeasured: { opacity: 0 },
});
