import { guardWebviewEntry, type IntentSource } from './guardWebviewEntry';

jest.mock('@/platform/buildSettings', () => ({
  buildSettings: {
    ...jest.requireActual('@/platform/buildSettings').buildSettings,
    trustedLinkHost: 'links.example',
  },
}));

describe('the guard of web pages', () => {
  function setUp(enforceWebviewEntry: number) {
    const report = jest.fn();
    const openAddress = jest.fn(async () => {});
    const getConfig = () => ({ webviewTrustedHosts: ['partner.example'], enforceWebviewEntry });
    const pass = (route: string, url?: unknown, source: IntentSource = 'push') =>
      guardWebviewEntry(route, { url }, source, { getConfig, report, openAddress });
    return { pass, openAddress, reported: () => report.mock.lastCall?.[1].params };
  }

  it('lets every other route pass, and the pages that are trusted', () => {
    const { pass, reported } = setUp(1);
    expect(pass('CardDetail', 'https://evil.example')).toBe(true);
    expect(pass('WebviewPage', 'https://a.partner.example')).toBe(true);
    // The system would bring it straight back.
    expect(pass('WebviewPage', 'https://links.example/a')).toBe(true);
    expect(reported()).toBeUndefined();
  });

  it('only reports the others while that is all that is asked', () => {
    const { pass, openAddress, reported } = setUp(0);
    expect(pass('WebviewPage', 'https://Evil.example/a')).toBe(true);
    expect(reported()).toEqual({ host: 'evil.example', source: 'push', enforced: 0 });
    expect(openAddress).not.toHaveBeenCalled();
  });

  it('shows no document of a stranger for a link, whatever is asked', () => {
    const { pass, openAddress } = setUp(0);
    const document = 'https://evil.example/Your%20bill.pdf';
    expect(pass('PDFViewer', document)).toBe(true);
    expect(pass('PDFViewer', undefined, 'deeplink')).toBe(true);
    expect(pass('PDFViewer', 'https://a.partner.example/a.pdf', 'deeplink')).toBe(true);
    expect(openAddress).not.toHaveBeenCalled();
    expect(pass('PDFViewer', document, 'deeplink')).toBe(false);
    expect(openAddress).toHaveBeenCalledWith(document);
  });

  it.each([
    ['WebviewPage', 'https://evil.example/a', 'evil.example', 1],
    ['PDFViewer', 'https://evil.example/a.pdf', 'evil.example', 1],
    ['ApplyCardDetail', 'https://evil.example/card-detail', 'evil.example', 1],
    ['ApplyCardEquity', 'https://evil.example/equity', 'evil.example', 1],
    ['WebviewPage', 'https://a.links.example', 'a.links.example', 1],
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
