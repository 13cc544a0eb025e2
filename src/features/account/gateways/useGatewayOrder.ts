/*
 * Turns a confirmed amount into an order and leads on to the payment page. It finds the receiver,
 * lets the opener of the chosen channel create the order and build the page's address, and
 * navigates if the customer is still on the form. Each step needs the result of the one before, so
 * a failure ends the chain; the keypad is closed in either case.
 */
import { useNavigation } from '@react-navigation/native';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { useLoadingToast, useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { cardGatewayPage, submitTripleAOrder } from '@/money/gatewayCalls';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { useAccountRecord } from '../useAccountRecord';
import { createFomoPayOrder, createTripleAOrder, type GatewayReceiver } from './api';
import { GATEWAY, type GatewayChannel } from './gatewayOrder';

type Order = { channel: GatewayChannel; amount: number };

/** Orders a top-up of the account, or a repayment of the card, and opens the page that takes the money. */
export function useGatewayOrder(card: CreditCardRecord | undefined, currency: Currency) {
  const { post } = useRequestToast();
  const showPaying = useLoadingToast({ payment: true, id: 'paymentLoading' });
  const navigation = useNavigation();
  const findAccount = useAccountRecord();
  // Hooks must run in every render, so useFomoPay is called whichever channel is chosen. The other
  // opener needs no hook and is a plain function.
  const openers = { [GATEWAY.fomoPay]: useFomoPay(), [GATEWAY.tripleA]: openTripleA };

  return useSubmit(async ({ channel, amount }: Order) => {
    await showPaying(async () => {
      // The account is looked up only when no card is to be repaid.
      const accountNumber = card ? undefined : (await findAccount(currency))?.cardNumber;
      if (!card && !accountNumber) {
        // Without an account number there is nothing to pay into, so the customer is led to the
        // consent page and no order is created.
        navigation.navigate('TessaryAgree', { currency, backType: 'back' });
        return;
      }
      const receiver = { card, currency, accountNumber };
      const page = await openers[channel](post, receiver, amount);
      // Whatever becomes of it there, the card is asked for again.
      if (card) markCardsChanged();
      // Who has left meanwhile doesn't want to pay any more.
      if (navigation.isFocused()) {
        navigation.navigate('PaymentWebview', { ...page, currency, creditCard: card });
      }
    }).finally(() => {
      // Runs after success, failure and the detour to the consent page alike. The form opens the
      // keypad again only after this.
      appStore.dispatch(globalSlice.actions.setCustomKeyboardAction(false));
    });
  });
}

/**
 * Creates the order and gives the route parameters of the page that takes the money; currency and
 * card are added by the caller.
 */
type OpenOrder = (
  post: ReturnType<typeof useRequestToast>['post'],
  receiver: GatewayReceiver,
  amount: number,
) => Promise<ReactNavigation.RootParamList['PaymentWebview']>;

/**
 * Takes two requests: the first gives the order's number, the second trades that number for the
 * address to open.
 */
const openTripleA: OpenOrder = async (post, receiver, amount) => {
  const orderNo = await createTripleAOrder(post, receiver, amount);
  return { provider: 'triplea', url: await submitTripleAOrder(post, orderNo) };
};

/**
 * Gathers texts and language while rendering, as the returned function runs later, where hooks
 * can't be called.
 */
function useFomoPay(): OpenOrder {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  return async (post, receiver, amount) => {
    const order = await createFomoPayOrder(post, receiver, amount);
    const { userId } = UserInfoService.getInstance().getUserInfo() ?? {};
    const title = t('repayment_Rechageview_title');
    // The amounts are in major units by now. One that is zero or absent in the answer is passed as
    // undefined, so a fee of 0 is not handed on as a figure.
    const url = cardGatewayPage({
      language,
      userId: userId ?? undefined,
      orderNo: order.orderNo,
      // The gateway reads it, so it is the same in every language.
      transactionTime: writeDate(order.transactionTime, 'DD MMM YYYY HH:mm:ss', 'en'),
      repaymentDisplayCardNo: order.repaymentDisplayCardNo,
      money: order.totalAmountExchange || undefined,
      totalAmountExchange: order.totalAmountExchange || undefined,
      repaymentAmount: order.repaymentAmount || undefined,
      repaymentFee: order.repaymentFee || undefined,
      feeAmount: order.feeAmount || undefined,
      pageType: 'R',
      title,
      monetary: 'USD',
    });
    return { provider: 'fomopay', url, title };
  };
}
