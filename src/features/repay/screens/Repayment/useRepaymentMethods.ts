/*
 * Works out, for one card and one amount, which ways of repaying stand open and whether the
 * account can cover the sum. A load that runs on focus has the trade channels and the account
 * limits refreshed, and fetches a gateway fee on the side. That load returns no data of its own:
 * what the page gets is read from the store by selectors, in the card's currency, and joined with
 * the current bill and the judgement on the account payment.
 */
import { pastDuplicates } from '@/engine/http/pastDuplicates';
import { appStore } from '@/engine/store/appStore';
import { type CreditCardRecord, currencyOf } from '@/engine/store/records/cardRecords';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLoad, useRefreshOperations, useStaysOpen } from '@/hooks';
import { fetchGatewayFee } from '@/money/gatewayCalls';
import { loadAll } from '@/services/requests/loadAll';
import { accountAmount } from '@/services/shared-data/accountAmount';
import { isInService, TRADE_CHANNEL, useTradeChannel } from '@/services/shared-data/tradeChannels';
import { judgeAccountPayment } from '../../repaymentRules';
import { useCurrentBill } from './useCurrentBill';

/** How an amount can be repaid, known anew whenever the screen comes to the front. */
export function useRepaymentMethods(card: CreditCardRecord, amount: number) {
  const { refreshData, refreshVALimit, joinCardList } = useRefreshOperations();
  const isOpen = useStaysOpen();
  const currency = currencyOf(card);
  const payNowChannel = useTradeChannel(TRADE_CHANNEL.payNow);
  const hidesPayNow = useAppSelector(({ global }) => global.usdHidePaynow);
  const hasAccount = useAppSelector(({ user }) => user.isUserOpenVA[currency]);
  // Compared strictly with null: an entry that is still undefined gives false, so an account
  // nobody has asked about yet is not reported as missing.
  const lacksAccount = useAppSelector(({ user }) => user.virtualAccountInfo[currency] === null);
  const balance = useAppSelector(({ user }) =>
    accountAmount(user.virtualAccountInfo[currency], 'availableBalance'),
  );

  const load = useLoad(
    async (post) => {
      // Read from the store when the load runs, not through selectors, so the load sees the lists
      // of that moment and their changes cause no render here.
      const { repayment, creditCard } = appStore.getState();
      if (creditCard.creditCardList.length === 0) {
        // For the choice of another card; this one can be repaid without it.
        joinCardList().catch(() => {});
      }
      const { tradeChannelList } = repayment;
      // Not awaited: a slow or refused fee neither holds up the load nor fails it.
      if (tradeChannelList.some(({ channelNo }) => channelNo === TRADE_CHANNEL.fomoPay)) {
        fetchGatewayFee(post).then(
          (fee) => appStore.dispatch(repaymentSlice.actions.setFomopayFee(fee)),
          // The fee that is known stays.
          () => {},
        );
      }
      await loadAll([
        pastDuplicates(() => refreshData('tradeChannel'), isOpen),
        pastDuplicates(refreshVALimit, isOpen),
      ]);
    },
    { on: 'focus' },
  );

  // Undefined means that PayNow is not offered at all, be it hidden, a USD card or an unknown
  // channel. A channel that is known but out of service still yields an object, with isInService
  // false.
  const payNow = hidesPayNow || currency === 'USD' ? undefined : payNowChannel;
  return {
    load,
    payNow: payNow && { isInService: isInService(payNow) },
    account: hasAccount ? { balance } : undefined,
    /** It is certain that there is none. */
    lacksAccount,
    balance,
    bill: useCurrentBill(card),
    isOutstandingKnown: card.cycleDay !== undefined,
    ...judgeAccountPayment({ amount, balance, outstanding: card.outStandingAmt }),
  };
}

export type RepaymentMethods = ReturnType<typeof useRepaymentMethods>;
