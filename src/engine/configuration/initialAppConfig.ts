/*
 * Supplies the configuration record that is in force before anything is restored or received, and
 * the pattern that later values are measured against. `fittingValues` takes the kind of each value
 * from here, apart from a few keys and switches that it treats by name: a list's first entry sets
 * how sent entries are read, and a record is fitted member by member. `AppConfigCache` lays stored
 * and received values over this record and saves its JSON beside the copy. A stored value that
 * equals the one built into the saving release is dropped at the next restore, so the present
 * release's value takes its place.
 */
import { ENV } from '@/engine/environment/env';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { buildSettings } from '@/platform/buildSettings';
import type { AppConfig, BannerConfig, IdentityVerification } from './appConfig';
import { builtInTransferLimit } from './transferLimit';

/**
 * Three banner keys start from this one object, so changing it in place would change all three.
 * The empty lists matter to `fitEntries`: with no first entry to go by, it lets sent records
 * through as they are. A sent banner replaces this one as a whole, and members it lacks are not
 * filled in: `{ open: null, en: [] }` becomes `{ open: 0, en: [] }`, without `autoplayTimeout`.
 */
const emptyBanners: BannerConfig = { open: 1, autoplayTimeout: 3, en: [], zh: [] };
/**
 * Stands behind both `vipBanner` and `homeEcmMcActivityImg`. Here `en` and `zh` are single texts,
 * not lists as in `emptyBanners`, so a sent member that can't be read as a text gives way to the
 * path here.
 */
const vipBanner = { open: 1, en: '/vipbanner-en.png', zh: '/vipbanner-zh.png' };
/**
 * The common start of three keys, each of which the server can replace without touching the other
 * two. A sent list takes the place of the built-in one and is not added to it: `['SGP']` for the
 * countries leaves one country, not six. Since the lists here hold texts, sent entries are read as
 * texts, and those that can't be are dropped.
 */
const identityVerification: IdentityVerification = {
  datacenter: 'SG',
  workflowKeyType: '1',
  credentialsTypeValues: ['PASSPORT'],
  credentialsCountryValues: ['SGP', 'CHN', 'TWN', 'HKG', 'MAC'],
};

