/*
 * Lets tests and the phone page read the messages sent, order faults, move time on, end all logins
 * or start the world over. Method and path are matched together as one string, so a known path
 * with another method gets 404 like an unknown one. Commands answer 204 without content.
 */
import { letTimePass } from '../letTimePass';
import type { Fault } from '../world/Faults';
import type { World } from '../world/World';
import { type Exchange, readJson, sendJson, sendStatus } from './respond';

export const CONTROL_PATH = '/sandbox/';

/** What tests and the phone page may ask of the sandbox itself, beside the application's calls. */
export async function answerControl(
  exchange: Exchange,
  world: World,
  reset: () => void,
): Promise<void> {
  switch (`${exchange.request.method} ${exchange.url.pathname}`) {
    case 'GET /sandbox/messages':
      return sendJson(exchange, { textMessages: world.textMessages, pushes: world.pushes });
    case 'POST /sandbox/faults': {
      const fault: Fault = await readJson(exchange.request);
      if (typeof fault.path !== 'string') return sendStatus(exchange, 400);
      world.faults.order(fault);
      return sendStatus(exchange, 204);
    }
    case 'POST /sandbox/hours':
      // A missing or unreadable number of hours counts as 0.
      letTimePass(world, Number(exchange.url.searchParams.get('passed')) || 0);
      return sendStatus(exchange, 204);
    case 'POST /sandbox/reset':
      reset();
      return sendStatus(exchange, 204);
    case 'POST /sandbox/logins/end':
      world.logins.endAll();
      return sendStatus(exchange, 204);
    default:
      return sendStatus(exchange, 404);
  }
}
