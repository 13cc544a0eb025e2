/*
 * Reports a tap on a shortcut, finding the event by route or else by title. A shortcut that
 * matches neither is left unreported.
 */
import type { TrackParams } from '@/tracking/defineTracker';
import { trackCardApplication } from '@/tracking/trackCardApplication';
import { CARD_ENTRY, trackHome } from '../offers/trackHome';
import type { QuickEntry } from './QuickEntry';

type HomeEvent = Parameters<typeof trackHome>[0];

const eventByPath: Readonly<Record<string, HomeEvent>> = {
  Credit: 'cardManagementClick',
  ChooseCardToPay: 'cardRepaymentClick',
  Remitto: 'billPaymentClick',
  RemittoGuide: 'billPaymentClick',
  ApplyAllKidsRovuv: 'applyCardClick',
  ScanCodePage: 'scanApplyClick',
  CashCentre: 'cashAdvanceClick',
  ApplicationStatus: 'applicationProgressClick',
};

export function trackQuickEntryClick(entry: QuickEntry): void {
  const isApplication = entry.appPath === 'ApplyAllKidsRovuv';
  // An application is reported twice, here to its own flow and below as a click on the home.
  if (isApplication) trackCardApplication('homeClickApplyEntry', CARD_ENTRY);

  const [event, params] = eventOf(entry);
  if (event) trackHome(event, isApplication ? CARD_ENTRY : params);
}

/** Web pages have no route to be told apart by, so their English titles do it. */
function eventOf({ appPath = '', title, showSeq }: QuickEntry): [HomeEvent?, TrackParams?] {
  // `hasOwn` keeps a path such as "toString" from finding an inherited member.
  if (Object.hasOwn(eventByPath, appPath)) return [eventByPath[appPath]];
  // Spaces don't count, so "Union Pay Offers" matches "UnionPayOffers", but upper and lower case
  // do.
  switch (title.replace(/\s/g, '')) {
    case 'UnionPayOffers':
      return ['unionpayOffersClick', { position: showSeq }];
    case 'Deals':
      return ['cardBenefitsClick'];
    default:
      return [];
  }
}
