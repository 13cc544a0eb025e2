/*
 * Checks against the real app store what clearDataFun keeps and what it forgets. The table goes
 * through the ways of treating the extras, and the last test fills other fields and looks at them
 * after the reset. Nothing here resets the shared store, so each test sets the fields that it
 * compares before it clears.
 */
import { appStore } from '@/engine/store/appStore';
import type { ApplyExtras } from '@/engine/store/records/applicationRecords';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { quietConsole } from '@/testing/quietConsole';
import { clearDataFun } from './clearData';

const { actions } = cardApplyProcessSlice;
const { dispatch } = appStore;

const extras: ApplyExtras = {
  staff_id: 'S1',
  location: 'L1',
  family: 'Tan',
  segmentType: 'DRIVER',
};
/**
 * All that is left when no shell is given: spreading undefined adds nothing to the two blanked
 * fields.
 */
const referralGone = { staff_id: '', location: '' };

beforeEach(quietConsole);

// The columns are source, isScan, keepReferralShell, shell and the extras expected. The last two
// rows differ only in the scan, which wins over the shell: 'S1' and 'L1' survive with it and are
// blanked without it.
test.each([
  ['ScanCode-focus', false, true, undefined, referralGone],
  ['ApplyList-applyNow', false, false, undefined, undefined],
  ['ApplyList-applyNow', true, false, undefined, extras],
  ['RecommendCard-myinfo', false, true, extras, { ...extras, ...referralGone }],
  ['RecommendCard-myinfo', true, true, extras, extras],
])(
  '%s, after a scan %s, keeps of what a page told: %#',
  (source, isScan, keepReferralShell, shell, kept) => {
    dispatch(actions.setApplyExtraParms(extras));
    clearDataFun(isScan, { source, keepReferralShell }, shell);
    expect(appStore.getState().cardApply.applyExtraParms).toEqual(kept);
  },
);

it('forgets the numbers and drafts, but neither the cards nor how the journey began', () => {
  const product = { productId: 12, channelCreditCardId: 21 };
  const scanned = { scanType: 2 };
  dispatch(actions.setAppliedRovuv([product]));
  dispatch(actions.setIsScan(true));
  dispatch(actions.setScanCodeData(scanned));
  dispatch(actions.setCardApplyCode('C1'));
  dispatch(actions.setChannelApplyNo('A1'));
  dispatch(actions.setApplayCardDraftData({ email: 'a@b.example' }));
  dispatch(actions.setJumioApplyNo('J1'));
  // The argument is false although the store says true: the argument alone decides about the
  // extras, and the stored flag has to survive.
  clearDataFun(false);
  expect(appStore.getState().cardApply).toMatchObject({
    appliedRovuv: [product],
    appliedRovuvFlat: [{ ...product, cardFaceCode: '' }],
    isScan: true,
    scanCodeData: scanned,
    cardApplyCode: 'C1',
    channelApplyNo: '',
    applayCardDraftData: undefined,
    jumioApplyNo: undefined,
  });
});
