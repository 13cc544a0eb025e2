/**
 * Everything that differs between deployments, each setting once: its field, the environment
 * variable that a build takes it from, and the value that fits the sandbox. Keys have no default: a
 * build gets them from its environment alone.
 *
 * A production build names every setting whose value here is the sandbox's, or it ends
 * (`requireSettings`). An empty variable counts as named, and the deployment does without, unless the
 * setting is `needed`: build servers hand over an empty text for a secret that they lack.
 */

const APP_MODES = ['prod', 'dev', 'sit', 'uat'] as const;
export type AppMode = (typeof APP_MODES)[number];

type Environment = Readonly<Record<string, string | undefined>>;

/** Hears of a variable with which no customer should get a build, and what is wrong with it. */
type FaultListener = (variable: string, fault: string) => void;

const MISSING = 'is missing';
const OPEN_SERVER = 'leads to a server without encryption';
const OPEN_REQUESTS = 'sends requests open';

/** Builds that no customer gets may have these faults. With any other a build can't work. */
const BEARABLE_IN_TESTS = [MISSING, OPEN_SERVER, OPEN_REQUESTS];

/** What a value has to look like, and what is wrong with one that doesn't. */
type Form = { pattern: RegExp; fault: string };

const APPLICATION_ID: Form = {
  pattern: /^[a-z]\w*(\.[a-z]\w*)+$/i,
  fault: "isn't the id of an Android application",
};
const WHOLE_NUMBER: Form = { pattern: /^[1-9]\d*$/, fault: "isn't a whole number" };
/** The system opens the links of no others. */
const SCHEME: Form = { pattern: /^[a-z][a-z\d+.-]*$/, fault: "isn't a scheme in lower case" };
const SIXTEEN_CHARACTERS: Form = { pattern: /^[!-~]{16}$/, fault: "doesn't have 16 characters" };
const STATIC_FILES: Form = {
  pattern: /\/velk-public\/app\/rn\/*$/,
  fault: 'doesn\'t end in "/velk-public/app/rn"',
};
const hostName = '[a-z\\d-]+(\\.[a-z\\d-]+)*';
/** With a scheme, path or star beside its name, no host would ever be met. */
const HOST: Form = {
  pattern: new RegExp(`^${hostName}$`, 'i'),
  fault: "isn't the name of one host",
};
const HOST_AND_PORT: Form = {
  pattern: new RegExp(`^${hostName}(:\\d+)?$`, 'i'),
  fault: "isn't the name of one host, with or without its port",
};
const HOSTS: Form = {
  pattern: new RegExp(`^${hostName}(\\s*,\\s*${hostName})*,?$`, 'i'),
  fault: 'has more than names of hosts',
};

/** The encipher mode that seals and signs every request. */
const SEALED = '21';

/**
 * The settings that the application itself uses. They are baked into it and can be read there by
 * anyone who unpacks a build, so nothing else belongs here.
 */
export function readDeploymentSettings(untrimmed: Environment, onFault: FaultListener = () => {}) {
  const environment = trimValues(untrimmed);
  const given = (variable: string, form?: Form) => {
    const value = environment[variable];
    checkAddress(variable, value, onFault);
    if (value && form && !form.pattern.test(value)) onFault(variable, form.fault);
    return value;
  };
  /** Its fallback fits every deployment. */
  const text = (variable: string, fallback: string, form?: Form) =>
    given(variable, form) || fallback;
  const list = (variable: string, fallback: string) => splitList(text(variable, fallback));
  /** Each deployment has its own, and can't do without. */
  const needed = (variable: string, sandboxValue: string, form?: Form) => {
    if (!environment[variable]) onFault(variable, MISSING);
    return text(variable, sandboxValue, form);
  };
  const neededBase = (variable: string, sandboxValue: string, form?: Form) =>
    toBase(needed(variable, sandboxValue, form));
  const key = (variable: string, form?: Form) => needed(variable, '', form);
  /** Each deployment has its own, or none. */
  const own = (variable: string, sandboxValue: string) => {
    if (environment[variable] === undefined) onFault(variable, MISSING);
    return given(variable) ?? sandboxValue;
  };
  const ownList = (variable: string, sandboxValue: string) =>
    splitList(own(variable, sandboxValue));

  const appMode = readAppMode(environment.VELK_APP_MODE);
  /** Of no use in production, so nothing that is wrong with it matters there. */
  const ofTests = (variable: string, fallback: string, form?: Form) =>
    (appMode === 'prod' ? environment[variable] : given(variable, form)) || fallback;

  const sandboxPort = text('VELK_SANDBOX_PORT', '4100');
  const sandbox = `http://localhost:${sandboxPort}`;
  // The web site has a host name of its own, as a real one does: web pages open at no bare name.
  const sandboxSite = `http://www.localhost:${sandboxPort}`;

  const mainWebUrl = neededBase('VELK_MAIN_WEB_URL', `${sandboxSite}/site`);
  const sitBaseUrl = toBase(ofTests('VELK_SIT_BASE_URL', 'https://sit.example.com'));
  const uatBaseUrl = toBase(ofTests('VELK_UAT_BASE_URL', 'https://uat.example.com'));
  const testHosts = `${hostOf(sitBaseUrl)}, ${hostOf(uatBaseUrl)}`;

  const applicationId = needed('VELK_APPLICATION_ID', 'com.velk.card', APPLICATION_ID);

  return {
    // The build
    appMode,
    // By it phones and the store know the application. Only under the id that customers have does a
    // release replace theirs and keep their data.
    applicationId,
    version: needed('VELK_VERSION', '3.0.0'),
    // The store takes no release whose number isn't higher than that of the last one
    buildNumber: needed('VELK_BUILD_NUMBER', '153', WHOLE_NUMBER),
    platform: text('VELK_PLATFORM', 'APP'),
    appScheme: text('VELK_SCHEME', 'tamrix', SCHEME),
    // Schemes that lead back into this application, whichever of its builds is installed
    ownSchemes: [applicationId, ...list('VELK_OWN_SCHEMES', 'tamrixsit, exp+velk-card')],
    // The chain on which a customer's outside wallet signs and pays
    chainId: text('VELK_CHAIN_ID', 'eip155:1'),

    // The app server and its wire format. Phones with Android 7.0 don't know the root by which Let's
    // Encrypt signs today: for them this and the other servers need certificates of another authority.
    baseUrl: neededBase('VELK_BASE_URL', sandbox),
    // The pages made for the application, below "/h5". They lie beside the app server, unless that has
    // no host name at which web pages open. Payment gateways have to return there, and nowhere else.
    pagesUrl: toBase(text('VELK_PAGES_URL', environment.VELK_BASE_URL || sandboxSite)),
    // "21" seals and signs every request; "-1" sends them open, for tests of a server without keys
    encipherMode: text('VELK_ENCIPHER_MODE', SEALED),
    requestWrappingKey: key('VELK_REQUEST_WRAPPING_KEY', SIXTEEN_CHARACTERS),
    requestSigningKey: key('VELK_REQUEST_SIGNING_KEY'),
    requestVector: key('VELK_REQUEST_VECTOR', SIXTEEN_CHARACTERS),
    // For what is encrypted without a key from the server, which no screen does
    payPasswordPublicKey: text('VELK_PAY_PASSWORD_PUBLIC_KEY', ''),
    // What the server answers to a request that it has had before. Taken for a refusal of the first
    // one, it would let a customer pay twice.
    repeatedRequestCodes: splitList(needed('VELK_REPEATED_REQUEST_CODES', '11010130')),

    // Static files; `staticUrl` ends in "/velk-public/app/rn"
    staticUrl: neededBase('VELK_STATIC_URL', `${sandbox}/velk-public/app/rn`, STATIC_FILES),
    // Pages that lie beside them, which open only at a host with a name
    staticPagesUrl: toBase(
      environment.VELK_STATIC_URL?.replace(/app\/rn\/*$/, 'external') ??
        `${sandboxSite}/velk-public/external`,
    ),
    // Where the server says its pictures are; the application takes them from `staticUrl` instead
    objectStoreUrl: neededBase('VELK_OBJECT_STORE_URL', 'https://objects.example.com/velk-public'),
    // Signs the addresses at which pictures come in the size that is shown
    imageSigningKey: own('VELK_IMAGE_SIGNING_KEY', ''),

    // The test environments
    sitBaseUrl,
    uatBaseUrl,
    testWebUrl: ofTests('VELK_TEST_WEB_URL', 'https://www.sit.example.com'),
    testStaticUrl: ofTests(
      'VELK_TEST_STATIC_URL',
      'https://static.sit.example.com/velk-public/app/rn',
    ),

    // Opens what asks for a code where a test build plays the server itself
    mockOtpCode: ofTests('VELK_MOCK_OTP_CODE', '804913'),

    // Web sites, the issuer's own and those of partners. What the application opens on the main site and
    // on the cards portal is listed in src/engine/environment/externalUrls.ts: put in the paths of the
    // deployment's own pages and documents there, or have its sites answer at these.
    mainWebUrl,
    cardsPortalUrl: neededBase('VELK_CARDS_PORTAL_URL', `${sandboxSite}/portal`),
    zentheSignUpUrl: own('VELK_ZENTHE_SIGN_UP_URL', 'https://zenthe.example.com/sign-up'),
    whatsAppUrl: own('VELK_WHATS_APP_URL', `${sandboxSite}/site/chat`),
    fomopayFormUrl: toBase(own('VELK_FOMOPAY_FORM_URL', `${sandbox}/fomopay`)),
    // No page opens these two
    weChatUrl: text('VELK_WE_CHAT_URL', ''),
    stavelIncentiveUrl: text('VELK_STAVEL_INCENTIVE_URL', ''),

    // Which hosts count as the issuer's own: unless told otherwise, that of the main web site
    trustedWebHosts: toHosts(text('VELK_TRUSTED_WEB_HOSTS', hostOf(mainWebUrl), HOSTS)),
    testWebHosts: toHosts(ofTests('VELK_TEST_WEB_HOSTS', testHosts, HOSTS)),
    firstPartyDomains: toHosts(text('VELK_FIRST_PARTY_DOMAINS', hostOf(mainWebUrl), HOSTS)),
    testFirstPartyDomains: toHosts(ofTests('VELK_TEST_FIRST_PARTY_DOMAINS', testHosts, HOSTS)),
    // That host has to serve "/.well-known/assetlinks.json" with this application's package and the
    // fingerprint of the certificate by which customers get it: the store's own, where the store signs it
    // anew. Without it the system opens the links in a browser.
    trustedLinkHost: text('VELK_TRUSTED_LINK_HOST', hostOf(mainWebUrl), HOST).toLowerCase(),
    // Where the card network has its customers identified, which the application does in its place
    unionPayGatewayHost: needed(
      'VELK_UNION_PAY_GATEWAY_HOST',
      `localhost:${sandboxPort}`,
      HOST_AND_PORT,
    ).toLowerCase(),

    // Wallet connection
    walletProjectId: own('VELK_WALLET_PROJECT_ID', ''),
    // Carries what the application and a wallet say to each other, sealed, and knows the project. Its
    // address begins with "wss:".
    walletRelayUrl: own('VELK_WALLET_RELAY_URL', `ws://localhost:${sandboxPort}/wallet/relay`),
    // By it a wallet leads back to the application, which opens no page for it
    walletRedirectUrl: text('VELK_WALLET_REDIRECT_URL', mainWebUrl),

    // Customer service
    contactEmail: needed('VELK_CONTACT_EMAIL', 'service@example.com'),
    contactMobile: needed('VELK_CONTACT_MOBILE', '+65 0000 0000'),

    // The account that collects bank transfers
    collectionPayeeName: needed('VELK_COLLECTION_PAYEE_NAME', 'SAMPLE PAYEE'),
    collectionBankName: needed('VELK_COLLECTION_BANK_NAME', 'Sample Bank'),
    collectionBeneficiaryName: needed('VELK_COLLECTION_BENEFICIARY_NAME', 'SAMPLE PAYEE'),
    collectionBeneficiaryAddress: needed('VELK_COLLECTION_BENEFICIARY_ADDRESS', '1 Sample Road'),
    collectionBeneficiaryBank: needed('VELK_COLLECTION_BENEFICIARY_BANK', 'Sample Bank'),
    collectionBankAddress: needed('VELK_COLLECTION_BANK_ADDRESS', '2 Sample Road'),
    collectionSwiftCode: needed('VELK_COLLECTION_SWIFT_CODE', 'SMPLSGS0XXX'),

    // Card products, by their six-character codes
    kestraProductCode: own('VELK_KESTRA_PRODUCT_CODE', 'KES001'),
    /** The card face so light that the name on it is written in black. */
    lightCardFace: own('VELK_LIGHT_CARD_FACE', 'DAWN'),
    harbrookProductCode: own('VELK_HARBROOK_PRODUCT_CODE', 'HAR001'),
    solvaneProductCode: own('VELK_SOLVANE_PRODUCT_CODE', 'SOL001'),
    // The Pirel card as the catalogue names it in Chinese
    pirelChineseName: own('VELK_PIREL_CHINESE_NAME', 'Pirel卡'),
    // Applied for on the web site of a partner
    externalProductCode: own('VELK_EXTERNAL_PRODUCT_CODE', 'EXT001'),
    // Shown with a bar code too, for the tills of its partner, as the Harbrook card is
    barcodeProductCode: own('VELK_BARCODE_PRODUCT_CODE', 'BAR001'),
    // Its management offers no replacement
    replacementExcludedProductCode: own('VELK_REPLACEMENT_EXCLUDED_PRODUCT_CODE', 'PIR007'),
    // Of use as soon as it is activated, where others of its kind need a top-up first
    productWithoutTopUp: own('VELK_PRODUCT_WITHOUT_TOP_UP', 'PIR007'),
    // The whole family of Pirel cards, which nothing asks for
    pirelProductCodes: list('VELK_PIREL_PRODUCT_CODES', ''),
    // An account that is linked to one of these or of the next takes no digital assets at its home
    masterCardProductCodes: ownList('VELK_MASTER_CARD_PRODUCT_CODES', 'PIR005, PIR006, MST001'),
    unionPayProductCodes: ownList(
      'VELK_UNION_PAY_PRODUCT_CODES',
      'UNP001, UNP002, UNP003, UNP004, UNP005',
    ),
    // The Mastercards whose account can still be topped up by card
    cardTopUpProductCodes: ownList('VELK_CARD_TOP_UP_PRODUCT_CODES', 'PIR004'),
    // Their pages ask for no top-up, however little there is
    topUpNoticeExcludedProductCodes: ownList(
      'VELK_TOP_UP_NOTICE_EXCLUDED_PRODUCT_CODES',
      'PIR006, PIR007',
    ),
    // Their management offers a partner's wallet
    partnerWalletProductCodes: ownList('VELK_PARTNER_WALLET_PRODUCT_CODES', 'PIR005, MST001'),
    // Their holders are shown how to switch the home's currency
    multiCurrencyProductCodes: ownList(
      'VELK_MULTI_CURRENCY_PRODUCT_CODES',
      'PIR001, PIR002, PIR003',
    ),
    // Holders of these see the campaign for a further card
    campaignProductCodes: ownList(
      'VELK_CAMPAIGN_PRODUCT_CODES',
      'UNP001, UNP002, UNP003, UNP004, UNP005, SOL001, HAR001, BAR001',
    ),
    // Their applicants choose from a list of countries of their own
    lowRiskCountryProductCodes: ownList(
      'VELK_LOW_RISK_COUNTRY_PRODUCT_CODES',
      'PIR001, PIR002, PIR003, PIR004, PIR005',
    ),

    // Card applications and partner pages
    // The page below "/h5/card-detail" of the card that the campaign is for
    campaignCardPage: own('VELK_CAMPAIGN_CARD_PAGE', 'campaign-card'),
    // An application whose identity check gave no ids is submitted with these. They mustn't belong to a
    // check that somebody has passed.
    identityFallbackAccountId: own(
      'VELK_IDENTITY_FALLBACK_ACCOUNT_ID',
      '00000000-0000-4000-8000-000000000001',
    ),
    identityFallbackWorkflowId: own(
      'VELK_IDENTITY_FALLBACK_WORKFLOW_ID',
      '00000000-0000-4000-8000-000000000002',
    ),
    // Who asks, as the partner of the Solvane card knows the application
    solvaneCallerUserId: own('VELK_SOLVANE_CALLER_USER_ID', 'S001'),
    solvaneMessageId: own('VELK_SOLVANE_MESSAGE_ID', '000000001'),
  };
}

export type DeploymentSettings = ReturnType<typeof readDeploymentSettings>;

/** What only test builds use, as production builds are packed with it. */
const withoutTestSettings = {
  sitBaseUrl: '',
  uatBaseUrl: '',
  testWebUrl: '',
  testStaticUrl: '',
  testWebHosts: [],
  testFirstPartyDomains: [],
  mockOtpCode: '',
} satisfies Partial<DeploymentSettings>;

/** The settings that a build carries. */
export function settingsToPack(settings: DeploymentSettings): DeploymentSettings {
  return settings.appMode === 'prod' ? { ...settings, ...withoutTestSettings } : settings;
}

/** The settings of test builds that a packed configuration names, which in production are none. */
export function listTestSettings(packed: Partial<DeploymentSettings>): string[] {
  const names = Object.keys(withoutTestSettings) as (keyof typeof withoutTestSettings)[];
  return names.filter((name) => packed[name]?.length !== 0);
}

/** What the build of an Android application uses beside them. None of it goes into the application. */
export function readPackagingSettings(untrimmed: Environment, onFault: FaultListener = () => {}) {
  const environment = trimValues(untrimmed);
  const own = (variable: string) => {
    const value = environment[variable];
    if (value === undefined) onFault(variable, MISSING);
    checkAddress(variable, value, onFault);
    return value || undefined;
  };
  return {
    // The push service's project file, a path on the machine that builds. What the server sends needs a
    // `notification` part: a push of data alone shows nothing while the application is in the background.
    googleServicesFile: own('VELK_GOOGLE_SERVICES_FILE'),

    // Updates over the air: the server's address, and the certificate of the key that signs them, as
    // `npx expo-updates codesigning:generate` makes one. Phones take no update once it has expired.
    //
    // `npx expo export --platform android` makes an update, with the settings of the build that it is for
    // and after `npm run android`, which changes packages too; `--source-maps` adds what its crash reports
    // are read with. The application reads its settings from the update's manifest, and ends at its start
    // without: the manifest has to bring `metadata`, if only an empty one, and as `extra.expoClient` what
    // `npx expo config --type public --json` prints. The server signs it with `keyid="main"`.
    //
    // VELK_VERSION alone decides which phones get an update, as its `runtimeVersion`. A release whose
    // native part has changed needs another version, or the last one would get its updates too.
    updatesUrl: own('VELK_UPDATES_URL'),
    updatesCertificate: own('VELK_UPDATES_CERTIFICATE'),
  };
}

/**
 * The keystore that signs a release, for Gradle alone, which refuses to build one without them: the
 * absolute path of the file, its password, the name of the key in it and that key's password.
 */
export const releaseSigningVariables = {
  storeFile: 'VELK_KEYSTORE_FILE',
  storePassword: 'VELK_KEYSTORE_PASSWORD',
  keyAlias: 'VELK_KEY_ALIAS',
  keyPassword: 'VELK_KEY_PASSWORD',
} as const;

/** A build for the sandbox names its port, and no app server of its own. An empty port is none. */
export function isForSandbox({ VELK_BASE_URL, VELK_SANDBOX_PORT }: Environment): boolean {
  return VELK_BASE_URL === undefined && Boolean(VELK_SANDBOX_PORT);
}

/** Without these no test build reaches its app server. One that takes open requests needs no keys. */
const neededByTests = (encipherMode: string) => [
  'VELK_BASE_URL',
  ...(encipherMode === SEALED
    ? ['VELK_REQUEST_WRAPPING_KEY', 'VELK_REQUEST_SIGNING_KEY', 'VELK_REQUEST_VECTOR']
    : []),
];

/** Ends a build that would lack something, or leave something open, only once customers have it. */
export function requireSettings(environment: Environment): void {
  const faults: { variable: string; fault: string }[] = [];
  const note: FaultListener = (variable, fault) => faults.push({ variable, fault });
  const { appMode, encipherMode } = readDeploymentSettings(environment, note);
  readPackagingSettings(environment, note);
  if (encipherMode !== SEALED) note('VELK_ENCIPHER_MODE', OPEN_REQUESTS);

  const needed = neededByTests(encipherMode);
  const counting = faults.filter(({ variable, fault }) => {
    if (!BEARABLE_IN_TESTS.includes(fault)) return true;
    if (isForSandbox(environment)) return false;
    return appMode === 'prod' || (fault === MISSING && needed.includes(variable));
  });
  if (counting.length === 0) return;
  const lines = counting.map(({ variable, fault }) => `\n- ${variable} ${fault}`);
  throw new Error(`deploymentSettings.ts explains what this build needs:${lines.join('')}`);
}

/** Build servers hand secrets over with the line break that ends them. */
const trimValues = (environment: Environment): Environment =>
  Object.fromEntries(Object.entries(environment).map(([name, value]) => [name, value?.trim()]));

const splitList = (text: string) =>
  text
    .split(',')
    .map((entry) => entry.trim())
    .filter((entry) => entry !== '');

/** Addresses are compared with them in lower case. */
const toHosts = (text: string) => splitList(text.toLowerCase());

/** An address that isn't one ends the build elsewhere, by the name of its variable. */
const hostOf = (address: string) => (URL.canParse(address) ? new URL(address).hostname : '');

/** What is added to the address begins with a slash itself. Web views tell their hosts in lower case. */
const toBase = (address: string) =>
  address.replace(/\/+$/, '').replace(/^\w+:\/\/[^/?#]*/, (origin) => origin.toLowerCase());

/** Variables that hold an address are named for it. An empty one is for others to judge. */
function checkAddress(variable: string, value: string | undefined, onFault: FaultListener): void {
  if (!value || !variable.endsWith('_URL')) return;
  const parts = /^(\w+):\/\/[^\s/?#]\S*$/.exec(value);
  const scheme = URL.canParse(value) ? parts?.[1]?.toLowerCase() : undefined;
  const sealed = variable === 'VELK_WALLET_RELAY_URL' ? 'wss' : 'https';
  if (scheme === sealed) return;
  onFault(variable, `${scheme}s` === sealed ? OPEN_SERVER : "isn't the address of a server");
}

/** An unknown mode would quietly switch the test tools on, so it stops the build instead. */
function readAppMode(value: string | undefined): AppMode {
  if (!value) return 'prod';
  const mode = APP_MODES.find((candidate) => candidate === value);
  if (!mode) throw new Error(`VELK_APP_MODE is "${value}", not one of ${APP_MODES.join(', ')}`);
  return mode;
}

export const deploymentSettings: DeploymentSettings = readDeploymentSettings(process.env);
