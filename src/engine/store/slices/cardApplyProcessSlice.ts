import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { cardFaceCodeFor } from '@/engine/configuration/applicationChannel';
import type { IdentityCheckData } from '@/platform/identityCheck';
import type {
  AddressProofUpload,
  ApplicationRecord,
  AppliedProduct,
  ApplyCardProduct,
  ApplyExtras,
  CapturedPhoto,
  IdentityCheckWorkflow,
  ScannedProductCode,
} from '../records/applicationRecords';
import { memberSetter } from './memberSetter';

export const APPLICATION_TYPE = {
  /** A form filled in advance from the national personal-data service. */
  MYINFO: 2,
  MANUAL: 3,
  /** The identity vendor's passport and face check, then the form. */
  JUMIO: 4,
  /** A later identity check for an application already submitted. */
  SUPPLEMENT: 5,
  /** The short flow of customers who already hold cards. */
  ECM: 6,
} as const;

export type ApplicationType = (typeof APPLICATION_TYPE)[keyof typeof APPLICATION_TYPE];

export type CardApplyState = {
  /** Tells the application from those begun before and after it, also while it has no number. */
  journey: number;
  /** The chosen products, main card first. */
  appliedRovuv: ApplyCardProduct[];
  /** The same choice in the form that requests send; follows `appliedRovuv`. */
  appliedRovuvFlat: AppliedProduct[];
  channelApplyNo: string;
  myinfoApplyNo: string;
  myInfoData: ApplicationRecord | undefined;
  applyExtraParms: ApplyExtras | undefined;
  applayCardDraftData: ApplicationRecord | undefined;
  applayCardDraftDataJumio: ApplicationRecord | undefined;
  takesPitrueData: CapturedPhoto | undefined;
  applicationType: ApplicationType;
  jumioInfoData: IdentityCheckData | undefined;
  jumioWorkflowData: IdentityCheckWorkflow | undefined;
  jumioApplyNo: string | undefined;
  scanCodeData: ScannedProductCode | undefined;
  scanCodeOrgData: string | undefined;
  /** Opaque values that a caller wants in every request of the journey. */
  passthrough: Record<string, unknown> | undefined;
  /** The applicant already holds cards. */
  isECM: boolean;
  /** 1: home may still recommend a card in this login. */
  isApplyMasterCardFlag: number;
  ocrInfoData: AddressProofUpload | undefined;
  /** The journey started from a product QR code. */
  isScan: boolean;
  cardApplyCode: string | undefined;
};

const initialState: CardApplyState = {
  journey: 0,
  appliedRovuv: [],
  appliedRovuvFlat: [],
  channelApplyNo: '',
  myinfoApplyNo: '',
  myInfoData: undefined,
  applyExtraParms: undefined,
  applayCardDraftData: undefined,
  applayCardDraftDataJumio: undefined,
  takesPitrueData: undefined,
  applicationType: APPLICATION_TYPE.MYINFO,
  jumioInfoData: undefined,
  jumioWorkflowData: undefined,
  jumioApplyNo: undefined,
  scanCodeData: undefined,
  scanCodeOrgData: undefined,
  passthrough: undefined,
  isECM: false,
  isApplyMasterCardFlag: 1,
  ocrInfoData: undefined,
  isScan: false,
  cardApplyCode: undefined,
};

const SHORTEST_MOBILE = 6;

const setter = memberSetter<CardApplyState>();

export const cardApplyProcessSlice = createSlice({
  name: 'cardApply',
  initialState,
  reducers: {
    /** Takes the card face from the extras of this moment, so callers store the extras first. */
    setAppliedRovuv(state, { payload }: PayloadAction<ApplyCardProduct[] | undefined>) {
      if (!payload) return;
      state.appliedRovuv = payload;
      state.appliedRovuvFlat = payload.map(({ productId, channelCreditCardId }) => ({
        productId,
        channelCreditCardId,
        cardFaceCode: cardFaceCodeFor(productId, state.applyExtraParms),
      }));
    },
    /** A mobile number too short to be one is masked or cut: the applicant enters it anew. */
    setMyInfoData(state, { payload }: PayloadAction<ApplicationRecord | undefined>) {
      const isCut = !!payload?.mobile && payload.mobile.length < SHORTEST_MOBILE;
      state.myInfoData = isCut ? { ...payload, mobile: '' } : payload;
    },
    setApplayCardDraftData(state, { payload }: PayloadAction<ApplicationRecord>) {
      state.applayCardDraftData = { ...state.applayCardDraftData, ...payload };
    },
    setApplayCardDraftDataJumio(state, { payload }: PayloadAction<ApplicationRecord>) {
      state.applayCardDraftDataJumio = { ...state.applayCardDraftDataJumio, ...payload };
    },
    clearApplayCardDraftData(state) {
      state.applayCardDraftData = undefined;
      state.applayCardDraftDataJumio = undefined;
    },
    /** Forgets what an application has gathered, but not which cards it is for and how it began. */
    clearApplication(state, { payload }: PayloadAction<ApplyExtras | undefined>) {
      return {
        ...initialState,
        journey: state.journey + 1,
        appliedRovuv: state.appliedRovuv,
        appliedRovuvFlat: state.appliedRovuvFlat,
        applicationType: state.applicationType,
        isECM: state.isECM,
        isScan: state.isScan,
        passthrough: state.passthrough,
        scanCodeData: state.scanCodeData,
        scanCodeOrgData: state.scanCodeOrgData,
        isApplyMasterCardFlag: state.isApplyMasterCardFlag,
        cardApplyCode: state.cardApplyCode,
        applyExtraParms: payload,
      };
    },
    setChannelApplyNo: setter('channelApplyNo'),
    setMyinfoApplyNo: setter('myinfoApplyNo'),
    setApplyExtraParms: setter('applyExtraParms'),
    setTakesPitrueData: setter('takesPitrueData'),
    setApplicationType: setter('applicationType'),
    setJumioInfo: setter('jumioInfoData'),
    setJumioWorkflowData: setter('jumioWorkflowData'),
    setJumioApplyNo: setter('jumioApplyNo'),
    setScanCodeData: setter('scanCodeData'),
    setScanCodeOrgData: setter('scanCodeOrgData'),
    setPassthrough: setter('passthrough'),
    setIsECM: setter('isECM'),
    setIsScan: setter('isScan'),
    setIsApplyMasterCardFlag: setter('isApplyMasterCardFlag'),
    setOcrInfoData: setter('ocrInfoData'),
    setCardApplyCode: setter('cardApplyCode'),
  },
});
