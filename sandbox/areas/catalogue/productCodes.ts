import { siteAddress } from '../../server/webSite';

/** What the QR codes of the people say who bring new applications. The text of a code is its name here. */
const codes = {
  'VELK-S-1007': { scanType: 1, agentCode: 'S1007' },
  'VELK-A-2044': { scanType: 2, agentCode: 'A2044' },
  'VELK-M-3310': { scanType: 3, agentCode: 'M3310' },
} as const;

/** Reads a scanned code: an application that somebody referred, or a page. Nothing for other codes. */
export function readProductCode(text: string, origin: string) {
  const site = siteAddress(origin);
  if (text.startsWith(site)) return { action: '2', actionUrl: text };
  if (!Object.hasOwn(codes, text)) return undefined;

  const code = codes[text as keyof typeof codes];
  if (code.scanType !== 1) return { action: '1', ...code };
  const actionUrl = `${site}/h5/card-detail/everyday?productId=12&channelCreditCardId=21`;
  return { action: '1', ...code, actionUrl, appRoute: 'ApplyCardDetail' };
}
