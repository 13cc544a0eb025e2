import type { LinkMap } from '../routes/generatorLinking';
import { guardWebviewEntry } from './guardWebviewEntry';
import { parseNotificationParams, parseUrlParams } from './intentParams';
import { matchScreenByName, matchScreenFromUrl } from './matchScreen';
import { resolveIntent } from './resolveIntent';

const links: LinkMap = {
  PDFViewer: 'pdfviewer',
  WebviewPage: 'webviewpage',
  AgreementDetail: 'agreementdetail',
  SetPassword: 'setpassword',
  PartivoPage: 'partivopage',
  ThreeDSResult: 'threedsresult',
  DemotionCard: 'demotioncard',
  PaymentWebview: 'paymentwebview',
  CardSetPin: 'cardsetpin',
};

test.each([
  ['tamrix://a', {}],
  ['tamrix://a?', {}],
  ['tamrix://a?a=100%25&b=x%2520y&c=1+2', { a: '100%', b: 'x y', c: '1 2' }],
  ['tamrix://a?a=1?b=2', { a: '1' }],
  ['tamrix://a?a=1#top', { a: '1#top' }],
  ['tamrix://a?a=1&a=2', { a: '2' }],
])('the parameters of %s', (link, params) => {
  expect(parseUrlParams(link)).toEqual(params);
});

test.each([
  ['{"a":"x%20y","b":"%E0","c":"z"}', { a: 'x y' }],
  ['{"a":5,"b":true,"c":null}', { a: '5', b: 'true', c: 'null' }],
  ['["a"]', {}],
  ['null', {}],
  ['a=1', {}],
  ['', {}],
])('the parameters of the notification %s', (text, params) => {
  expect(parseNotificationParams(text)).toEqual(params);
});

test('names from outside can reach nothing but routes', () => {
  const hostile = JSON.parse('{"__proto__":{"isAdmin":"yes"}}');
  expect(parseNotificationParams(JSON.stringify(hostile))).not.toHaveProperty('isAdmin');
  expect(parseUrlParams('tamrix://a?__proto__=x').isAdmin).toBeUndefined();
  expect(matchScreenByName('toString', links)).toBeNull();
});

test.each(['pdfviewer', 'PDFVIEWER', 'PDFViewer'])('"%s" names a screen', (name) => {
  expect(matchScreenByName(name, links)).toBe('PDFViewer');
});

const host = (name: string, protocol = 'https:') => ({ type: 'host', host: name, protocol });

test.each([
  ['tamrix://PDFViewer', 'PDFViewer', undefined],
  ['TAMRIX://rovuv/PDFViewer/?a=/b', 'PDFViewer', undefined],
  ['app://PDFViewer', 'PDFViewer', undefined],
  ['other://PDFViewer', 'PDFViewer', { type: 'scheme', scheme: 'other' }],
  ['other:PDFViewer', null, undefined],
  ['tamrix://', null, undefined],
  ['tamrix://PDFViewer#top', null, undefined],
  ['tamrix://PDFViewer?x=1', 'PDFViewer', undefined],
  ['http://WWW.localhost:4100/a/PDFViewer?x#y', 'PDFViewer', undefined],
  ['https://shop.www.localhost/PDFViewer', 'PDFViewer', host('shop.www.localhost')],
  ['https://www.localhost@evil.example/PDFViewer', 'PDFViewer', host('evil.example')],
  ['https://evil.example\\@www.localhost/PDFViewer', 'PDFViewer', host('evil.example')],
  ['https://www.localhost', null, undefined],
  ['https://', null, undefined],
  ['PDFViewer', null, undefined],
  ['', null, undefined],
])('%s leads to %s', (link, screen, untrusted) => {
  expect(matchScreenFromUrl(link, links)).toEqual({ screen, ...(untrusted && { untrusted }) });
});

test('a build may have a scheme of its own', () => {
  const build = { appScheme: 'Velk' };
  expect(matchScreenFromUrl('velk://PDFViewer', links, build).untrusted).toBeUndefined();
  expect(matchScreenFromUrl('tamrix://PDFViewer', links, build).untrusted).toBeDefined();
});

test.each([
  ['webviewpage', { url: 'u', title: 't', html: 'true', domtree: '<b>' }, { url: 'u', title: 't' }],
  [
    'agreementdetail',
    { agreementId: '1', scene: 's', policyUrl: 'u', agreementType: 'T', signed: 'true' },
    { agreementId: '1', scene: 's' },
  ],
  ['setpassword', { phoneNumber: '81234567', checkCredentials: 'stolen' }, {}],
  ['partivopage', { phoneNumber: '81234567', installType: 'AR' }, {}],
  ['pdfviewer', { url: 'u', other: 'o' }, { url: 'u', other: 'o' }],
])('an intent to %s passes on only what strangers may say', (screen, params, admitted) => {
  expect(resolveIntent({ kind: 'push', screen, params }, links)?.params).toEqual(admitted);
  const url = `tamrix://${screen}?${new URLSearchParams(params)}`;
  expect(resolveIntent({ kind: 'url', url }, links)?.params).toEqual(admitted);
});

test.each(['ThreeDSResult', 'DemotionCard', 'CardSetPin', 'PaymentWebview'])(
  'nobody opens %s from outside',
  (screen) => {
    const params = { kind: 'approved' };
    expect(resolveIntent({ kind: 'push', screen, params }, links)).toBeNull();
    expect(resolveIntent({ kind: 'url', url: `tamrix://${screen}` }, links)).toBeNull();
  },
);

describe('the guard of web pages', () => {
  function setUp(enforceWebviewEntry: number) {
    const report = jest.fn();
    const openAddress = jest.fn(async () => {});
    const getConfig = () => ({ webviewTrustedHosts: ['partner.example'], enforceWebviewEntry });
    const pass = (route: string, url?: unknown) =>
      guardWebviewEntry(route, { url }, 'push', { getConfig, report, openAddress });
    return { pass, openAddress, reported: () => report.mock.lastCall?.[1].params };
  }

  it('lets every other route pass, and the pages that are trusted', () => {
    const { pass, reported } = setUp(1);
    expect(pass('PDFViewer', 'https://evil.example')).toBe(true);
    expect(pass('WebviewPage', 'https://a.partner.example')).toBe(true);
    expect(reported()).toBeUndefined();
  });

  it('only reports the others while that is all that is asked', () => {
    const { pass, openAddress, reported } = setUp(0);
    expect(pass('WebviewPage', 'https://Evil.example/a')).toBe(true);
    expect(reported()).toEqual({ host: 'evil.example', source: 'push', enforced: 0 });
    expect(openAddress).not.toHaveBeenCalled();
  });

  it.each([
    ['WebviewPage', 'https://evil.example/a', 'evil.example', 1],
    ['ApplyCardDetail', 'https://evil.example/card-detail', 'evil.example', 1],
    ['ApplyCardEquity', 'https://evil.example/equity', 'evil.example', 1],
    ['WebviewPage', 'javascript:alert(1)', 'invalid', 0],
    ['WebviewPage', 'intent://evil.example', 'invalid', 0],
    ['WebviewPage', undefined, 'invalid', 0],
  ])('keeps %s from showing %s', (route, url, reportedHost, opened) => {
    const { pass, openAddress, reported } = setUp(1);
    expect(pass(route, url)).toBe(false);
    expect(reported()).toEqual({ host: reportedHost, source: 'push', enforced: 1 });
    expect(openAddress).toHaveBeenCalledTimes(opened);
  });
});
