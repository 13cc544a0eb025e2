/*
 * Checks the body that `stepSaveBody` builds for both flows, above all which source wins when
 * several name the same field. The bodies are made while the table is set up, each from a copy of
 * the initial state with a few fields replaced.
 */
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { jumioFlow, manualFlow, stepSaveBody } from './applicationFlows';

const initial = appStore.getState().cardApply;
const { clearApplication } = cardApplyProcessSlice.actions;
/**
 * By hand, the scan's type 2 replaces the step's `inviteType` 1, and the state's 'A7' its 'A1',
 * while the caller's `stepNo` 9 yields to the step's 2. The flow with a check gets the same scan
 * and sends nothing of it.
 */
const scan = { scanCodeData: { scanType: 2, agentCode: 'A1' }, scanCodeOrgData: 'https://scan' };
const products = [{ productId: 27, channelCreditCardId: 3, cardFaceCode: '' }];
const application = { ...initial, appliedRovuvFlat: products };

beforeEach(() => void appStore.dispatch(clearApplication()));

test.each([
  [
    'the first save by hand sends empty numbers and nothing of a scan',
    stepSaveBody(manualFlow, application, { stepNo: 1 }),
    { stepNo: 1, myinfoApplyNo: '', channelApplyNo: '', applicationType: 3 },
  ],
  [
    'an agent refers by the scanned text, and the journey wins over step and caller',
    stepSaveBody(
      manualFlow,
      { ...application, ...scan, channelApplyNo: 'A7', passthrough: { stepNo: 9, from: 'home' } },
      { stepNo: 2, inviteType: 1, channelApplyNo: 'A1' },
    ),
    {
      from: 'home',
      stepNo: 2,
      inviteType: 2,
      recommenderCode: 'https://scan',
      myinfoApplyNo: '',
      channelApplyNo: 'A7',
      applicationType: 3,
    },
  ],
  [
    'after a check the number is that of the check until a step has been saved',
    stepSaveBody(
      jumioFlow,
      { ...application, ...scan, jumioWorkflowData: { applyNo: 'J1' } },
      { stepNo: 3 },
    ),
    { stepNo: 3, myinfoApplyNo: '', channelApplyNo: 'J1', applicationType: 4 },
  ],
  [
    'then it is that of the save; without either there is none',
    stepSaveBody(jumioFlow, application, { stepNo: 3 }),
    { stepNo: 3, myinfoApplyNo: '', applicationType: 4 },
  ],
])('%s', (_, body, expected) => {
  // Compares what is left after JSON, where undefined fields drop out, such as the number when
  // there is neither a save nor a check.
  expect(JSON.parse(JSON.stringify(body))).toEqual({ ...expected, cardAndProductList: products });
});
