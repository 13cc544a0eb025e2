import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { writePdf } from '../wire/writePdf';
import { readFileInside } from './publicFiles';
import { type Exchange, sendFile, sendStatus } from './respond';

const SITE_PATH = '/site';
const PORTAL_PATH = '/portal';
/** The pages made for the application, which it also finds beside the app server. */
const H5_PATH = '/h5';
/** Pages of the static-content server. */
const EXTERNAL_PATH = '/velk-public/external';
/** Faces of cards beside them. */
const CARDS_PATH = '/velk-public/cards';
/** Pages on which outside parties take payments. */
const GATEWAY_PATHS = ['/fomopay', '/triplea', '/unionpay'];
/** What they share with the application. */
const SHARED_FILES = ['/webFrame.js', '/fonts/Roboto.woff2'];
/** Addresses at which the one text of the terms is found too. */
const TERMS_PATHS = ['/portal/terms-and-conditions', '/site/pay-and-receive-terms'];
/** Shown for every page that nobody has written. */
const ANY_PAGE = '/site/any-page.html';

const pagesDirectory = join(__dirname, '..', 'pages');
const sharedDirectory = join(__dirname, '..', '..', 'public');
/** Stands around the content of every page. */
const frame = readFileSync(join(pagesDirectory, 'siteFrame.html'), 'utf8');

export function isWebSitePath(path: string): boolean {
  const isBelow = (site: string) => path === site || path.startsWith(`${site}/`);
  const sites = [SITE_PATH, PORTAL_PATH, H5_PATH, EXTERNAL_PATH, CARDS_PATH, ...GATEWAY_PATHS];
  return SHARED_FILES.includes(path) || sites.some(isBelow);
}

/** The issuer's web sites: pages that the application shows, and that may talk to it. */
export function sendWebSite(exchange: Exchange): void {
  const file = fileOf(exchange.url.pathname);
  const directory = SHARED_FILES.includes(file) ? sharedDirectory : pagesDirectory;
  const content = readFileInside(directory, file) ?? anyDocument(file);
  if (content) sendFile(exchange, file, file.endsWith('.html') ? inFrame(content) : content);
  else sendStatus(exchange, 404);
}

/** What the site links to as a document, and nobody has written. */
function anyDocument(file: string): Buffer | undefined {
  if (!file.endsWith('.pdf')) return undefined;
  return writePdf(['The sandbox has no document of its own for this address:', file]);
}

function inFrame(content: Buffer): string {
  return frame.replace('{{content}}', () => content.toString());
}

function fileOf(path: string): string {
  if (path === SITE_PATH || path === PORTAL_PATH) return `${path}/index.html`;
  if (/\.\w+$/.test(path)) return path;
  if (TERMS_PATHS.includes(path)) return `${SITE_PATH}/terms.html`;
  if (path.startsWith(H5_PATH)) return pageOf(SITE_PATH + path);
  // The portal names the language in the path of some pages, which all hold both.
  return pageOf(path.replace(/^\/portal\/(en|zh)\//, `${PORTAL_PATH}/`));
}

/** The page at the path, else the nearest above it, which then tells by the address what is meant. */
function pageOf(path: string): string {
  if (path === '') return ANY_PAGE;
  const page = `${path}.html`;
  return existsSync(join(pagesDirectory, page))
    ? page
    : pageOf(path.slice(0, path.lastIndexOf('/')));
}

/**
 * The site's address for a caller who reaches this server at `origin`. It has a host name of its own,
 * as a real site does; browsers find everything below "localhost" on this machine.
 */
export function siteAddress(origin: string): string {
  const site = new URL(SITE_PATH, origin);
  if (site.hostname === 'localhost') site.hostname = 'www.localhost';
  return site.href;
}
