import { useAppSelector } from '@/engine/store/useAppSelector';

/** The ways for money to come in, by the server's numbers. */
export const CHANNEL = {
  bankTransfer: 1,
  payNow: 2,
  fomoPay: 3,
  token: 4,
  personalCode: 5,
  wallet: 6,
  tripleA: 7,
} as const;

/** What the server says of a channel while it offers it. */
export const useTradeChannel = (wanted: number) =>
  useAppSelector(({ repayment }) =>
    repayment.tradeChannelList.find(({ channelNo }) => channelNo === wanted),
  );

export const UNDER_MAINTENANCE = 0;
