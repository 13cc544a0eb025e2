/**
 * Holds the shortcuts of the home page and turns them into the pages of entries that a call
 * answers with. A shortcut leads either to a place in the app or to a page on the web site, and
 * which of the two it has decides the link in its entry.
 */
type Shortcut = { title: string; zhTitle: string; icon: string } & (
  | { appPath: string }
  /** A page of offers on the web site. */
  | { page: string }
);

const PAGE_SIZE = 10;

/**
 * The order here is the order shown, since showSeq is taken from the place in this list.
 */
const shortcuts: Shortcut[] = [
  { title: 'Card Management', zhTitle: '卡片管理', icon: 'cards', appPath: 'Credit' },
  { title: 'Repay Card', zhTitle: '信用卡还款', icon: 'repay', appPath: 'ChooseCardToPay' },
  { title: 'Cash Hub', zhTitle: '现金中心', icon: 'cash', appPath: 'CashCentre' },
  { title: 'Remitto', zhTitle: 'Remitto', icon: 'transfer', appPath: 'Remitto' },
  { title: 'Google Pay', zhTitle: 'Google Pay', icon: 'wallet', appPath: 'QuickPass' },
  { title: 'Apply for Cards', zhTitle: '申请卡片', icon: 'apply', appPath: 'ApplyAllKidsRovuv' },
  {
    title: 'Application Status',
    zhTitle: '申请状态',
    icon: 'status',
    appPath: 'ApplicationStatus',
  },
  { title: 'Deals', zhTitle: '优惠', icon: 'deals', page: '/offers' },
  { title: 'Scan to Apply', zhTitle: '扫码申请', icon: 'scan', appPath: 'ScanCodePage' },
  { title: 'UnionPay Offers', zhTitle: '银联优惠', icon: 'offers', page: '/offers/unionpay' },
  { title: 'Nearby Merchants', zhTitle: '附近商户', icon: 'merchants', page: '/merchants' },
  { title: 'Bring a Friend', zhTitle: '邀请好友', icon: 'friends', appPath: 'MarktingRuleView' },
];

/** In pages, each with its place among all. */
export function quickEntries(site: string) {
  // showSeq counts from 1 across both pages, so the first entry of the second page has 11.
  const entries = shortcuts.map(({ icon, ...shortcut }, index) => ({
    title: shortcut.title,
    zhTitle: shortcut.zhTitle,
    imageUrl: `/entries/${icon}.svg`,
    ...('page' in shortcut
      ? { outLinkUrl: `${site}${shortcut.page}` }
      : { appPath: shortcut.appPath }),
    open: 1,
    showSeq: index + 1,
  }));
  // There are two pages whatever the length: twelve shortcuts give ten and two. From the
  // twenty-first on, the second page would outgrow PAGE_SIZE.
  return [entries.slice(0, PAGE_SIZE), entries.slice(PAGE_SIZE)];
}
