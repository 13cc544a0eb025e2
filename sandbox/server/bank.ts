/*
 * Lists the PayNow codes that can be paid now, draws one as a QR picture, or ends one as paid or
 * failed, depending on how much of the path is given. The codes are read from the world on each
 * request, and ending one goes through the PayNow area's own records.
 */
import { toBuffer } from 'qrcode';
import { canBePaid, endPayNowCode, type PayNowCode, payNowCodesOf } from '../areas/paynow/records';
import { toMajor } from '../wire/money';
import type { World } from '../world/World';
import { type Exchange, sendFile, sendJson, sendStatus } from './respond';

const CODES_PATH = '/bank/codes';

/**
 * Another bank, whose customers pay PayNow codes: "/bank/codes/PN1/paid". Codes that the application
 * has replaced can still be paid by whoever saved their picture.
 */
export async function answerBank(exchange: Exchange, world: World): Promise<void> {
  const codes = payNowCodesOf(world);
  // "/bank/codes/PN1/paid" leaves "PN1/paid", so the name is "PN1" and the end "paid".
  // "/bank/codes" leaves an empty name, which asks for the list.
  const [name, end] = exchange.url.pathname.slice(CODES_PATH.length + 1).split('/');
  if (!name) {
    const payable = codes.filter((code) => canBePaid(code, world.now()));
    return sendJson(exchange, payable.map(describeCode));
  }
  const code = codes.find(({ id }) => id === name || `${id}.png` === name);
  if (!code) return sendStatus(exchange, 404);
  if (end === 'paid' || end === 'failed') {
    endPayNowCode(world, code, end);
    return sendStatus(exchange, 204);
  }
  sendFile(exchange, name, await toBuffer(`PAYNOW-${code.id}`, { width: 480, margin: 2 }));
}

function describeCode({ id, receiver, number, amount, currency }: PayNowCode) {
  return { id, receiver: `${receiver} (${number})`, amount: toMajor(amount), currency };
}
