/*
 * Ties the names that the home's code uses for its happenings to the module and event they are
 * reported under, so that a caller passes only a name and its own fields.
 */
import { defineTracker } from '@/tracking/defineTracker';

/**
 * BannerComponent's 'bannerClick', for one, goes out as module 'banner' with event 'click'. Most
 * entries share that event, so it is the module that tells them apart.
 */
export const trackHome = defineTracker('home', {
  homePageView: { module: 'home', event: 'page_view' },
  cardAccountAreaClickTab: { module: 'card_account_area', event: 'click_tab' },
  addCardClick: { module: 'add_card', event: 'click' },
  applyCardClick: { module: 'apply_card', event: 'click' },
  scanApplyClick: { module: 'scan_apply', event: 'click' },
  cardManagementClick: { module: 'card_management', event: 'click' },
  billPaymentClick: { module: 'bill_payment', event: 'click' },
  cashAdvanceClick: { module: 'cash_advance', event: 'click' },
  cardRepaymentClick: { module: 'card_repayment', event: 'click' },
  applicationProgressClick: { module: 'application_progress', event: 'click' },
  unionpayOffersClick: { module: 'unionpay_offers', event: 'click' },
  cardBenefitsClick: { module: 'card_benefits', event: 'click' },
  bannerClick: { module: 'banner', event: 'click' },
  notificationClick: { module: 'notification', event: 'click' },
  personalCenterTabClick: { module: 'personal_center_tab', event: 'click' },
});

/** Where the home stands on the way to a new card. */
export const CARD_ENTRY = { source_page: 'home', journey_step: 'card_entry' } as const;
