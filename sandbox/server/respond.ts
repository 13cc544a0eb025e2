/*
 * Reads request bodies and writes answers for the sandbox's handlers, which pass around one
 * `Exchange` per request. The three senders all end in `send`, which stamps the answer with the
 * sandbox's clock and closes it, so a handler may send only once. `allowApplicationOrigin` only
 * sets headers and has to run before any sender.
 */
import type { IncomingMessage, OutgoingHttpHeaders, ServerResponse } from 'node:http';
import { extname } from 'node:path';

export type Exchange = {
  request: IncomingMessage;
  response: ServerResponse;
  url: URL;
  /** The sandbox's clock. Every answer tells its time, by which the application sets its own. */
  now: () => Date;
};

const LARGEST_BODY = 30 * 1024 * 1024;

const contentTypes: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
};

export async function readBody(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    // Checked while the body arrives, so reading stops at the first chunk beyond 30 MiB instead of
    // collecting the rest.
    if (size > LARGEST_BODY) throw new Error('The request is too large.');
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}

/** What the demo pages and the tests send; nothing of it is sealed. */
export async function readJson(request: IncomingMessage) {
  return JSON.parse((await readBody(request)).toString('utf8'));
}

export function sendJson(exchange: Exchange, value: unknown): void {
  send(exchange, 200, { 'Content-Type': 'application/json; charset=utf-8' }, JSON.stringify(value));
}

export function sendFile(exchange: Exchange, name: string, content: Buffer | string): void {
  // The type follows the name's ending, so callers pass a name even for content made in memory:
  // "code.png" gives "image/png". Unknown endings go out as plain bytes.
  const type = contentTypes[extname(name)] ?? 'application/octet-stream';
  send(exchange, 200, { 'Content-Type': type }, content);
}

export function sendStatus(exchange: Exchange, status: number): void {
  send(exchange, status);
}

function send(
  { response, now }: Exchange,
  status: number,
  headers: OutgoingHttpHeaders = {},
  content?: Buffer | string,
): void {
  // Setting `Date` here replaces the one Node would add from the machine's clock. Headers set
  // earlier on the response are kept and sent along.
  response.writeHead(status, { Date: now().toUTCString(), ...headers });
  response.end(content);
}

/** Lets the application call from the origin of its own development server. */
export function allowApplicationOrigin({ request, response }: Exchange): void {
  const { origin } = request.headers;
  if (!origin || !/^https?:\/\/(localhost|127\.0\.0\.1)(:\d+)?$/.test(origin)) return;
  response.setHeader('Access-Control-Allow-Origin', origin);
  // The answer differs by origin, so caches mustn't give one origin's answer to another.
  response.setHeader('Vary', 'Origin');
  // Scripts from another origin can't read these two headers unless they are named here.
  response.setHeader('Access-Control-Expose-Headers', 'Date, ETag');
  // What follows matters only to a browser's preflight request; it allows whichever headers the
  // browser asks for and lets it remember that for 600 seconds.
  if (request.method !== 'OPTIONS') return;
  response.setHeader('Access-Control-Allow-Methods', 'GET, POST, PUT');
  response.setHeader(
    'Access-Control-Allow-Headers',
    request.headers['access-control-request-headers'] ?? '',
  );
  response.setHeader('Access-Control-Max-Age', '600');
}
