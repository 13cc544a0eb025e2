import type { TradeChannel } from '@/engine/store/records/accountRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';

/** The ways for money to come in, by the server's numbers. */
export const TRADE_CHANNEL = {
  bankTransfer: 1,
  payNow: 2,
  /** Takes cards. */
  fomoPay: 3,
  token: 4,
  personalCode: 5,
  wallet: 6,
  /** Takes tokens. */
  tripleA: 7,
} as const;

/** What the server says of a channel while it offers it. */
export const useTradeChannel = (wanted: number) =>
  useAppSelector(({ repayment }) =>
    repayment.tradeChannelList.find(({ channelNo }) => channelNo === wanted),
  );

type ChannelState = Pick<TradeChannel, 'maintenanceType'> | undefined;

export const isUnderMaintenance = (channel: ChannelState) => channel?.maintenanceType === 0;

/** The server says so: of some channels it says nothing. */
export const isInService = (channel: ChannelState) => channel?.maintenanceType === 1;
