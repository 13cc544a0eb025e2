import type { BannerConfig, BannerItem } from '@/engine/configuration/appConfig';
import { listOf, record, text } from '@/engine/http/readers';
import type { Language } from '@/engine/store/slices/localizationSlice';
import { isRecord } from '@/engine/utilities/isRecord';
import { BANNER_TYPES, CLICK_ACTIONS } from '@/tracking/analyticsEvents';

const REFERRAL_RULES_ROUTE = 'MarktingRuleView';
const LONGEST_BANNER_ID = 100;
const DEFAULT_SECONDS = 5;

const analyticsTypes: Readonly<Record<string, string>> = {
  indexBannerData: BANNER_TYPES.INDEX_BANNER,
  tessaryBannerData: BANNER_TYPES.TESSARY_BANNER,
  receiveResultOkBannerData: BANNER_TYPES.RECEIVE_RESULT_BANNER,
};

const readItems = listOf(
  record({ bannerImageUrl: text, appPath: text, previewUrl: text, outLinkUrl: text }),
);

/** The banners of a configuration entry that this customer sees; none when it is no banner set. */
export function shownBanners(
  entry: unknown,
  lang: Language,
  onlyUSDCurrency: boolean,
): readonly BannerItem[] {
  if (!isBannerConfig(entry) || !entry.open) return [];
  // The referral programme rewards in Singapore dollars.
  const isShown = ({ appPath }: BannerItem) => !onlyUSDCurrency || appPath !== REFERRAL_RULES_ROUTE;
  return (readItems(entry[lang]) ?? []).filter(isShown);
}

export function secondsPerBanner(entry: unknown): number {
  return (isBannerConfig(entry) && Number(entry.autoplayTimeout)) || DEFAULT_SECONDS;
}

function isBannerConfig(entry: unknown): entry is BannerConfig {
  return isRecord(entry);
}

export function bannerType(entryName: string): string {
  return Object.hasOwn(analyticsTypes, entryName) ? (analyticsTypes[entryName] ?? '') : entryName;
}

export function clickAction({ appPath, previewUrl, outLinkUrl }: BannerItem): string {
  if (appPath) return CLICK_ACTIONS.APP_NAVIGATION;
  if (previewUrl) return CLICK_ACTIONS.PREVIEW_IMAGE;
  return outLinkUrl ? CLICK_ACTIONS.EXTERNAL_LINK : CLICK_ACTIONS.UNKNOWN;
}

/** Names a web page before a preview, although a tap on a banner with both opens the preview. */
export function targetPage({ appPath, previewUrl, outLinkUrl }: BannerItem): string | undefined {
  if (appPath) return appPath;
  if (outLinkUrl) return 'webview';
  return previewUrl ? 'preview' : undefined;
}

/** How analytics tell banners apart: by the file name of the picture. */
export function bannerIdFromUrl(url: string | undefined): string | undefined {
  if (!url) return undefined;
  const fileName = url.split('?', 1)[0]?.split('/').at(-1);
  return (fileName || url).slice(-LONGEST_BANNER_ID);
}
