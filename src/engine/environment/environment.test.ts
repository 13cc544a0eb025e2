/*
 * Checks how environment variables become settings and which sets of them a build is refused for.
 * `readDeploymentSettings` turns variables into settings and fills gaps from defaults or from
 * other settings, while `requireSettings` throws a message that names the variables at fault. Most
 * refusals start from `complete`, an environment that passes for production, and change one
 * variable in it. The last two tests leave variables aside and look at addresses made from the
 * settings of the running build.
 */
import {
  listTestSettings,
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
    // Nobody named an address for pages, so they fall back to the server's.
    expect(settings.pagesUrl).toBe('https://api.example.com');
    // Spaces around a code go, and so does the empty piece after the last comma.
    expect(settings.unionPayProductCodes).toEqual(['AAA001', 'BBB002']);
    expect(settings.buildNumber).toBe('153');
  });

  it('trusts no other host than that of the main web site unless told to', () => {
    // The path is there to show that only the host is taken: `/en` appears in none of the three
    // settings.
    const settings = readDeploymentSettings({ VELK_MAIN_WEB_URL: 'https://www.example.com/en' });

    expect(settings.trustedWebHosts).toEqual(['www.example.com']);
    expect(settings.firstPartyDomains).toEqual(['www.example.com']);
    expect(settings.trustedLinkHost).toBe('www.example.com');
  });

  it('builds for production without a mode and refuses one that it does not know', () => {
    expect(readDeploymentSettings({}).appMode).toBe('prod');
    expect(readDeploymentSettings({ VELK_APP_MODE: '' }).appMode).toBe('prod');
    expect(readDeploymentSettings({ VELK_APP_MODE: 'sit' }).appMode).toBe('sit');
    // Reading is enough to throw here; `requireSettings` isn't needed for an unknown mode.
    expect(() => readDeploymentSettings({ VELK_APP_MODE: 'production' })).toThrow('VELK_APP_MODE');
  });

  // Enough for a test build but not for production, as the cases below show. The wrapping key and
  // the vector have 16 characters each; further down, a key of 17 and a vector of 6 are refused.
  const production = {
    VELK_BASE_URL: 'https://api.example.com',
    VELK_REQUEST_WRAPPING_KEY: 'wrappingKey00000',
    VELK_REQUEST_SIGNING_KEY: 'signingKey',
    VELK_REQUEST_VECTOR: 'vector0000000000',
  };
  /** Names everything that a deployment has to name. */
  const complete = (() => {
    // These need a particular form, which the filler below wouldn't give them: an id with dots, a
    // whole number, an address that ends in `/app/rn`.
    const named: Record<string, string> = {
      ...production,
      VELK_APPLICATION_ID: 'com.example.Card_2',
      VELK_BUILD_NUMBER: '154',
      VELK_STATIC_URL: 'https://files.example.com/velk-public/app/rn',
    };
    // The readers call this with names of variables. What is named already stays, because `??=`
    // fills gaps only.
    const name = (variable: string) => {
      // The relay has to be a web socket: an `https` address for it is refused further down.
      const scheme = variable === 'VELK_WALLET_RELAY_URL' ? 'wss' : 'https';
      named[variable] ??= variable.endsWith('_URL') ? `${scheme}://a.example.com` : 'A';
    };
    // The results are dropped: both calls run only to have `name` collect the variables.
    readDeploymentSettings({}, name);
    readPackagingSettings({}, name);
    return named;
  })();
  it.each([
    ['a build without anything', {}, 'VELK_BASE_URL'],
    ['a build with an empty port of the sandbox', { VELK_SANDBOX_PORT: '' }, 'VELK_BASE_URL'],
    [
      'a build without a key',
      { ...production, VELK_REQUEST_VECTOR: undefined },
      'VELK_REQUEST_VECTOR',
    ],
    ['a production build with a product of the sandbox', production, 'VELK_KESTRA_PRODUCT_CODE'],
    ['a production build without pushes', production, 'VELK_GOOGLE_SERVICES_FILE'],
    ["a production build under the sandbox's id", production, 'VELK_APPLICATION_ID'],
    ['a production build with the last version', production, 'VELK_VERSION'],
    ['a production build with the last number', production, 'VELK_BUILD_NUMBER'],
  ])('ends %s and names what is missing', (_, environment, variable) => {
    // `toThrow` looks for the name within the message. Five rows give the same `production`
    // environment and expect five different names, so one refusal has to list everything that is
    // missing and not stop at the first.
    expect(() => requireSettings(environment)).toThrow(variable);
  });

  it.each([
    ['an empty server address', 'VELK_BASE_URL', ''],
    ['a server without encryption', 'VELK_BASE_URL', 'http://api.example.com'],
    ['pages without encryption', 'VELK_PAGES_URL', 'HTTP://pages.example.com'],
    ['updates without encryption', 'VELK_UPDATES_URL', 'http://updates.example.com'],
    ['a relay without encryption', 'VELK_WALLET_RELAY_URL', 'ws://relay.example.com'],
    ['a relay that is a web page', 'VELK_WALLET_RELAY_URL', 'https://relay.example.com'],
    ['files that come by another way', 'VELK_STATIC_URL', 'ftp://files.example.com'],
    ['a missing secret', 'VELK_REQUEST_SIGNING_KEY', ''],
    ['a blank secret', 'VELK_REQUEST_VECTOR', ' '],
    ['no code for repeated requests', 'VELK_REPEATED_REQUEST_CODES', ''],
    ['open requests', 'VELK_ENCIPHER_MODE', '-1'],
  ])('lets no production build have %s', (_, variable, value) => {
    // Shows that the environment passes untouched, so the one changed value has to be the cause of
    // the refusal in the next line.
    expect(() => requireSettings(complete)).not.toThrow();
    expect(() => requireSettings({ ...complete, [variable]: value })).toThrow(variable);
  });

  it.each([
    ['VELK_MAIN_WEB_URL', 'www.example.com'],
    ['VELK_BASE_URL', 'https:///api'],
    ['VELK_PAGES_URL', 'https://'],
    ['VELK_UPDATES_URL', 'https://updates.example.com /a'],
    ['VELK_WE_CHAT_URL', '/'],
    ['VELK_SIT_BASE_URL', 'sit.example.com'],
    ['VELK_STATIC_URL', 'https://files.example.com'],
    ['VELK_REQUEST_WRAPPING_KEY', 'wrappingKey000000'],
    ['VELK_REQUEST_VECTOR', 'vector'],
    ['VELK_APPLICATION_ID', 'com.velk-card'],
    ['VELK_BUILD_NUMBER', '1.5'],
    ['VELK_SCHEME', 'Tamrix'],
  ])('lets no build, not even of tests, have %s=%s', (variable, value) => {
    const tests = { ...complete, VELK_APP_MODE: 'sit', [variable]: value };
    expect(() => requireSettings(tests)).toThrow(variable);
    // A sandbox build may leave nearly everything out, yet what it does name has to be well
    // formed. The server address is left out of this check.
    const sandbox = { VELK_SANDBOX_PORT: '4100', VELK_APP_MODE: 'dev', [variable]: value };
    if (variable !== 'VELK_BASE_URL') expect(() => requireSettings(sandbox)).toThrow(variable);
  });

  // A port is refused for first-party domains, while the payment gateway may have one:
  // `pay.example.com:8443` passes further down.
  it.each([
    ['VELK_TRUSTED_WEB_HOSTS', 'www.example.com, https://www.example.com'],
    ['VELK_FIRST_PARTY_DOMAINS', 'example.com:443'],
    ['VELK_TRUSTED_LINK_HOST', 'www.example.com/app'],
    ['VELK_TRUSTED_LINK_HOST', 'www.example.com, example.com'],
    ['VELK_TRUSTED_LINK_HOST', '*.example.com'],
    ['VELK_UNION_PAY_GATEWAY_HOST', 'pay.example.com/qrc'],
    ['VELK_TEST_WEB_HOSTS', 'sit.example.com/'],
  ])('takes no more than names of hosts, in lower case, from %s', (variable, value) => {
    const tests = { ...complete, VELK_APP_MODE: 'sit' };
    expect(() => requireSettings({ ...tests, [variable]: value })).toThrow(variable);
    // Capitals are no reason to refuse a host: they are turned into small letters on reading.
    expect(() => requireSettings({ ...tests, [variable]: 'A.Example.com' })).not.toThrow();
    const settings = readDeploymentSettings({ [variable]: 'A.Example.com' });
    // Some of these settings are lists and others single texts; `flat` lets one check serve both.
    expect(Object.values(settings).flat()).toContain('a.example.com');
  });

  it('puts an address that paths are added to as web views tell theirs, and changes no other', () => {
    const end = 'https://A.example.com/b/';
    const settings = readDeploymentSettings({
      VELK_BASE_URL: end,
      VELK_MAIN_WEB_URL: end,
      VELK_ZENTHE_SIGN_UP_URL: end,
    });
    const { baseUrl, pagesUrl, mainWebUrl, zentheSignUpUrl } = settings;
    // The host gets small letters and the last slash goes, so a path such as `/a` can follow
    // without doubling it. `pagesUrl` wasn't given and takes over the tidied server address.
    expect([baseUrl, pagesUrl, mainWebUrl]).toEqual(Array(3).fill('https://a.example.com/b'));
    // Nothing is appended to this one, so it stays letter for letter, capitals and slash included.
    expect(zentheSignUpUrl).toBe(end);
  });

  it('takes keys without the line break with which build servers hand them over', () => {
    const environment = Object.entries(complete).map(([name, value]) => [name, `${value}\n`]);
    expect(() => requireSettings(Object.fromEntries(environment))).not.toThrow();
    const settings = readDeploymentSettings(Object.fromEntries(environment));
    // Equal in all settings, so the line break is cut from ordinary values as well as from keys.
    expect(settings).toEqual(readDeploymentSettings(complete));
  });

  it('counts the id of the application among its own schemes, whatever others there are', () => {
    const own = { VELK_APPLICATION_ID: 'com.example.card', VELK_OWN_SCHEMES: 'card' };
    // The order counts for `toEqual`: the id comes first, then the schemes that were named.
    expect(readDeploymentSettings(own).ownSchemes).toEqual(['com.example.card', 'card']);
  });

  it('lets a deployment do without a product, and takes an empty text for no answer elsewhere', () => {
    // An empty text is an answer here, unlike a variable left out: without
    // `VELK_KESTRA_PRODUCT_CODE` production is refused above. The address for tests may be
    // malformed because this build is for production; in `sit` it would be refused.
    const spare = {
      VELK_KESTRA_PRODUCT_CODE: '',
      VELK_UPDATES_URL: '',
      VELK_WALLET_RELAY_URL: '',
      VELK_SIT_BASE_URL: 'of no use in production',
    };
    const unanswered = { VELK_ENCIPHER_MODE: '', VELK_PAGES_URL: '', VELK_TRUSTED_LINK_HOST: '' };
    const gateway = { VELK_UNION_PAY_GATEWAY_HOST: 'pay.example.com:8443' };
    const environment = { ...complete, ...spare, ...unanswered, ...gateway };
    expect(() => requireSettings(environment)).not.toThrow();
    expect(readDeploymentSettings(environment)).toMatchObject({
      kestraProductCode: '',
      encipherMode: '21',
      pagesUrl: 'https://api.example.com',
      trustedLinkHost: 'a.example.com',
      unionPayGatewayHost: 'pay.example.com:8443',
    });
  });

  it('packs the settings of test builds into these alone', () => {
    const settings = readDeploymentSettings({ ...complete, VELK_MOCK_OTP_CODE: '111222' });
    expect(listTestSettings(settingsToPack(settings))).toEqual([]);
    // Only the mode differs from the line before, so it alone decides whether the test settings
    // are packed.
    const ofTests = listTestSettings(settingsToPack({ ...settings, appMode: 'sit' }));
    expect(ofTests).toEqual(expect.arrayContaining(['mockOtpCode', 'sitBaseUrl']));
  });

  it('lets builds for the sandbox and for tests take the rest from the defaults', () => {
    expect(() => requireSettings({ VELK_SANDBOX_PORT: '4100' })).not.toThrow();
    expect(() => requireSettings({ ...production, VELK_APP_MODE: 'uat' })).not.toThrow();
    // Plain `http` and requests in clear, without any keys: accepted for `uat`, refused for
    // `prod`.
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
  // Holds only while the static address ends in `/app/rn`; otherwise nothing is cut off and the
  // ending would be there once too often.
  expect(ENV.staticUrl).toBe(`${EXTERNAL_URLS.cdn.s3}/app/rn`);
  expect(EXTERNAL_URLS.static.appIcon).toBe(`${ENV.staticUrl}/icon.png`);
});

test('the pages made for the application are those of the server that it speaks to', () => {
  expect(pageAddress('/h5/a')).toBe('http://www.localhost:4100/h5/a');
  // `pageAddress` reads `ENV.baseUrl` at each call, so the change shows at once. The address no
  // longer equals the built-in one, and pages then come from the server itself instead of
  // `pagesUrl`.
  jest.replaceProperty(ENV, 'baseUrl', 'https://sit.example.com');
  expect(pageAddress('/h5/a')).toBe('https://sit.example.com/h5/a');
});
