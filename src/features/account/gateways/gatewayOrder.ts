import Decimal from 'decimal.js';
import type { TradeChannel } from '@/engine/store/records/accountRecords';
import type { GatewayFee } from '@/engine/store/slices/repaymentSlice';
import { TRADE_CHANNEL } from '@/services/shared-data/tradeChannels';

/** The gateways by the numbers of their channels. */
export const GATEWAY = {
  fomoPay: TRADE_CHANNEL.fomoPay,
  tripleA: TRADE_CHANNEL.tripleA,
} as const;

export type GatewayChannel = (typeof GATEWAY)[keyof typeof GATEWAY];

/** The gateway that was asked for, else the first that the server offers. */
export function chooseGateway(
  asked: unknown,
  channels: readonly TradeChannel[],
): GatewayChannel | undefined {
  const known = [GATEWAY.tripleA, GATEWAY.fomoPay];
  if (asked !== undefined) return known.find((channel) => String(channel) === String(asked));
  return known.find((channel) => channels.some(({ channelNo }) => channelNo === channel));
}

/** What the card gateway takes for an amount, all in major units. */
export function chargeOf(amount: number, { fee, feeMinium }: GatewayFee) {
  if (amount === 0) return { fee: 0, total: 0 };
  const charged = Decimal.max(new Decimal(amount).times(fee).div(100), feeMinium).toDecimalPlaces(
    2,
  );
  return { fee: charged.toNumber(), total: charged.plus(amount).toNumber() };
}
