import { join } from 'node:path';
import { readFileInside } from './publicFiles';
import { type Exchange, sendFile, sendStatus } from './respond';

const SITE_PATH = '/site';
const FRAME_SCRIPT = '/webFrame.js';

const pagesDirectory = join(__dirname, '..', 'pages');
const sharedDirectory = join(__dirname, '..', '..', 'public');

export function isWebSitePath(path: string): boolean {
  return path === SITE_PATH || path.startsWith(`${SITE_PATH}/`) || path === FRAME_SCRIPT;
}

/** The issuer's web site: pages that the application shows, and that may talk to it. */
export function sendWebSite(exchange: Exchange): void {
  const file = fileOf(exchange.url.pathname);
  const directory = file === FRAME_SCRIPT ? sharedDirectory : pagesDirectory;
  const content = readFileInside(directory, file);
  if (content) sendFile(exchange, file, content);
  else sendStatus(exchange, 404);
}

function fileOf(path: string): string {
  if (path === SITE_PATH) return `${SITE_PATH}/index.html`;
  return /\.\w+$/.test(path) ? path : `${path}.html`;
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
