/*
 * Defines the events of the sign-up flow and adds parameters from the application store to them.
 * The event's key picks its module, and the module decides whether the campaign parameters go
 * along.
 */
import { appStore } from '@/engine/store/appStore';
import { kestraSegmentParams } from './applicationParams';
import { defineTracker, type TrackParams } from './defineTracker';

const events = {
  productListPageView: { module: 'product_list', event: 'page_view' },
  productListClickLearnMore: { module: 'product_list', event: 'click_learn_more' },
  cardDetailPageView: { module: 'card_detail', event: 'page_view' },
  applicationMethodPageView: { module: 'application_method', event: 'page_view' },
  applicationMethodClickSingpass: { module: 'application_method', event: 'click_singpass' },
  applicationMethodClickJumio: { module: 'application_method', event: 'click_jumio_apply' },
  applicationMethodClickManual: { module: 'application_method', event: 'click_manual_apply' },
  singpassComplete: { module: 'singpass', event: 'singpass_complete' },
  confirmSubmissionPageView: { module: 'confirm_submission', event: 'page_view' },
  confirmSubmissionClickSubmit: { module: 'confirm_submission', event: 'click_submit' },
  landingPageApplyComplete: { module: 'landing_page', event: 'apply_complete' },
  thankYouPageView: { module: 'thank_you', event: 'page_view' },
} as const;

/** From here on it is known as whom and through which campaign somebody applies. */
const lateModules: readonly string[] = ['confirm_submission', 'landing_page', 'thank_you'];

/** How many who look at the cards go on to an application, from the list to the last page. */
export const trackAppSignup = defineTracker('app_signup', events, { enrich: signupParams });

/**
 * For cardDetailPageView the module is 'card_detail', so the spread of false adds nothing. For
 * thankYouPageView it is 'thank_you', so the segment parameters and utm_role are added. They are
 * spread last and would replace an earlier field of the same name.
 */
function signupParams(key: keyof typeof events): TrackParams {
  // The state is read anew for each call, so parameters that reach the store halfway through the
  // flow show up in later events. Empty values become undefined below.
  const { applyExtraParms } = appStore.getState().cardApply;
  return {
    source_flow: 'app_signup',
    staff_id: applyExtraParms?.staff_id || undefined,
    location: applyExtraParms?.location || undefined,
    ...(lateModules.includes(events[key].module) && {
      ...kestraSegmentParams(),
      utm_role: applyExtraParms?.utm_role || undefined,
    }),
  };
}
