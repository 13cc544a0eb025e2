import { toBuffer } from 'qrcode';
import { payableCodes, receivedPaymentsOf } from '../areas/pay/records';
import { toMajor } from '../wire/money';
import type { World } from '../world/World';
import { type Exchange, sendFile, sendJson, sendStatus } from './respond';

/** What merchants and other cardholders show to be paid, each code as a picture, and what they got. */
export async function answerPayees(exchange: Exchange, world: World): Promise<void> {
  const codes = payableCodes(world);
  const [, , picture] = exchange.url.pathname.split('/');
  if (picture) {
    const code = codes.find(({ text }) => picture === `${text}.png`);
    if (!code) return sendStatus(exchange, 404);
    return sendFile(exchange, picture, await toBuffer(code.text, { width: 320, margin: 3 }));
  }
  const received = receivedPaymentsOf(world).map((payment) => ({
    ...payment,
    amount: toMajor(payment.amount),
  }));
  sendJson(exchange, { codes, received });
}
