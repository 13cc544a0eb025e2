import { readDeploymentSettings, requireSettings } from '../../../deploymentSettings';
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

  it('lets builds for the sandbox and for tests take the rest from the defaults', () => {
    expect(() => requireSettings({ VELK_SANDBOX_PORT: '4100' })).not.toThrow();
    expect(() => requireSettings({ ...production, VELK_APP_MODE: 'uat' })).not.toThrow();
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
