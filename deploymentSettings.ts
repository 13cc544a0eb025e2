/**
 * Everything that differs between deployments, each setting once: its field, the environment
 * variable that a build takes it from, and the value that fits the sandbox.
 *
 * All of it is baked into the application and can be read there by anyone who unpacks a build, so
 * nothing belongs here that the application itself doesn't use. Keys have no default: a build gets
 * them from its environment alone.
 */

const APP_MODES = ['prod', 'dev', 'sit', 'uat'] as const;
export type AppMode = (typeof APP_MODES)[number];

type Environment = Readonly<Record<string, string | undefined>>;

export function readDeploymentSettings(environment: Environment) {
  const text = (variable: string, fallback: string) => environment[variable] ?? fallback;
  const key = (variable: string) => text(variable, '');
  const list = (variable: string, fallback: string) =>
    text(variable, fallback)
      .split(',')
      .map((entry) => entry.trim())
      .filter((entry) => entry !== '');

  const sandboxPort = text('VELK_SANDBOX_PORT', '4100');
  const sandbox = `http://localhost:${sandboxPort}`;
  // The web site has a host name of its own, as a real one does: web pages open at no bare name.
  const sandboxSite = `http://www.localhost:${sandboxPort}`;

  const mainWebUrl = text('VELK_MAIN_WEB_URL', `${sandboxSite}/site`);
  const sitBaseUrl = text('VELK_SIT_BASE_URL', 'https://sit.example.com');
  const uatBaseUrl = text('VELK_UAT_BASE_URL', 'https://uat.example.com');

  return {
    // The build
    appMode: readAppMode(environment.VELK_APP_MODE),
    version: text('VELK_VERSION', '3.0.0'),
    buildNumber: text('VELK_BUILD_NUMBER', '153'),
    platform: text('VELK_PLATFORM', 'APP'),
    appScheme: text('VELK_SCHEME', 'tamrix'),
    chainId: text('VELK_CHAIN_ID', 'eip155:1'),

    // The app server and its wire format
    baseUrl: text('VELK_BASE_URL', sandbox),
    encipherMode: text('VELK_ENCIPHER_MODE', '21'),
    requestWrappingKey: key('VELK_REQUEST_WRAPPING_KEY'),
    requestSigningKey: key('VELK_REQUEST_SIGNING_KEY'),
    requestVector: key('VELK_REQUEST_VECTOR'),
    payPasswordPublicKey: key('VELK_PAY_PASSWORD_PUBLIC_KEY'),

    // Static files; `staticUrl` ends in "/velk-public/app/rn"
    staticUrl: text('VELK_STATIC_URL', `${sandbox}/velk-public/app/rn`),
    objectStoreUrl: text('VELK_OBJECT_STORE_URL', 'https://objects.example.com/velk-public'),
    imageSigningKey: key('VELK_IMAGE_SIGNING_KEY'),

    // The test environments
    sitBaseUrl,
    uatBaseUrl,
    testWebUrl: text('VELK_TEST_WEB_URL', 'https://www.sit.example.com'),
    testStaticUrl: text(
      'VELK_TEST_STATIC_URL',
      'https://static.sit.example.com/velk-public/app/rn',
    ),

    // Products: the one that is of use at once, where others of its kind need a top-up first
    productWithoutTopUp: text('VELK_PRODUCT_WITHOUT_TOP_UP', ''),

    // Web sites, the issuer's own and those of partners
    mainWebUrl,
    cardsPortalUrl: text('VELK_CARDS_PORTAL_URL', `${sandboxSite}/portal`),
    zentheSignUpUrl: text('VELK_ZENTHE_SIGN_UP_URL', 'https://zenthe.example.com/sign-up'),
    whatsAppUrl: text('VELK_WHATS_APP_URL', 'https://chat.example.com/velk'),
    weChatUrl: text('VELK_WE_CHAT_URL', 'https://chatbot.example.com/velk'),
    fomopayFormUrl: text('VELK_FOMOPAY_FORM_URL', `${sandbox}/fomopay`),
    stavelIncentiveUrl: text('VELK_STAVEL_INCENTIVE_URL', 'https://stavel.example.com/incentive'),

    // Which hosts count as the issuer's own: unless told otherwise, that of the main web site
    trustedWebHosts: list('VELK_TRUSTED_WEB_HOSTS', hostOf(mainWebUrl)),
    testWebHosts: list('VELK_TEST_WEB_HOSTS', `${hostOf(sitBaseUrl)}, ${hostOf(uatBaseUrl)}`),
    firstPartyDomains: list('VELK_FIRST_PARTY_DOMAINS', hostOf(mainWebUrl)),
    testFirstPartyDomains: list(
      'VELK_TEST_FIRST_PARTY_DOMAINS',
      `${hostOf(sitBaseUrl)}, ${hostOf(uatBaseUrl)}`,
    ),
    trustedLinkHost: text('VELK_TRUSTED_LINK_HOST', hostOf(mainWebUrl)),
    unionPayGatewayHost: text('VELK_UNION_PAY_GATEWAY_HOST', `localhost:${sandboxPort}`),

    // Wallet connection
    walletProjectId: key('VELK_WALLET_PROJECT_ID'),
    walletRedirectUrl: text('VELK_WALLET_REDIRECT_URL', mainWebUrl),

    // Customer service
    contactEmail: text('VELK_CONTACT_EMAIL', 'service@example.com'),
    contactMobile: text('VELK_CONTACT_MOBILE', '+65 0000 0000'),

    // The account that collects bank transfers
    collectionPayeeName: text('VELK_COLLECTION_PAYEE_NAME', 'SAMPLE PAYEE'),
    collectionBankName: text('VELK_COLLECTION_BANK_NAME', 'Sample Bank'),
    collectionBeneficiaryName: text('VELK_COLLECTION_BENEFICIARY_NAME', 'SAMPLE PAYEE'),
    collectionBeneficiaryAddress: text('VELK_COLLECTION_BENEFICIARY_ADDRESS', '1 Sample Road'),
    collectionBeneficiaryBank: text('VELK_COLLECTION_BENEFICIARY_BANK', 'Sample Bank'),
    collectionBankAddress: text('VELK_COLLECTION_BANK_ADDRESS', '2 Sample Road'),
    collectionSwiftCode: text('VELK_COLLECTION_SWIFT_CODE', 'SMPLSGS0XXX'),

    // Card products, by their six-character codes
    kestraProductCode: text('VELK_KESTRA_PRODUCT_CODE', 'KES001'),
    harbrookProductCode: text('VELK_HARBROOK_PRODUCT_CODE', 'HAR001'),
    solvaneProductCode: text('VELK_SOLVANE_PRODUCT_CODE', 'SOL001'),
    externalProductCode: text('VELK_EXTERNAL_PRODUCT_CODE', 'EXT001'),
    barcodeProductCode: text('VELK_BARCODE_PRODUCT_CODE', 'BAR001'),
    replacementExcludedProductCode: text('VELK_REPLACEMENT_EXCLUDED_PRODUCT_CODE', 'PIR007'),
    shortActivationProductCode: text('VELK_SHORT_ACTIVATION_PRODUCT_CODE', 'PIR007'),
    pirelProductCodes: list(
      'VELK_PIREL_PRODUCT_CODES',
      'PIR001, PIR002, PIR003, PIR004, PIR005, PIR006, PIR007',
    ),
    masterCardProductCodes: list('VELK_MASTER_CARD_PRODUCT_CODES', 'PIR005, PIR006, MST001'),
    unionPayProductCodes: list(
      'VELK_UNION_PAY_PRODUCT_CODES',
      'UNP001, UNP002, UNP003, UNP004, UNP005',
    ),
    cardTopUpProductCodes: list('VELK_CARD_TOP_UP_PRODUCT_CODES', 'PIR004'),
    topUpNoticeExcludedProductCodes: list(
      'VELK_TOP_UP_NOTICE_EXCLUDED_PRODUCT_CODES',
      'PIR006, PIR007',
    ),
    partnerWalletProductCodes: list('VELK_PARTNER_WALLET_PRODUCT_CODES', 'PIR005, PIR006'),
    multiCurrencyProductCodes: list('VELK_MULTI_CURRENCY_PRODUCT_CODES', 'PIR001, PIR002, PIR003'),
    campaignProductCodes: list(
      'VELK_CAMPAIGN_PRODUCT_CODES',
      'UNP001, UNP002, UNP003, UNP004, UNP005, SOL001, HAR001, BAR001',
    ),
    lowRiskCountryProductCodes: list(
      'VELK_LOW_RISK_COUNTRY_PRODUCT_CODES',
      'PIR001, PIR002, PIR003, PIR004, PIR005',
    ),

    // Card applications and partner pages
    campaignCardPage: text('VELK_CAMPAIGN_CARD_PAGE', 'campaign-card'),
    lightCardFaceCode: text('VELK_LIGHT_CARD_FACE_CODE', 'LIGHT'),
    identityFallbackAccountId: text(
      'VELK_IDENTITY_FALLBACK_ACCOUNT_ID',
      '00000000-0000-4000-8000-000000000001',
    ),
    identityFallbackWorkflowId: text(
      'VELK_IDENTITY_FALLBACK_WORKFLOW_ID',
      '00000000-0000-4000-8000-000000000002',
    ),
    solvaneCallerUserId: text('VELK_SOLVANE_CALLER_USER_ID', 'S001'),
    solvaneMessageId: text('VELK_SOLVANE_MESSAGE_ID', '000000001'),
  };
}

export type DeploymentSettings = ReturnType<typeof readDeploymentSettings>;

const hostOf = (address: string) => new URL(address).hostname;

/** An unknown mode would quietly switch the test tools on, so it stops the build instead. */
function readAppMode(value: string | undefined): AppMode {
  if (!value) return 'prod';
  const mode = APP_MODES.find((candidate) => candidate === value);
  if (!mode) throw new Error(`VELK_APP_MODE is "${value}", not one of ${APP_MODES.join(', ')}`);
  return mode;
}

export const deploymentSettings: DeploymentSettings = readDeploymentSettings(process.env);
