import type { DemoWallet } from '../wallet/DemoWallet';
import { RELAY_PATH } from '../wallet/Relay';
import { type Exchange, readJson, sendJson, sendStatus } from './respond';

const WALLET_PATH = '/wallet/';

export const isWalletPath = (path: string) => path.startsWith(WALLET_PATH);

/** What the wallet's page asks and tells: its holder decides there what applications get. */
export async function answerWallet(exchange: Exchange, wallet: DemoWallet): Promise<void> {
  const { request, url } = exchange;
  switch (`${request.method} ${url.pathname}`) {
    case `GET ${WALLET_PATH}state`:
      return sendJson(exchange, wallet.describe());
    case `POST ${WALLET_PATH}pairings`: {
      const relayUrl = `ws://127.0.0.1:${request.socket.localPort}${RELAY_PATH}`;
      const { address } = await readJson(request);
      // An offer that was taken already, or a link that is none.
      const isTaken = await wallet.pair(String(address), relayUrl).then(
        () => true,
        () => false,
      );
      return sendStatus(exchange, isTaken ? 204 : 400);
    }
    case `POST ${WALLET_PATH}answers`: {
      const { id, isAccepted, account } = await readJson(request);
      await wallet.answer(Number(id), isAccepted === true, String(account));
      return sendStatus(exchange, 204);
    }
    default:
      return sendStatus(exchange, 404);
  }
}
