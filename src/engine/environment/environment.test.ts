import {
  listTestTexts,
  readDeploymentSettings,
  readPackagingSettings,
  requireSettings,
  settingsToPack,
} from '../../../deploymentSettings';
import { ENV } from './env';
import { EXTERNAL_URLS } from './externalUrls';
import { pageAddress } from './pageAddress';

describe('deployment settings', () => {
  it('takes a value from its variable, lists included, and the rest from the defaults', () => {
    const settings = readDeploymentSettings({
      VELK_BASE_URL: 'https://api.example.com',
      VELK_MAIN_WEB_URL: 'https://www.example.com',
      VELK_UNION_PAY_PRODUCT_CODES: ' AAA001,BBB002 ,',
    });

    expect(settings.baseUrl).toBe('https://api.example.com');
    expect(settings.pagesUrl).toBe('https://api.example.com');
    expect(settings.unionPayProductCodes).toEqual(['AAA001', 'BBB002']);
    expect(settings.buildNumber).toBe('153');
  });

  it('trusts no other host than that of the main web site unless told to', () => {
    const settings = readDeploymentSettings({ VELK_MAIN_WEB_URL: 'https://www.example.com/en' });

    expect(settings.trustedWebHosts).toEqual(['www.example.com']);
    expect(settings.firstPartyDomains).toEqual(['www.example.com']);
    expect(settings.trustedLinkHost).toBe('www.example.com');
  });

  it('builds for production without a mode and refuses one that it does not know', () => {
    expect(readDeploymentSettings({}).appMode).toBe('prod');
    expect(readDeploymentSettings({ VELK_APP_MODE: '' }).appMode).toBe('prod');
    expect(readDeploymentSettings({ VELK_APP_MODE: 'sit' }).appMode).toBe('sit');
    expect(() => readDeploymentSettings({ VELK_APP_MODE: 'production' })).toThrow('VELK_APP_MODE');
  });

  const production = {
    VELK_BASE_URL: 'https://api.example.com',
    VELK_REQUEST_WRAPPING_KEY: 'a',
    VELK_REQUEST_SIGNING_KEY: 'b',
    VELK_REQUEST_VECTOR: 'c',
  };
  /** Names everything that a deployment has to name. */
  const complete = (() => {
    const named: Record<string, string> = { ...production };
    const name = (variable: string) => {
      named[variable] ??= variable.endsWith('_URL') ? 'https://a.example.com' : 'A';
    };
    readDeploymentSettings({}, name);
    readPackagingSettings({}, name);
    return named;
  })();
  it.each([
    ['a build without anything', {}, 'VELK_BASE_URL'],
    [
      'a build without a key',
      { ...production, VELK_REQUEST_VECTOR: undefined },
      'VELK_REQUEST_VECTOR',
    ],
    ['a production build with a product of the sandbox', production, 'VELK_KESTRA_PRODUCT_CODE'],
    ['a production build without pushes', production, 'VELK_GOOGLE_SERVICES_FILE'],
  ])('ends %s and names what is missing', (_, environment, variable) => {
    expect(() => requireSettings(environment)).toThrow(variable);
  });

  it.each([
    ['an empty server address', 'VELK_BASE_URL', ''],
    ['a server without encryption', 'VELK_BASE_URL', 'http://api.example.com'],
    ['pages without encryption', 'VELK_PAGES_URL', 'HTTP://pages.example.com'],
    ['a missing secret', 'VELK_REQUEST_SIGNING_KEY', ''],
    ['a blank secret', 'VELK_REQUEST_VECTOR', ' '],
    ['an empty key for payment passwords', 'VELK_PAY_PASSWORD_PUBLIC_KEY', ''],
    ['no code for repeated requests', 'VELK_REPEATED_REQUEST_CODES', ''],
    ['open requests', 'VELK_ENCIPHER_MODE', '-1'],
  ])('lets no production build have %s', (_, variable, value) => {
    expect(() => requireSettings(complete)).not.toThrow();
    expect(() => requireSettings({ ...complete, [variable]: value })).toThrow(variable);
  });

  it('lets a deployment do without a product, and takes an empty text for no answer elsewhere', () => {
    const spare = { VELK_KESTRA_PRODUCT_CODE: '', VELK_UPDATES_URL: '' };
    const unanswered = { VELK_ENCIPHER_MODE: '', VELK_PAGES_URL: '', VELK_TRUSTED_LINK_HOST: '' };
    const environment = { ...complete, ...spare, ...unanswered };
    expect(() => requireSettings(environment)).not.toThrow();
    expect(readDeploymentSettings(environment)).toMatchObject({
      kestraProductCode: '',
      encipherMode: '21',
      pagesUrl: 'https://api.example.com',
      trustedLinkHost: 'a.example.com',
    });
  });

  it('packs the settings of test builds into these alone', () => {
    const settings = readDeploymentSettings({ ...complete, VELK_MOCK_OTP_CODE: '111222' });
    const texts = listTestTexts(settings);
    expect(texts).toEqual(expect.arrayContaining(['111222', 'https://sit.example.com']));
    const holds = (packed: object) => texts.filter((text) => JSON.stringify(packed).includes(text));
    expect(holds(settingsToPack(settings))).toEqual([]);
    expect(holds(settingsToPack({ ...settings, appMode: 'sit' }))).toEqual(texts);
  });

  it('lets builds for the sandbox and for tests take the rest from the defaults', () => {
    expect(() => requireSettings({ VELK_SANDBOX_PORT: '4100' })).not.toThrow();
    expect(() => requireSettings({ ...production, VELK_APP_MODE: 'uat' })).not.toThrow();
    const open = { VELK_BASE_URL: 'http://localhost', VELK_ENCIPHER_MODE: '-1' };
    expect(() => requireSettings({ ...open, VELK_APP_MODE: 'uat' })).not.toThrow();
    expect(() => requireSettings({ ...open, VELK_APP_MODE: 'prod' })).toThrow('VELK_BASE_URL');
  });

  it('has no key of its own', () => {
    const settings = readDeploymentSettings({});

    expect(settings).toMatchObject({
      requestWrappingKey: '',
      requestSigningKey: '',
      requestVector: '',
      payPasswordPublicKey: '',
      imageSigningKey: '',
    });
  });
});

it('derives the public file prefix from the static server', () => {
  expect(ENV.staticUrl).toBe(`${EXTERNAL_URLS.cdn.s3}/app/rn`);
  expect(EXTERNAL_URLS.static.appIcon).toBe(`${ENV.staticUrl}/icon.png`);
});

test('the pages made for the application are those of the server that it speaks to', () => {
  expect(pageAddress('/h5/a')).toBe('http://www.localhost:4100/h5/a');
  jest.replaceProperty(ENV, 'baseUrl', 'https://sit.example.com');
  expect(pageAddress('/h5/a')).toBe('https://sit.example.com/h5/a');
});
