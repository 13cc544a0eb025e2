/*
 * Answers the application's calls from tables that the areas of the sandbox fill, one for calls
 * that need no sign-in and one for those that do. `answerAppCall` opens the envelope, lets
 * `handle` find and run the call, and wraps the result or the failure in one answer. That answer
 * is sealed again if the request came encrypted. Faults ordered by tests can refuse the call,
 * distort its data or cut the connection. The tables are built once, when the module loads.
 */
import type { Area, Call } from '../areas/Area';
import { allAreas } from '../areas/allAreas';
import { Fields } from '../areas/Fields';
import { answerCode, Refusal } from '../wire/answerCodes';
import { distort } from '../wire/distort';
import { type Language, readLanguage, type Text } from '../wire/Language';
import { type OpenedEnvelope, openEnvelope } from '../wire/openEnvelope';
import { type Answer, sealAnswer } from '../wire/sealAnswer';
import type { Fault } from '../world/Faults';
import { loggedOut } from '../world/Logins';
import type { World } from '../world/World';
import { type Exchange, readBody, sendJson } from './respond';

const openCalls = mergeTables((area) => area.open);
const signedInCalls = mergeTables((area) => area.signedIn);

/** The folder of `sandbox/areas` that answers the path, if any does. */
export function areaOf(path: string): string | undefined {
  const answers = ([, { open = {}, signedIn = {} }]: [string, Area]) =>
    path in open || path in signedIn;
  return Object.entries(allAreas).find(answers)?.[0];
}

/** Answers a call of the application; gives the code for the log. */
export async function answerAppCall(
  exchange: Exchange,
  world: World,
  fault: Fault | undefined,
): Promise<number> {
  const path = exchange.url.pathname;
  const language = readLanguage(exchange.request.headers);
  const text = (await readBody(exchange.request)).toString('utf8');
  // Declared outside the `try` because the answer needs it after a failure too: a refused call is
  // sealed if its envelope could be opened, and goes out plain if opening itself failed.
  let envelope: OpenedEnvelope | undefined;
  let answer: Answer;
  try {
    envelope = openEnvelope(text, path, world.settings, world.nonces, world.now());
    // Ordered refusals come after the envelope is open, so they are sealed as the call's real
    // answer would be, but before `handle`, so the call changes nothing.
    if (fault?.code) throw new Refusal(fault.code, fault.msg ?? 'A fault ordered by a test.');
    // The result isn't awaited, so calls have to return their data directly and not as a promise.
    const data = handle(path, envelope, exchange, world, language);
    const sent = fault?.distortion ? distort(data, fault.distortion) : data;
    // JSON leaves out fields that are undefined; null keeps `data` in the answer of a call that
    // returns nothing.
    answer = { code: answerCode.success, msg: 'success', data: sent ?? null };
  } catch (error) {
    answer = describeFailure(error, language);
  }
  // By now the call has run and its changes to the world stay, though the application never learns
  // of them.
  if (fault?.unanswered) breakOff(exchange);
  else sendJson(exchange, envelope?.encrypted ? sealAnswer(answer, world.settings) : answer);
  return answer.code;
}

/** Browsers send a call again whose connection ends before any answer, but not once one has begun. */
function breakOff({ request, response }: Exchange): void {
  // Promises 1000 bytes, sends one and then destroys the socket, so the caller sees an answer that
  // began and broke off.
  response.writeHead(200, { 'Content-Length': 1000 });
  response.write('{', () => request.socket.destroy());
}

function handle(
  path: string,
  envelope: OpenedEnvelope,
  exchange: Exchange,
  world: World,
  language: Language,
): unknown {
  const call: Call = {
    world,
    fields: new Fields(envelope.body),
    query: exchange.url.searchParams,
    device: envelope.device,
    language,
    origin: exchange.url.origin,
    now: world.now(),
  };
  const openCall = openCalls[path];
  if (openCall) return openCall(call);

  const { token } = envelope;
  const userId = world.logins.userIdOf(token);
  const customer = world.customers.find((candidate) => candidate.userId === userId);
  // One refusal covers a missing token, a token without a login and a login whose customer isn't
  // in this world.
  if (!token || !customer) throw new Refusal(answerCode.loginUnknown, loggedOut);
  customer.language = language;
  // A path that neither table knows gives undefined here, which goes out as a success with null
  // data.
  return signedInCalls[path]?.({ ...call, customer, token });
}

const unexpected: Text = {
  en: 'Something went wrong. Please try again later.',
  zh: '出了点问题，请稍后再试。',
};

function describeFailure(error: unknown, language: Language): Answer {
  if (error instanceof Refusal) {
    const { code, text, data } = error;
    return { code, msg: typeof text === 'string' ? text : text[language], data };
  }
  // Only a `Refusal` carries words meant for the customer. Anything else is logged here, and the
  // caller gets a general text.
  console.error(error);
  return { code: answerCode.serverFault, msg: unexpected[language], data: null };
}

/** Two areas that claim one path would hide each other, so the server doesn't start. */
function mergeTables<Table extends object>(
  tableOf: (area: Area) => Table | undefined,
): Partial<Table> {
  const entries = Object.values(allAreas).flatMap((area) => Object.entries(tableOf(area) ?? {}));
  const paths = entries.map(([path]) => path);
  // A path whose first position isn't its own has come before: in ["/a", "/b", "/a"] the last has
  // index 2 but is first found at 0, so "/a" is reported.
  const twice = paths.find((path, index) => paths.indexOf(path) !== index);
  if (twice) throw new Error(`Two areas of the sandbox answer ${twice}.`);
  return Object.fromEntries(entries) as Partial<Table>;
}
