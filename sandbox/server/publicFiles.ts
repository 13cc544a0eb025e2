/*
 * Serves the application's static files from the public directory, besides two that are made in
 * code: the parental consent form and the dictionary. `sendResizedImage` checks an address's
 * signature and then hands the image's path to `sendPublicFile`. `readFileInside` does the reading
 * and keeps it within the given directory.
 */
import { createHash, createHmac } from 'node:crypto';
import { existsSync, readFileSync, statSync } from 'node:fs';
import { join, resolve, sep } from 'node:path';
import { dictionary } from '../areas/reference-data/dictionary';
import { writePdf } from '../wire/writePdf';
import { type Exchange, sendFile, sendStatus } from './respond';

export const STATIC_PATH = '/velk-public/app/rn';
export const IMAGE_SERVICE_PATH = '/thumbor/';

const DICTIONARY = '/zelvor_case_approve.json';
const publicDirectory = join(__dirname, '..', 'public');

/** Filled in and signed by a parent, it goes with the application of a minor. */
const PARENTAL_CONSENT = '/parent-consent-download.pdf';
const parentalConsent = [
  'PARENTAL CONSENT',
  '',
  'I am a parent or the legal guardian of the applicant named below. I have read the',
  'terms of the card, and agree that the applicant holds one.',
  '',
  ...['Applicant', 'Identity number', 'Parent or guardian', 'Signature', 'Date'].flatMap(
    (field) => [`${field}:`.padEnd(24) + '_'.repeat(40), ''],
  ),
];

export function sendPublicFile(exchange: Exchange, path: string): void {
  const content =
    path === PARENTAL_CONSENT ? writePdf(parentalConsent) : readFileInside(publicDirectory, path);
  if (path === DICTIONARY) sendDictionary(exchange);
  else if (content) sendFile(exchange, path, content);
  else sendStatus(exchange, 404);
}

/** The dictionary goes out whole once; after that its tag tells the caller that nothing changed. */
function sendDictionary(exchange: Exchange): void {
  const text = JSON.stringify(dictionary);
  // The tag comes from the content, so it stays the same until the dictionary changes. Its quotes
  // belong to the ETag format and are compared too.
  const tag = `"${createHash('sha256').update(text).digest('hex').slice(0, 16)}"`;
  exchange.response.setHeader('ETag', tag);
  if (exchange.request.headers['if-none-match'] === tag) sendStatus(exchange, 304);
  else sendFile(exchange, DICTIONARY, text);
}

/**
 * Stands in for the service that resizes images: it checks the signed address and sends the image
 * at its own size.
 */
export function sendResizedImage(exchange: Exchange, signingKey: string): void {
  const address = exchange.url.pathname.slice(IMAGE_SERVICE_PATH.length) + exchange.url.search;
  const [signature = '', ...rest] = address.split('/');
  // Everything after the first slash is signed, including the query, so a change to any of it
  // needs a new signature.
  const signed = rest.join('/');
  const expected = createHmac('sha1', signingKey).update(signed).digest('base64');
  // The signature stands in a path, so it uses the URL alphabet of Base64: "-" for "+" and "_" for
  // "/". The "=" padding stays.
  const isSigned = signature === expected.replaceAll('+', '-').replaceAll('/', '_');
  // What follows the static path names the file: "300x200/velk-public/app/rn/a.png" leaves
  // "/a.png". The size before it is ignored.
  const image = signed.slice(signed.indexOf(STATIC_PATH) + STATIC_PATH.length);
  if (isSigned) sendPublicFile(exchange, image);
  else sendStatus(exchange, 403);
}

export function readFileInside(directory: string, path: string): Buffer | undefined {
  const root = resolve(directory);
  const file = join(root, decodeURIComponent(path));
  // `join` has resolved any ".." by now, so a path that climbs out no longer starts with the root.
  // The separator keeps out a neighbour such as "public-old", which shares the root's first
  // letters.
  if (!file.startsWith(root + sep)) return undefined;
  return existsSync(file) && statSync(file).isFile() ? readFileSync(file) : undefined;
}
