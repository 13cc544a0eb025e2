import type { TradeChannel } from '@/engine/store/records/accountRecords';
import type { GlobalState } from '@/engine/store/slices/globalSlice';
import { TRADE_CHANNEL } from '@/services/shared-data/tradeChannels';

/** One way to receive money, as a tab. */
export type ReceiveChannelTab = {
  key: 'velk_pay' | 'paynow' | 'ormint' | 'back_transfer_local' | 'back_transfer_overseas';
  /** The server's number for it. */
  channeNo: number;
  isForCards: boolean;
};

const receiveTabs: readonly ReceiveChannelTab[] = [
  { key: 'velk_pay', channeNo: TRADE_CHANNEL.personalCode, isForCards: false },
  { key: 'paynow', channeNo: TRADE_CHANNEL.payNow, isForCards: true },
  { key: 'ormint', channeNo: TRADE_CHANNEL.token, isForCards: true },
  { key: 'back_transfer_local', channeNo: TRADE_CHANNEL.bankTransfer, isForCards: false },
  { key: 'back_transfer_overseas', channeNo: TRADE_CHANNEL.bankTransfer, isForCards: false },
];

/**
 * The tabs for the present currency, in their order. A tab's position counts here, also while a card
 * receives and some of them aren't shown.
 */
export function offeredTabs(
  channels: readonly TradeChannel[],
  hidden: Pick<GlobalState, 'usdHidePaynow' | 'usdHideLocalTransfer'>,
): ReceiveChannelTab[] {
  const isOffered = (wanted: number) => channels.some(({ channelNo }) => channelNo === wanted);

  return receiveTabs.filter(({ key, channeNo }) => {
    if (key === 'paynow' && hidden.usdHidePaynow) return false;
    if (key === 'back_transfer_local' && hidden.usdHideLocalTransfer) return false;
    return isOffered(channeNo) || (key === 'ormint' && isOffered(TRADE_CHANNEL.fomoPay));
  });
}
