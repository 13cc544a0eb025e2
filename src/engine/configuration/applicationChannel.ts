import type { ApplyExtras } from '@/engine/store/records/applicationRecords';
import { type AppliedCard, isKestraApplyCard } from './productFlags';

/** The `signupScene` of every consent that is given in the application. */
export const SIGNUP_SCENE_APP = 'AS';

/** The type that a Kestra application sends when it has no fleet-card agreement at hand. */
export const AGREEMENT_TYPE_QFC = 'petrane_fleet_card';

const AGENT_SCAN = 2;
const PRODUCTS_WITH_CARD_FACES = ['46', '47'];

export type ApplyChannel = 'qrcode' | 'app';

type ScanCodeData = {
  scanType?: unknown;
  agentCode?: string;
};

type AppliedProduct = {
  productId?: number | string;
  productCode?: string | null;
};

interface AppliedCardWithProducts extends AppliedCard {
  channelCreditCardId?: number | string;
  productList?: readonly AppliedProduct[] | null;
}

export type FlatProduct = {
  productId: number | string | undefined;
  channelCreditCardId: number | string | undefined;
  cardFaceCode: string | undefined;
};

export type KestraApplyFields = {
  signupScene: typeof SIGNUP_SCENE_APP;
  channel: ApplyChannel;
  segmentType?: string;
  agreementType?: string;
  agreementVersion?: string;
  agreed?: boolean;
};

type KestraApplication = {
  appliedRovuv: readonly AppliedCard[] | null | undefined;
  applyExtraParms: ApplyExtras | null | undefined;
  isScan: boolean | null | undefined;
  petraneAgreement?: { agreementType?: string; agreementVersion?: string | null } | null;
};

export const applyChannel = (isScan: boolean | null | undefined): ApplyChannel =>
  isScan ? 'qrcode' : 'app';

export const isAgreedTruthy = (value: unknown): boolean =>
  ['true', '1', 'y', 'yes'].includes(
    String(value ?? '')
      .trim()
      .toLowerCase(),
  );

/** The segment that the applicant chose; empty when there was no choice. */
export const segmentTypeOf = (extras: ApplyExtras | null | undefined): string =>
  String(extras?.segmentType ?? '').toUpperCase();

/** An agent's code refers by the scanned text itself, any other by the agent it names. */
export function getRecommenderCode(
  scanCodeData: ScanCodeData | null | undefined,
  scanCodeOrgData: string | undefined,
): string | undefined {
  return scanCodeData?.scanType === AGENT_SCAN ? scanCodeOrgData : scanCodeData?.agentCode;
}

/** The chosen card face, which only some products have a choice of. */
export function cardFaceCodeFor(
  productId: number | string | undefined,
  extras: ApplyExtras | null | undefined,
): string | undefined {
  return PRODUCTS_WITH_CARD_FACES.includes(String(productId)) ? extras?.selCardFaceCode : '';
}

/** Every product of every chosen card, in the form that the step saves send. */
export function getFlat(
  appliedRovuv: readonly AppliedCardWithProducts[] | null | undefined,
  applyExtraParms: ApplyExtras | null | undefined,
): FlatProduct[] | undefined {
  return appliedRovuv?.flatMap(({ channelCreditCardId, productList }) =>
    (productList ?? []).map(({ productId }) => ({
      productId,
      channelCreditCardId,
      cardFaceCode: cardFaceCodeFor(productId, applyExtraParms),
    })),
  );
}

/** What the first step save of a Kestra application carries besides; nothing for other cards. */
export function buildKestraApplyFields({
  appliedRovuv,
  applyExtraParms,
  isScan,
  petraneAgreement,
}: KestraApplication): KestraApplyFields | Record<string, never> {
  if (!isKestraApplyCard(appliedRovuv)) return {};

  const segmentType = segmentTypeOf(applyExtraParms);
  const fields: KestraApplyFields = {
    signupScene: SIGNUP_SCENE_APP,
    channel: applyChannel(isScan),
  };
  if (!segmentType) return fields;
  if (segmentType !== 'DRIVER') return { ...fields, segmentType };

  const agreementVersion = petraneAgreement?.agreementVersion ?? applyExtraParms?.agreementVersion;
  return {
    ...fields,
    segmentType,
    agreementType: petraneAgreement?.agreementType || AGREEMENT_TYPE_QFC,
    ...(agreementVersion != null && { agreementVersion }),
    agreed: isAgreedTruthy(applyExtraParms?.agreed),
  };
}
