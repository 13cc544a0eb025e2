import { getRecommenderCode } from '@/engine/configuration/applicationChannel';
import type { ApplicationRecord, AppliedProduct } from '@/engine/store/records/applicationRecords';
import {
  APPLICATION_TYPE,
  type CardApplyState,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import type { RequestBody } from '@/services/requests/post';

const { setApplayCardDraftData, setApplayCardDraftDataJumio } = cardApplyProcessSlice.actions;

/**
 * What tells apart the two forms that fill in an application from its first field: by hand, and with
 * an identity that the vendor has checked. Their steps are the same but for what these say.
 */
export type ApplicationFlow = {
  /** What events call this way to apply. */
  method: 'manual' | 'jumio';
  applicationType: typeof APPLICATION_TYPE.MANUAL | typeof APPLICATION_TYPE.JUMIO;
  savePath: string;
  /** What was typed on this phone, so that steps show it again. Each flow has its own. */
  draftOf: (application: CardApplyState) => ApplicationRecord | undefined;
  mergeIntoDraft: (values: ApplicationRecord) => { type: string };
  /** What every save sends of the journey, whatever the step. */
  journeyFields: (application: CardApplyState) => RequestBody;
};

export const manualFlow: ApplicationFlow = {
  method: 'manual',
  applicationType: APPLICATION_TYPE.MANUAL,
  savePath: '/velk-apply-online/card/apply/login/saveApplication/manual/v2',
  draftOf: ({ applayCardDraftData }) => applayCardDraftData,
  mergeIntoDraft: setApplayCardDraftData,
  journeyFields: (application) => ({
    channelApplyNo: application.channelApplyNo,
    ...referralFields(application),
  }),
};

export const jumioFlow: ApplicationFlow = {
  method: 'jumio',
  applicationType: APPLICATION_TYPE.JUMIO,
  savePath: '/velk-apply-online/card/apply/login/saveApplication/jumio',
  draftOf: ({ applayCardDraftDataJumio }) => applayCardDraftDataJumio,
  mergeIntoDraft: setApplayCardDraftDataJumio,
  // The check has opened an application already; the first save may give it another number.
  journeyFields: ({ channelApplyNo, jumioWorkflowData }) => ({
    channelApplyNo: channelApplyNo || jumioWorkflowData?.applyNo,
  }),
};

/** Who referred the applicant, as a scanned product code tells it. Without a scan both are absent. */
export function referralFields({ scanCodeData, scanCodeOrgData }: CardApplyState) {
  return {
    inviteType: scanCodeData?.scanType,
    recommenderCode: getRecommenderCode(scanCodeData, scanCodeOrgData),
  };
}

/** Who brought the application in at the card's page. */
export function staffFields({ applyExtraParms }: CardApplyState) {
  return {
    salesStaff: applyExtraParms?.staff_id ?? '',
    location: applyExtraParms?.location ?? '',
  };
}

/** The reward programme that was chosen at the card's page, with the account that it pays into. */
export function programmeFields({ applyExtraParms }: CardApplyState) {
  return {
    loyaltyProjectId: applyExtraParms?.loyaltyProjectId,
    family: applyExtraParms?.family,
    given: applyExtraParms?.given,
    accountNumber: applyExtraParms?.accountNumber,
  };
}

/** Of fields with the same name, those of the journey win over the step's, and these over a caller's. */
export function stepSaveBody(
  flow: ApplicationFlow,
  application: CardApplyState,
  stepFields: RequestBody & { stepNo: number },
  cards: readonly Partial<AppliedProduct>[] = application.appliedRovuvFlat,
): RequestBody {
  return {
    ...application.passthrough,
    ...stepFields,
    myinfoApplyNo: '',
    cardAndProductList: cards,
    applicationType: flow.applicationType,
    ...flow.journeyFields(application),
  };
}
