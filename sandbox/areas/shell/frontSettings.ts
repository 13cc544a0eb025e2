/*
 * Builds the one object of settings that the application gets at its start, with links made from
 * the origin of the call. Banners and pictures are named once and turned into one path for each
 * language. Several limits and the receiving address are constants of the areas that enforce or
 * use them, so a change there reaches the application through this object.
 */
import { STATIC_PATH } from '../../server/publicFiles';
import { siteAddress } from '../../server/webSite';
import { toMajor } from '../../wire/money';
import { LEAST_BILL_AMOUNT, LEAST_SINGLE_AMOUNT } from '../instalments/eligible';
import { UNPROVEN_LIMIT } from '../pay/settle';
import { RECEIVING_ADDRESS } from '../wallets/records';

/**
 * The contact answer and the reminder about exceeded limits both use this constant, so they name
 * the same address.
 */
export const SUPPORT_ADDRESS = 'care@example.com';

/**
 * A banner leads to a web page by outLinkUrl or to a screen of the application by appPath; the
 * type lets both be absent.
 */
type Banner = { name: string; outLinkUrl?: string; appPath?: string };

/**
 * The name 'campaign' gives '/campaign-en.svg' and '/campaign-zh.svg', so a new name needs a
 * picture for both languages.
 */
const pictures = (name: string) => ({ en: `/${name}-en.svg`, zh: `/${name}-zh.svg` });

/**
 * Both languages get the same banners in the same order; only the pictures differ.
 */
function bannerSet(...banners: Banner[]) {
  // The name serves to find the picture and is left out of the result: the referral banner becomes
  // { bannerImageUrl: '/referral-en.svg', appPath: 'MarktingRuleView' }.
  const inLanguage = (language: 'en' | 'zh') =>
    banners.map(({ name, ...target }) => ({ bannerImageUrl: pictures(name)[language], ...target }));
  return { open: 1, autoplayTimeout: 5, en: inLanguage('en'), zh: inLanguage('zh') };
}

/** What this deployment sets apart from the values built into the application. */
export function frontSettings(origin: string) {
  // The page of tips tells how to pay by scanning.
  const payBanner = { name: 'banner', outLinkUrl: new URL('/portal', siteAddress(origin)).href };
  const referralBanner = { name: 'referral', appPath: 'MarktingRuleView' };
  // The bounds in priceLimit are written out here, while the constants pass through toMajor first.
  // The {email} in the reminder texts goes out unfilled, with the address beside it.
  return {
    staticResourceServer: `${origin}${STATIC_PATH}`,
    precachingResources: [...Object.values(pictures('vipbanner')), '/avatar.png'],
    latestVersion: '3.0.0',
    pirelCode: [''],
    openTransactionControls: 1,
    feeWaiverConfig: 1,
    webviewTrustedHosts: [],
    fileCheckAlgorithm: 2,
    fileMimeType: ['application/pdf', 'image/jpeg', 'image/png'],
    indexBannerData: bannerSet(payBanner, referralBanner),
    receiveResultOkBannerData: bannerSet(referralBanner),
    vipBanner: { open: 1, ...pictures('vipbanner') },
    homeEcmMcActivityImg: { open: 1, ...pictures('campaign') },
    mGMLevelImgs: [1, 2, 3].map((level) => ({ level, image: `/lv${level}.svg` })),
    priceLimit: {
      velkpay: { min: 30, max: 200_000 },
      remittoCashLimit: { min: 30, max: 5_000, singleMax: 200_000 },
      paynow: { min: 1, max: 200_000 },
      fomopay: { min: 1, max: 200_000 },
    },
    fundraApplyStatusNotice: {
      submitted: {
        en: 'We are reviewing your application and will answer within 12 hours.',
        zh: '我们正在审核您的申请，将在12小时内回复。',
      },
      approved: {
        en: 'Your loan is approved. We pay it out to the account below.',
        zh: '您的贷款已获批，款项将汇入以下账户。',
      },
      approvedDisclaimer: {
        en: 'The figures are those of the day on which you applied. Your statements have the final ones.',
        zh: '以上数字以申请当日为准，最终金额请以账单为准。',
      },
    },
    vaLimitExceededReminder: {
      contentEN: 'Your Tessary is over its limit. To receive money again, write to {email}.',
      contentZH: '您的专用账户已超出限额。如需继续收款，请联系{email}。',
      popupTitleEN: 'Limit Exceeded',
      popupTitleZH: '已超出限额',
      popupContentEN: 'Your Tessary is over its limit. To top it up again, write to {email}.',
      popupContentZH: '您的专用账户已超出限额。如需继续充值，请联系{email}。',
      email: SUPPORT_ADDRESS,
    },
    unionPayCVMQuota: toMajor(UNPROVEN_LIMIT),
    benefitsRules: `${siteAddress(origin)}/benefits`,
    // Everybody may top up from an outside wallet.
    ormintOpenoff: ['none'],
    stavelAddress: RECEIVING_ADDRESS,
    billInstallAmountMin: toMajor(LEAST_BILL_AMOUNT),
    singleInstallAmountMin: toMajor(LEAST_SINGLE_AMOUNT),
  };
}