/** What holds until the server's first copy arrives. Its keys are the keys that the application knows. */
export const initialAppConfig: AppConfig = {
  ormintHelpWebUrl: EXTERNAL_URLS.product.velkTokenHelp,
  solvaneWebUrl: EXTERNAL_URLS.marketing.solvane,
  paymentGuideUrl: EXTERNAL_URLS.baseDomains.rovuv,
  whatsAppUrl: EXTERNAL_URLS.thirdParty.whatsApp,
  weChatUrl: EXTERNAL_URLS.thirdParty.weChat,
  vipWebUrl: EXTERNAL_URLS.portal.cardStatus,
  benefitsRules: '',
  fomopayFormUrl: EXTERNAL_URLS.thirdParty.fomopayForm,
  mgmWebUrl: {
    stavelUrl: EXTERNAL_URLS.thirdParty.voredoIncentive,
    velkTokenUrl: EXTERNAL_URLS.product.velkTokenPartners,
    ruleUrl: EXTERNAL_URLS.portal.liteAffiliate,
  },
  staticResourceServer: ENV.staticUrl || EXTERNAL_URLS.defaultEnvBaseUrls.staticUrl,

  showZenthe: 0,
  feeWaiverConfig: ENV.appMode === 'prod' ? 0 : 1,
  openManualST: 0,
  openSwitchCurrency: 1,
  openTransactionControls: 0,
  openTripleARepayment: 0,
  openKestraCard: 1,
  enforceWebviewEntry: 0,
  enforceWebviewOriginWhitelist: 0,
  areaCodeDisplayMode: 2,
  imageCachedDisable: 0,

  vipBanner,
  homeEcmMcActivityImg: vipBanner,
  homeEcmMcActivity: buildSettings.campaignProductCodes,
  ecmActivityData: {
    en: {
      line1: 'A new card is waiting for you',
      line2: 'As a cardholder you can add it in a few steps.',
      line3: 'No need to fill in your details again.',
      line4: 'Apply now',
    },
    zh: {
      line1: '新卡等您来领',
      line2: '您已是持卡人，只需几步即可申请。',
      line3: '无需重复填写资料。',
      line4: '立即申请',
    },
    activityCode: 'ECM01',
  },
  multiCurrencyCode: buildSettings.multiCurrencyProductCodes,
  indexBannerData: emptyBanners,
  tessaryBannerData: emptyBanners,
  receiveResultOkBannerData: emptyBanners,
  mGMLevelImgs: [
    { level: 1, image: '/lv1.png' },
    { level: 2, image: '/lv2.png' },
    { level: 3, image: '/lv3.png' },
  ],

  recommendPrice: {
    Lomary: { open: 1, data: ['10', '50', '500'] },
    OrmintFomopay: { open: 1, data: ['10', '50', '500'] },
    PayNow: { open: 1, data: ['50', '100', '500'] },
    velkpay: { open: 1, data: ['50', '100', '500'] },
  },
  priceLimit: {
    velkpay: { max: 200000, min: 30 },
    remittoCashLimit: builtInTransferLimit,
    paynow: { min: 1, max: 200000 },
    fomopay: { min: 0, max: 200000 },
  },
  unionPayCVMQuota: undefined,
  remittoQRCQuota: undefined,
  unionPayCurrencyAmountMax: { ALL: 100000000, VDN: 100000000, KRW: 100000000, JPY: 100000000 },
  // biome-ignore format: a list of codes reads best in rows
  unionPayCurrencyInteger: [
    'BYR', 'BIF', 'XAF', 'CLP', 'KMF', 'DJF', 'GNF', 'XOF', 'ISK',
    'JPY', 'KRW', 'PYG', 'RWF', 'UGX', 'UYI', 'VUV', 'VND', 'XPF',
  ],
  qrcSGDQuota: 'SGD150',
  qrcUSDQuota: '$150',
  billInstallAmountMin: 0,
  singleInstallAmountMin: 0,
  installmentBearingDays: '1',
  billPeriods: 3,
  loyaltyConversionMultiple: 5000,
  thirdDefault: 7,

  bankInfo: {
    domestic: {
      payeeName: buildSettings.collectionPayeeName,
      bankName: buildSettings.collectionBankName,
    },
    overseas: {
      beneficiaryName: buildSettings.collectionBeneficiaryName,
      beneficiaryAddress: buildSettings.collectionBeneficiaryAddress,
      beneficiaryBank: buildSettings.collectionBeneficiaryBank,
      beneficiaryBankAddress: buildSettings.collectionBankAddress,
      swiftCode: buildSettings.collectionSwiftCode,
    },
  },
  ormintOpenoff: [],
  stavelAddress: '',
  prompt: {
    fomopay: {
      open: 1,
      en: [
        'The wallet address may change from one top-up to the next.',
        'Always check the address shown here before you transfer.',
      ],
      zh: ['每次充值的钱包地址可能不同。', '转账前请务必核对此处显示的地址。'],
    },
  },
  STAVELPrompt: { open: 0, en: '', zh: '' },
  vaLimitExceededReminder: {},
  fundraApplyStatusNotice: {},

  nestclubProduct: [49],
  pirelCode: [],
  mdesCardControl: { notDisplay: { activationCode: [], blockCode: [], accountBlockCode: [] } },
  residentialAddressCountry: ['ALL'],
  mailingAddressCountry: ['ALL'],

  jumioSet: identityVerification,
  myInfoJumioSet: identityVerification,
  fileJumioSet: identityVerification,
  imgWidthLimitAtUpload: 800,
  fileMimeType: [],
  fileCheckAlgorithm: 0,
  fileExtension: [],

  newErrCode: { time: {}, strongCue: {} },
  latestVersion: '',
  webviewTrustedHosts: [],
  precachingResourcesUp: {},
};
