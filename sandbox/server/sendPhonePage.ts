import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { DEMO_PASSWORD } from '../world/demoCustomers';
import { type Exchange, sendFile } from './respond';

const page = readFileSync(join(__dirname, '..', 'pages', 'phone.html'), 'utf8');

/** Shows the application at a phone's size, with the demo sign-in and its messages beside it. */
export function sendPhonePage(exchange: Exchange, applicationAddress: string): void {
  const text = page
    .replaceAll('{{application}}', applicationAddress)
    .replaceAll('{{password}}', DEMO_PASSWORD);
  sendFile(exchange, 'phone.html', text);
}
