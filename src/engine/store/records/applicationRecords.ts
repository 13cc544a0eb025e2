/** One card product of the catalogue, with the fields of its first product at the top level. */
export type ApplyCardProduct = {
  channelCreditCardId: number | string;
  channelCardName?: string;
  channelCardDescribe?: string;
  featuredDesc?: string;
  channelCardShowImage?: string;
  /** Where the name stands. */
  channelCardBackImage?: string;
  channelCardType?: string;
  productId: number | string;
  productCode?: string;
  appLink?: string;
  applyLink?: string;
  /** The number 1: featured; 0 or absent: not. Other values, texts too, hide the product. */
  suggestFlag?: number | string | boolean;
  /** The number 0: the product is applied for alone, without add-on cards. */
  recommend?: number | string | boolean;
  vipFlag?: number;
  productFaceList?: ProductFace[];
  /** Groups of faces that exclude one another, separated by commas. */
  productFaceGroup?: string;
  productStyle?: number;
  tenRovuvFlag?: boolean;
  fixedLimit?: string;
  /** In cents, like `maxLimit`. */
  minLimit?: number;
  maxLimit?: number;
  preCreditLimitStep?: number;
  imtokenFlag?: boolean;
  productList?: Partial<ApplyCardProduct>[];
  selCardFaceImage?: string;
};

export type ProductFace = { cardFaceCode: string; cardImage?: string; cardBackImage?: string };

/** One chosen product in the form that application requests send. */
export type AppliedProduct = {
  productId: number | string;
  channelCreditCardId: number | string;
  /** The chosen face; empty for a product without a choice, absent while none is chosen. */
  cardFaceCode: string | undefined;
};

/** What the card-detail page posts for the application that follows it. */
export type ApplyExtras = {
  staff_id?: string;
  location?: string;
  loyaltyProjectId?: string;
  family?: string;
  given?: string;
  accountNumber?: string;
  selCardFaceCode?: string;
  segmentType?: string;
  agreementType?: string;
  agreementVersion?: string;
  agreed?: string;
  utm_role?: string;
};

/**
 * An application as the server keeps it: a flat record of the values that the steps have saved.
 * Each step knows the type of its own fields.
 */
export type ApplicationRecord = Record<string, unknown> & { mobile?: string };

/** A photo on its way from the camera screen to the upload field that asked for it. */
export type CapturedPhoto = { filesName: string; uri: string; cameraType?: string };

export type IdentityCheckWorkflow = { token?: string; applyNo?: string };

/** The server's reading of a product QR code. */
export type ScannedProductCode = {
  /** "1" or absent: start an application, "2": open a page. */
  action?: string;
  /** 1 salesman, 2 agent, 3 individual member. */
  scanType?: number;
  actionUrl?: string;
  agentCode?: string;
  appRoute?: string;
};

export type AddressProofUpload = {
  ocrAttachedImage?: string;
  ocrSessionId?: string;
  ocrFileurl?: string;
  ocrChainIdResult?: boolean;
  ocrCountryName?: string;
};
