/*
 * Checks what a save sends for the steps with special handling. Each case builds a body from the
 * same application, changed where needed, and compares it whole, so a field too many shows up as
 * well as one that lacks.
 */
import { appStore } from '@/engine/store/appStore';
import { myInfoSaveBody } from './myInfoSaveBody';

const products = [{ productId: 27, channelCreditCardId: 3, cardFaceCode: '' }];
/**
 * Starts from the store's initial state, so that only the fields that matter here have to be
 * spelled out.
 */
const application = {
  ...appStore.getState().cardApply,
  appliedRovuvFlat: products,
  myinfoApplyNo: 'M1',
  channelApplyNo: 'A1',
};
/**
 * What the cases have in common, whichever step is saved; a case that passes its own cards
 * overrides the list.
 */
const sent = { channelApplyNo: 'A1', myinfoApplyNo: 'M1', cardAndProductList: products };
const home = { country: 'SG', postal: '598012' };
const contact = { email: 'A@B.SG', mobileAreaCode: '+65', mobile: '91234567' };

// In the first case the caller's email 'x' and step 9 lose to the form's own, while 'S0' stays
// because the application names no member of staff. The empty codes are sent, since only undefined
// is left out. In the limit case `cards: []` is sent as an empty list, because a default steps in
// for undefined alone; 5000 becomes 500000. With a fixed limit the same 5000 becomes 0 and the
// flag turns from 'N' to 'Y'.
test.each<[string, ReturnType<typeof myInfoSaveBody>, Record<string, unknown>]>([
  [
    'the first step leaves out what nobody has told',
    myInfoSaveBody(
      { ...application, passthrough: { salesStaff: 'S0', email: 'x', stepNo: 9, from: 'home' } },
      { stepNo: 1, values: contact, code: { otp: '', otpPrefix: '' } },
    ),
    {
      ...sent,
      from: 'home',
      salesStaff: 'S0',
      email: 'A@B.SG',
      mobile: '+65 91234567',
      cardIssuer: 'G',
      otp: '',
      otpPrefix: '',
      stepNo: 1,
      pageType: 'BASE_INFO',
    },
  ],
  [
    'the member of staff isn’t the place where they work',
    myInfoSaveBody(
      { ...application, applyExtraParms: { staff_id: 'S1', location: 'L1' } },
      { stepNo: 1, values: contact },
    ),
    {
      ...sent,
      salesStaff: 'S1',
      location: 'L1',
      email: 'A@B.SG',
      mobile: '+65 91234567',
      cardIssuer: 'G',
      stepNo: 1,
      pageType: 'BASE_INFO',
    },
  ],
  [
    'mail goes home, but for the phone',
    myInfoSaveBody(application, {
      stepNo: 2,
      values: {
        sameResidentialFlag: 'Y',
        residentAddress: { ...home, homePhoneAreaCode: '+65', homePhone: ' 61234567' },
        billingAddress: { country: 'SG', postal: '1' },
      },
    }),
    {
      ...sent,
      sameResidentialFlag: 'Y',
      residentAddress: { ...home, homePhoneAreaCode: '+65', homePhone: '+65 61234567' },
      billingAddress: home,
      appResidencyCode: 'SG',
      stepNo: 2,
      pageType: 'ADDRESS_INFO',
    },
  ],
  [
    'documents travel by their numbers',
    myInfoSaveBody(application, {
      stepNo: 4,
      values: { passportFiles: [{ attachedName: 'p.png', attachedImage: 'F7', imageTempUrl: '' }] },
    }),
    { ...sent, userPassportFiles: ['F7'], stepNo: 4, pageType: 'IMAGE_UPLOAD' },
  ],
  [
    'the membership is agreed to like the rest',
    myInfoSaveBody(application, { stepNo: 6, values: { pdpaFlag: 'Y', marlowFlag: 'Y' } }),
    { ...sent, pdpaFlag: 'Y', marlowFlag: 'Y', stepNo: 6, pageType: 'CARD_PERSONALIZE' },
  ],
  [
    'a limit travels in cents, for the cards that were accepted',
    myInfoSaveBody(application, {
      stepNo: 5,
      values: { preNameOnCard: 'TAN', determineLimitFlag: 'N', preCreditLimit: 5000 },
      cards: [],
    }),
    {
      ...sent,
      cardAndProductList: [],
      preNameOnCard: 'TAN',
      determineLimitFlag: 'N',
      preCreditLimit: 500000,
      stepNo: 5,
      pageType: 'CARD_PERSONALIZE',
    },
  ],
  [
    'a fixed limit is nobody’s choice',
    myInfoSaveBody(
      {
        ...application,
        appliedRovuv: [
          { productId: 27, channelCreditCardId: 3, productList: [{ fixedLimit: '1' }] },
        ],
      },
      { stepNo: 5, values: { determineLimitFlag: 'N', preCreditLimit: 5000 } },
    ),
    {
      ...sent,
      determineLimitFlag: 'Y',
      preCreditLimit: 0,
      stepNo: 5,
      pageType: 'CARD_PERSONALIZE',
    },
  ],
])('%s', (_, body, expected) => {
  // The trip through JSON drops undefined values, nested ones too, so the comparison sees what
  // would travel.
  expect(JSON.parse(JSON.stringify(body))).toEqual(expected);
});
