/** A text in both languages. */
export type LocalizedText = {
  en: string;
  zh: string;
};

/** Unless a reader compares more strictly, on when present and neither 0 nor empty. */
type Switch = number;

/** One whose readers tell the number from its text. */
type SwitchAsSent = number | string | boolean;

export type BannerItem = {
  bannerImageUrl?: string;
  /** Name of the route that a tap opens. */
  appPath?: string;
  /** Image that a tap shows in a dialog. */
  previewUrl?: string;
  /** Web page that a tap opens. */
  outLinkUrl?: string;
};

export type BannerConfig = {
  open: Switch;
  /** Seconds between slides; 0 or absent means 5. */
  autoplayTimeout?: number;
  en: BannerItem[];
  zh: BannerItem[];
};

export type QuickAmounts = {
  open: Switch;
  data: string[];
};

/** In the currency's major units. */
export type AmountLimit = {
  min: number;
  max: number;
};

export type IdentityVerification = {
  datacenter: string;
  workflowKeyType: string;
  credentialsTypeValues: string[];
  /** ISO 3166 alpha-3. */
  credentialsCountryValues: string[];
};

type CampaignLines = {
  line1?: string;
  line2?: string;
  line3?: string;
  line4?: string;
};

/**
 * What the server can change without a new build. A key that it sends replaces that key's whole
 * value, nested records included, so it sends those with all their fields.
 */
export type AppConfig = {
  // Web links
  ormintHelpWebUrl: string;
  solvaneWebUrl: string;
  paymentGuideUrl: string;
  whatsAppUrl: string;
  weChatUrl: string;
  vipWebUrl: string;
  benefitsRules: string;
  fomopayFormUrl: string;
  mgmWebUrl: { stavelUrl: string; velkTokenUrl: string; ruleUrl: string };
  /** Prefix of every image path without a scheme. */
  staticResourceServer: string;

  // Switches and modes
  showZenthe: Switch;
  /** On for anything but the number 0. */
  feeWaiverConfig: SwitchAsSent;
  openManualST: Switch;
  openSwitchCurrency: Switch;
  openTransactionControls: Switch;
  openTripleARepayment: Switch;
  /** On unless it reads "0" as text. */
  openKestraCard: SwitchAsSent;
  /** On for exactly 1. */
  enforceWebviewEntry: SwitchAsSent;
  /** On for exactly 1. */
  enforceWebviewOriginWhitelist: SwitchAsSent;
  /** Exactly 2 fixes the area code of phone fields. */
  areaCodeDisplayMode: SwitchAsSent;
  imageCachedDisable: Switch;

  // Home, banners and campaigns
  vipBanner: LocalizedText & { open: Switch };
  homeEcmMcActivityImg: LocalizedText & { open: Switch };
  homeEcmMcActivity: string[];
  ecmActivityData: { en?: CampaignLines; zh?: CampaignLines; activityCode?: string };
  multiCurrencyCode: string[];
  indexBannerData: BannerConfig;
  tessaryBannerData: BannerConfig;
  receiveResultOkBannerData: BannerConfig;
  mGMLevelImgs: { level: number; image: string }[];

  // Amounts and limits
  recommendPrice: Partial<Record<'Lomary' | 'OrmintFomopay' | 'PayNow' | 'velkpay', QuickAmounts>>;
  priceLimit: {
    velkpay?: AmountLimit;
    remittoCashLimit?: AmountLimit & { singleMax: number };
    paynow?: AmountLimit;
    fomopay?: AmountLimit;
  };
  /** Largest payment in SGD that needs no payment password; absent, every payment needs it. */
  unionPayCVMQuota: number | undefined;
  remittoQRCQuota: number | undefined;
  unionPayCurrencyAmountMax: Partial<Record<string, number>>;
  unionPayCurrencyInteger: string[];
  qrcSGDQuota: string;
  qrcUSDQuota: string;
  billInstallAmountMin: number;
  singleInstallAmountMin: number;
  installmentBearingDays: string;
  billPeriods: number;
  loyaltyConversionMultiple: number;
  thirdDefault: number;

  // Account, top-up and notices
  bankInfo: {
    domestic?: {
      payeeName?: string;
      payeeNameen?: string;
      payeeNamezh?: string;
      bankName?: string;
    };
    overseas?: {
      beneficiaryName?: string;
      beneficiaryAddress?: string;
      beneficiaryBank?: string;
      beneficiaryBankAddress?: string;
      swiftCode?: string;
    };
  };
  ormintOpenoff: string[];
  stavelAddress: string;
  prompt: { fomopay?: { open?: Switch; en?: string[]; zh?: string[] } };
  STAVELPrompt: LocalizedText & { open?: Switch };
  vaLimitExceededReminder: Partial<Record<string, string>>;
  fundraApplyStatusNotice: Partial<
    Record<'submitted' | 'approved' | 'approvedDisclaimer', Partial<LocalizedText>>
  >;

  // Cards and applications
  nestclubProduct: number[];
  pirelCode: string[];
  mdesCardControl: {
    notDisplay?: {
      activationCode?: string[];
      blockCode?: string[];
      accountBlockCode?: string[];
    };
  };
  residentialAddressCountry: string[];
  mailingAddressCountry: string[];

  // Identity verification and uploads
  jumioSet: IdentityVerification;
  myInfoJumioSet: IdentityVerification;
  fileJumioSet: IdentityVerification;
  imgWidthLimitAtUpload: number;
  fileMimeType: string[];
  /** 0 none, 1 MD5, 2 SHA-256. */
  fileCheckAlgorithm: number;
  fileExtension: string[];

  // Errors, versions, trust and resources
  newErrCode: {
    /** Duration of a toast in milliseconds to the codes that show for so long. */
    time?: Record<string, (number | string)[]>;
    /** Route name, or "slight" for none, to the codes that open a blocking dialog. */
    strongCue?: Record<string, (number | string)[]>;
  };
  latestVersion: string;
  webviewTrustedHosts: string[];
  precachingResourcesUp: Record<string, unknown>;
};
