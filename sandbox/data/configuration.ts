/*
 * Builds the settings that the application loads from its server, with addresses derived from the
 * origin passed in, so they fit whatever host and port the sandbox runs on.
 */
import { STATIC_PATH } from '../server/publicFiles';
import { siteAddress } from '../server/webSite';

/** What this deployment sets apart from the values built into the application. */
export function frontSettings(origin: string) {
  // Both languages share the link and differ in the image: "en" gives "/banner-en.png".
  const banner = (language: string) => ({
    bannerImageUrl: `/banner-${language}.png`,
    outLinkUrl: siteAddress(origin),
  });
  return {
    staticResourceServer: `${origin}${STATIC_PATH}`,
    precachingResources: ['/vipbanner-en.png', '/vipbanner-zh.png', '/avatar.png'],
    latestVersion: '3.0.0',
    pirelCode: [''],
    openTransactionControls: 1,
    webviewTrustedHosts: [],
    indexBannerData: {
      open: 1,
      autoplayTimeout: 3,
      en: [banner('en')],
      zh: [banner('zh')],
    },
    priceLimit: {
      velkpay: { min: 30, max: 200_000 },
      remittoCashLimit: { min: 30, max: 5_000, singleMax: 200_000 },
      paynow: { min: 1, max: 200_000 },
      fomopay: { min: 1, max: 200_000 },
    },
    unionPayCVMQuota: 100,
  };
}
