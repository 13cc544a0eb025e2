import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Exchange, readBody, sendFile, sendStatus } from './respond';

/** The site of a partner who greets holders of the premium card. */
export const PARTNER_PATH = '/partner';

const EXPECTED = ['cardNumber', 'timeStamp', 'userId', 'msgId', 'usageID'];

const page = readFileSync(join(__dirname, '..', 'pages', 'partner.html'), 'utf8');

/** The partner's page is fetched with a form that says whose card it is for. */
export async function sendPartnerPage(exchange: Exchange): Promise<void> {
  const form = (await readBody(exchange.request)).toString('utf8');
  const fields = Object.fromEntries(
    [...form.matchAll(/name="(\w+)"\r\n\r\n(.*)\r\n/g)].map(([, name, value]) => [name, value]),
  );
  if (EXPECTED.some((name) => !fields[name])) return sendStatus(exchange, 400);
  sendFile(exchange, 'partner.html', page.replaceAll('{{origin}}', exchange.url.origin));
}
