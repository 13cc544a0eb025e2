import { type Exchange, readBody, sendFile, sendStatus } from './respond';

/** The site of a partner who greets holders of the premium card. */
export const PARTNER_PATH = '/partner';

const EXPECTED = ['cardNumber', 'timeStamp', 'userId', 'msgId', 'usageID'];

/** The partner's page is fetched with a form that says whose card it is for. */
export async function sendPartnerPage(exchange: Exchange): Promise<void> {
  const form = (await readBody(exchange.request)).toString('utf8');
  const fields = Object.fromEntries(
    [...form.matchAll(/name="(\w+)"\r\n\r\n(.*)\r\n/g)].map(([, name, value]) => [name, value]),
  );
  if (EXPECTED.some((name) => !fields[name])) return sendStatus(exchange, 400);
  sendFile(
    exchange,
    'partner.html',
    `<!doctype html><meta name="viewport" content="width=device-width, initial-scale=1">
    <title>Lounges</title><body style="font-family: sans-serif; padding: 16px">
    <h1>Welcome to our lounges</h1><p>Show this page with your card at the door.</p>`,
  );
}
