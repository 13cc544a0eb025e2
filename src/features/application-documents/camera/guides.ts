import type { MessageKey } from '@/i18n/locales';

/** What helps to hold a document into the picture. */
export type CameraGuide = {
  /** On the static-content server; empty for none. */
  cameraImg: string;
  cameraImgH: number;
  cameraImgAlignItems: 'center' | 'flex-end';
  cameraImgTip: MessageKey;
};

const FRONT = {
  cameraImg: '/front.png',
  cameraImgH: 252,
  cameraImgAlignItems: 'center',
  cameraImgTip: 'apply_guide_camera_img_tip1',
} as const satisfies CameraGuide;

const BACK: CameraGuide = {
  ...FRONT,
  cameraImg: '/back.png',
  cameraImgTip: 'apply_guide_camera_img_tip2',
};

const ANY_DOCUMENT = {
  ...FRONT,
  cameraImg: '',
  cameraImgTip: 'camera_desc',
} as const satisfies CameraGuide;

const PORTRAIT: CameraGuide = {
  cameraImg: '/perople.png',
  cameraImgH: 286,
  cameraImgAlignItems: 'flex-end',
  cameraImgTip: 'apply_guide_camera_img_tip3',
};

/** The fields of address proofs: an address in China has modes of its own. */
export const CHINA_PROOF_FIELD = 'chinaIDcardFiles';
export const OTHER_PROOF_FIELD = 'otherCountryFiles';

/** By the upload field that asks for the photo, in the order of its slots. */
const imgDataArr = new Map<string, readonly CameraGuide[]>([
  ['passportFiles', [FRONT]],
  ['identityFiles', [FRONT, BACK]],
  ['otherDetailsFiles', [PORTRAIT]],
  [OTHER_PROOF_FIELD, [ANY_DOCUMENT]],
]);

/** An address in China is proven by the identity card or by another document. */
export type ChinaMode = 'chinaIDcardFiles' | 'chinaOtherFiles';

/** Each with the label of the button that leads to the other. */
export const imgDataChina: Record<ChinaMode, CameraGuide & { cameraImgTip1: MessageKey }> = {
  chinaIDcardFiles: { ...FRONT, cameraImgTip1: 'toogle_to_other_files' },
  chinaOtherFiles: { ...ANY_DOCUMENT, cameraImgTip1: 'toogle_to_idcard_files' },
};

/** Documents of other kinds are photographed without a guide. */
export function findGuide(
  filesName: string,
  slot: number,
  chinaMode: ChinaMode,
): CameraGuide | undefined {
  if (filesName === CHINA_PROOF_FIELD) return imgDataChina[chinaMode];
  return imgDataArr.get(filesName)?.[slot];
}

/** Address proofs are tall: the window that shows them is higher. */
export function isAddressProof(filesName: string): boolean {
  return filesName === CHINA_PROOF_FIELD || filesName === OTHER_PROOF_FIELD;
}
