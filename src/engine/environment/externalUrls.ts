/*
 * Joins the base addresses of the build with fixed paths into one table, grouped by use. This
 * happens once, when the module loads, so a later change to `ENV` doesn't reach these addresses;
 * `pageAddress` is there for pages that have to follow it. Addresses of third parties are taken
 * over whole, with no path added.
 */
import { buildSettings } from '@/platform/buildSettings';

/**
 * Paths below begin with a slash, so these bases must not end in one.
 */
const { cardsPortalUrl: portal, mainWebUrl: main, staticUrl } = buildSettings;
const publicFiles = staticUrl.replace(/\/app\/rn$/, '');

/**
 * The outside pages that screens open and the address prefixes they compare against. The paths of pages
 * and documents are those of the demo sites: each deployment puts in its own, or has its sites answer at
 * these.
 */
export const EXTERNAL_URLS = {
  legal: {
    rovuvTnc: `${portal}/terms-and-conditions`,
    privacyPolicy: `${main}/privacy-policy`,
    fomoTopupTnc: `${main}/documents/card-top-up-terms.pdf`,
    tessaryTnc: `${main}/documents/tessary-terms.pdf`,
    lomaryTnc: `${main}/documents/lomary-terms.pdf`,
    ormintTnc: `${main}/documents/ormint-terms.pdf`,
    payReceiveTnc: `${main}/pay-and-receive-terms`,
    partivoTnc: `${portal}/documents/partivo-terms.pdf`,
  },
  support: {
    changeOfContact: `${portal}/change-of-contact`,
    contactUs: `${portal}/contact-us`,
    faq: `${portal}/faq`,
  },
  product: {
    tessary: `${main}/tessary`,
    lomary: `${main}/lomary`,
    ormint: `${main}/ormint`,
    appDownload: `${main}/download`,
    velkTokenHelp: `${main}/token/help`,
    velkTokenPartners: `${main}/token#partners`,
  },
  marketing: {
    velk38Card: `${portal}/documents/campaign-card.pdf`,
    solvane: `${portal}/solvane`,
  },
  portal: {
    homepage: main,
    cardDeclaration: `${portal}/declaration`,
    lite: `${portal}/en/pirel`,
    liteC: `${portal}/zh/pirel`,
    cardStatus: `${portal}/card-status`,
    liteAffiliate: `${portal}/en/pirel#affiliate`,
  },
  baseDomains: { rovuv: portal, main },
  static: {
    appIcon: `${staticUrl}/icon.png`,
    velkLiteCardV3: `${publicFiles}/cards/pirel-v3.png`,
    pirelMastercard: `${publicFiles}/cards/pirel-mastercard.png`,
  },
  thirdParty: {
    velkCardSignup: buildSettings.zentheSignUpUrl,
    whatsApp: buildSettings.whatsAppUrl,
    weChat: buildSettings.weChatUrl,
    fomopayForm: buildSettings.fomopayFormUrl,
    voredoIncentive: buildSettings.stavelIncentiveUrl,
  },
  cdn: { minio: buildSettings.objectStoreUrl, s3: publicFiles },
  defaultEnvBaseUrls: {
    baseUrl: buildSettings.sitBaseUrl,
    tamrixUrl: buildSettings.testWebUrl,
    staticUrl: buildSettings.testStaticUrl,
  },
  debugEnvBaseUrls: { uat: buildSettings.uatBaseUrl, sit: buildSettings.sitBaseUrl },
} as const;
