/*
 * Checks the texts copied from a record: the curl command by running it in a real shell, the full
 * text by its exact blocks. The last test plants one secret in many places and expects none of
 * them in a redacted copy.
 */
import { execFileSync } from 'node:child_process';
import type { InspectorRecord } from '@/engine/inspector/inspectorStore';
import { buildCurl, buildText } from './copyTexts';

/**
 * The start time is built from local parts, so the expected 09:05:03.007 holds in any time zone.
 * There is no wireResponseData, which the wire case below relies on.
 */
const request: InspectorRecord = {
  id: '1',
  kind: 'http',
  source: 'RN',
  screen: 'Home',
  startTime: new Date(2024, 0, 1, 9, 5, 3, 7).getTime(),
  method: 'POST',
  url: 'https://example.com/pay',
  requestHeaders: { 'X-Mode': '21' },
  requestData: { token: 'abc' },
  wireRequestData: 'cipher',
  responseData: 'done',
};

/** The arguments that the shell hands to the command. */
function argumentsInShell(command: string): string[] {
  // A shell function named curl takes the program's place, so nothing is sent. It ends each
  // argument with a NUL, which no argument can contain, so line breaks inside one don't split it.
  const script = `curl() { printf '%s\\0' "$@"; }\n${command}`;
  // The last NUL leaves an empty piece behind it, which slice drops.
  return execFileSync('sh', ['-c', script]).toString().split('\0').slice(0, -1);
}

// Windows has no such shell.
const itInShell = process.platform === 'win32' ? it.skip : it;

// Quotes, expansions and a separator after a line break: the shell would change or run these if
// they were quoted badly.
itInShell.each(["it's", "''", '$HOME `id` $(id) \\ "x" !! *', 'two\nlines; id & 李'])(
  'a copied command runs in a shell as it stands: %j',
  (odd) => {
    // Only the header with a text value is expected back; the undefined one and the list yield no
    // -H.
    const command = buildCurl({
      ...request,
      url: `https://example.com/?q=${odd}`,
      requestHeaders: { 'X-Odd': odd, 'X-None': undefined, 'X-List': [odd] },
      requestData: { name: odd },
    });
    expect(argumentsInShell(command)).toEqual([
      '-X',
      'POST',
      `https://example.com/?q=${odd}`,
      '-H',
      `X-Odd: ${odd}`,
      '-d',
      JSON.stringify({ name: odd }),
    ]);
  },
);

it('leaves values without quotes as they are, and an empty body out', () => {
  expect(buildCurl(request)).toBe(
    `curl -X POST 'https://example.com/pay' \\\n  -H 'X-Mode: 21' \\\n  -d '{"token":"abc"}'`,
  );
  const { url } = request;
  // Without a method the command says GET, and an empty object as body yields no -d.
  expect(buildCurl({ ...request, method: undefined, requestHeaders: {}, requestData: {} })).toBe(
    `curl -X GET '${url}'`,
  );
});

// In the last case the response reads '-', because the plain 'done' must not pass for what
// travelled.
it.each([
  [{ isRaw: false, isWire: false }, 'REQUEST', '{\n  "token": "[REDACTED]"\n}', 'RESPONSE', 'done'],
  [{ isRaw: true, isWire: false }, 'REQUEST', '{\n  "token": "abc"\n}', 'RESPONSE', 'done'],
  [{ isRaw: false, isWire: true }, 'REQUEST（密文）', 'cipher', 'RESPONSE（密文）', '-'],
])('copies what is shown: %j', (view, requestLabel, sent, responseLabel, received) => {
  // Blocks are parted by an empty line. The record has no response headers, so no block for them
  // is expected.
  expect(buildText(request, view).split('\n\n')).toEqual([
    '[POST] https://example.com/pay\n时间: 09:05:03.007\n页面: Home',
    'REQUEST HEADER\n{\n  "X-Mode": "21"\n}',
    `${requestLabel}\n${sent}`,
    `${responseLabel}\n${received}`,
  ]);
});

it.each([false, true])(
  'keeps what is sensitive out of a redacted copy, as it travelled: %s',
  (isWire) => {
    const secret = 'hush';
    // The pin lies in an object within a list, and the otp in JSON text within a string, so
    // redaction has to reach through both.
    const body = { a: { b: [{ pin: secret, text: JSON.stringify({ c: { otp: secret } }) }] } };
    const record: InspectorRecord = {
      ...request,
      url: `https://example.com/pay?userToken=${secret}#password=${secret}`,
      requestHeaders: { Authorization: secret, Cookie: [secret] },
      requestData: body,
      wireRequestData: body,
      responseHeaders: { 'set-cookie': secret },
      responseData: JSON.stringify(body),
      wireResponseData: [body],
    };
    expect(buildText(record, { isRaw: false, isWire })).not.toContain(secret);
    // The same secrets again as a track event, now in its parameters too.
    const event: InspectorRecord = { ...record, kind: 'track', eventParams: body };
    expect(buildText(event, { isRaw: false, isWire })).not.toContain(secret);
  },
);
