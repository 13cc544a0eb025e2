/*
 * Checks how a push message or a link becomes a screen with parameters, one step at a time and
 * then as a whole. The first tables cover the reading of parameters and the matching of names and
 * addresses. The later ones run resolveIntent, which joins those steps, filters the parameters,
 * refuses closed screens and falls back to a web page. Nothing is rendered: the functions get a
 * fixed link map and are judged by what they return.
 */
import type { LinkMap } from '../routes/generatorLinking';
import { parseNotificationParams, parseUrlParams } from './intentParams';
import { matchScreenByName, matchScreenFromUrl } from './matchScreen';
import { resolveIntent } from './resolveIntent';

jest.mock('@/platform/buildSettings', () => ({
  buildSettings: {
    ...jest.requireActual('@/platform/buildSettings').buildSettings,
    walletRedirectUrl: 'https://www.localhost',
  },
}));

/**
 * Closed screens such as ThreeDSResult are listed on purpose: their names match here, so a null
 * for them comes from the closed list and not from an unknown name.
 */
const links: LinkMap = {
  PDFViewer: 'pdfviewer',
  WebviewPage: 'webviewpage',
  AgreementDetail: 'agreementdetail',
  PartivoPage: 'partivopage',
  ResultPage: 'resultpage',
  ThreeDSResult: 'threedsresult',
  DemotionCard: 'demotioncard',
  PaymentWebview: 'paymentwebview',
  CardSetPin: 'cardsetpin',
  TabBar: 'tabbar',
  Pay: 'pay',
};

// In the third row, URLSearchParams turns "x%2520y" into "x%20y", and the second decoding makes it
// "x y". Only the text between the first and the second question mark is read, which is why "b=2"
// is lost, and a fragment stays part of the last value.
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

// "%E0" is no complete UTF-8 sequence, so decodeURIComponent throws there: "a" has been stored by
// then, while "c" is never reached. Values that aren't strings pass through String, so null
// becomes "null". An array or text that isn't JSON gives no parameters.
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
  // JSON.parse makes "__proto__" an own property, so it survives being written out again and
  // reaches the parser as an ordinary name.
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

// Schemes are compared in lower case, and the one passed in replaces the default, which then
// counts as foreign.
test('a build may have a scheme of its own', () => {
  const build = { appScheme: 'Velk' };
  expect(matchScreenFromUrl('velk://PDFViewer', links, build).untrusted).toBeUndefined();
  expect(matchScreenFromUrl('tamrix://PDFViewer', links, build).untrusted).toBeDefined();
});

// Each row holds the screen, what the push carries and what is left of it. A result page still
// opens, but with none of the texts that the push wanted it to show.
test.each([
  ['webviewpage', { url: 'u', title: 't', html: 'true', domtree: '<b>' }, { url: 'u', title: 't' }],
  [
    'agreementdetail',
    { agreementId: '1', scene: 's', policyUrl: 'u', agreementType: 'T', signed: 'true' },
    { agreementId: '1', scene: 's' },
  ],
  ['resultpage', { status: 'success', title: 'Paid', price: '900' }, {}],
  ['partivopage', { phoneNumber: '81234567', installType: 'AR' }, {}],
  ['pdfviewer', { url: 'u', title: 't' }, { url: 'u', title: 't' }],
])(
  'a push to %s brings nothing that is the application’s own to say',
  (screen, params, admitted) => {
    expect(resolveIntent({ kind: 'push', screen, params }, links)?.params).toEqual(admitted);
  },
);

// The document pattern looks only at what precedes the query and ignores case: "/terms.PDF?v=2" is
// a document, "/faq?of=terms.pdf" a page. Web addresses fall back to a page only over https and on
// one of the link hosts.
test.each([
  ['https://www.localhost/en/privacy-policy?a=1#b', 'WebviewPage'],
  ['https://www.localhost/terms.PDF?v=2', 'PDFViewer'],
  ['https://www.localhost/faq?of=terms.pdf', 'WebviewPage'],
  // It names a screen that stays closed, and the web site has its own page of that name.
  ['https://WWW.localhost/ThreeDSResult', 'WebviewPage'],
  ['https://www.localhost/en/', 'WebviewPage'],
  // Wallets lead back by it.
  ['https://www.localhost', undefined],
  ['https://www.localhost/?wc=1', undefined],
  ['http://www.localhost/faq', undefined],
  ['https://evil.example/faq', undefined],
  ['https://www.localhost@evil.example/faq', undefined],
  ['tamrix://www.localhost/faq', undefined],
])('the page %s opens in %s', (url, screen) => {
  const target = screen ? { screen, rawScreen: screen, params: { url } } : null;
  expect(resolveIntent({ kind: 'url', url }, links)).toEqual(target);
});

// Receive stays a parameter of the tabs, whereas Pay is lifted to the screen of its own, and its
// parameters are emptied.
test.each([
  ['Receive', 'TabBar', { screen: 'Receive' }],
  ['Pay', 'Pay', {}],
])('whoever names the tab "%s" opens %s', (tab, screen, params) => {
  const push = { kind: 'push', screen: 'tabbar', params: { screen: tab } } as const;
  expect(resolveIntent(push, links)).toMatchObject({ screen, params });
  const link = { kind: 'url', url: `tamrix://tabbar?screen=${tab}` } as const;
  expect(resolveIntent(link, links)).toMatchObject({ screen, params });
});

test.each(['ThreeDSResult', 'DemotionCard', 'CardSetPin', 'PaymentWebview'])(
  'nobody opens %s from outside',
  (screen) => {
    const params = { kind: 'approved' };
    expect(resolveIntent({ kind: 'push', screen, params }, links)).toBeNull();
    // A closed name in a web link could still open as a page; with this scheme, that way out is
    // refused as well.
    expect(resolveIntent({ kind: 'url', url: `tamrix://${screen}` }, links)).toBeNull();
  },
);
