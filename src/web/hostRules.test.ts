import { ENV } from '@/engine/environment/env';
import {
  getHost,
  isAllowedHost,
  isFirstPartyHost,
  isTrustedWebviewEntry,
  matchesSuffix,
} from './hostRules';

jest.mock('@/platform/buildSettings', () => ({
  buildSettings: {
    ...jest.requireActual('@/platform/buildSettings').buildSettings,
    baseUrl: 'https://api.velk.example:8443/gateway',
    trustedWebHosts: ['www.velk.example'],
    testWebHosts: ['www.sit.example'],
    firstPartyDomains: ['velk.example'],
    testFirstPartyDomains: ['sit.example'],
  },
}));

const { baseUrl, appMode } = ENV;

afterEach(() => {
  Object.assign(ENV, { baseUrl, appMode });
});

test.each([
  ['HTTPS://User:secret@WWW.Velk.Example:8443/a?b#c', 'www.velk.example'],
  ['http://www.velk.example?x=/', 'www.velk.example'],
  ['https://www.velk.example@evil.example/', 'evil.example'],
  ['https://a@www.velk.example@evil.example', 'evil.example'],
  ['https://evil.example\\@www.velk.example/', 'evil.example'],
  ['https://evil.example#@www.velk.example/', 'evil.example'],
  ['https://evil.example:80@www.velk.example:x', 'www.velk.example'],
  ['https://[::1]/', ''],
  ['https:///www.velk.example', ''],
  ['https:/www.velk.example', ''],
  [' https://www.velk.example', ''],
  ['javascript:https://www.velk.example', ''],
  ['intent://www.velk.example', ''],
  ['about:blank', ''],
  ['', ''],
  [undefined, ''],
])('the host of %s is "%s"', (url, host) => {
  expect(getHost(url)).toBe(host);
});

test('a suffix counts only at the border of a label', () => {
  expect(matchesSuffix('a.velk.example', 'velk.example')).toBe(true);
  expect(matchesSuffix('evilvelk.example', 'velk.example')).toBe(false);
});

test.each([
  // [host, may use the bridge, is the issuer's own, the same two in a test build]
  ['www.velk.example', true, true, true, true],
  ['api.velk.example', true, true, true, true],
  ['shop.velk.example', false, true, false, true],
  ['a.www.velk.example', false, true, false, true],
  ['www.velk.example.evil.example', false, false, false, false],
  ['www.velk.example.', false, false, false, false],
  ['www.sit.example', false, false, true, true],
  ['localhost', false, false, false, false],
  ['', false, false, false, false],
])('%s', (host, allowed, own, allowedInTest, ownInTest) => {
  expect([isAllowedHost(host), isFirstPartyHost(host)]).toEqual([allowed, own]);
  ENV.appMode = 'sit';
  expect([isAllowedHost(host), isFirstPartyHost(host)]).toEqual([allowedInTest, ownInTest]);
});

test('without an app server address, its rule admits nothing', () => {
  ENV.baseUrl = '';
  expect(isAllowedHost('api.velk.example')).toBe(false);
  expect(isAllowedHost('')).toBe(false);
});

test('local addresses are admitted on request alone', () => {
  const local = ['localhost', '127.0.0.1', '10.1.2.3', '192.168.0.999', '172.16.0.1', '172.31.0.1'];
  const other = ['172.15.0.1', '172.32.0.1', '10.1.2', '10.1.2.3.evil.example', '11.0.0.1'];
  expect(local.filter((host) => isAllowedHost(host, true))).toEqual(local);
  expect(other.filter((host) => isAllowedHost(host, true))).toEqual([]);
  expect(local.filter((host) => isAllowedHost(host))).toEqual([]);
});

test.each([
  ['https://www.velk.example/page', [], true],
  ['https://deep.shop.velk.example', null, true],
  ['https://a.partner.example', [7, null, ' Partner.Example '], true],
  ['https://evilpartner.example', ['partner.example'], false],
  ['https://anybody.com.sg', [' COM.SG '], false],
  ['https://a.example', ['example'], false],
  ['https://a.my_shop.example', ['my_shop.example'], false],
  ['https://a.partner.example', 'partner.example', false],
  ['partner.example', ['partner.example'], false],
  ['https://partner.example\\.velk.example', [], false],
  [['https://www.velk.example'], [], false],
])('entry %s with the suffixes %j: %s', (url, suffixes, trusted) => {
  expect(isTrustedWebviewEntry(url, suffixes)).toBe(trusted);
});
