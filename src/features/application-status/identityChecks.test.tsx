/*
 * Follows the identity check's data in the real store while screens are opened and left. The first
 * test covers what the list of applications clears, depending on the screen beneath it. The second
 * group starts a check for an earlier application and makes sure that the application type chosen
 * before comes back, unless another was chosen in the meantime.
 */
import { act } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import * as identityCheck from '@/platform/identityCheck';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, press } from '@/testing/userActions';

const { answer } = prepareScreenTests();
const { setApplicationType, setJumioApplyNo } = cardApplyProcessSlice.actions;
/**
 * Reads the store anew on each call; a state kept from before would miss later dispatches.
 */
const application = () => appStore.getState().cardApply;

// Each row names the screen below and the number expected after going back: it goes when TabBar
// lies there and stays for the three others.
test.each([
  ['TabBar', undefined],
  ['ApplyIDVerification', 'J1'],
  ['ApplyCardJumio', 'J1'],
  ['DemotionCard', 'J1'],
] as const)('a look at the applications from %s leaves of its check: %s', async (below, number) => {
  // The number is set after opening, so what is seen at the end comes from leaving the screen.
  await openScreen('ApplicationStatus', undefined, [{ name: 'TabBar' }, { name: below }]);
  appStore.dispatch(setJumioApplyNo('J1'));
  await goBack();
  expect(application().jumioApplyNo).toBe(number);
});

describe('a check for an application handed in before', () => {
  // Holds the onError of the running check, so that a test can end the check when it likes.
  let endCheck: () => void;

  beforeEach(async () => {
    jest
      .spyOn(identityCheck, 'startIdentityCheck')
      .mockImplementation((_token, _center, { onError }) => {
        endCheck = onError;
        return () => {};
      });
    // Must come before the check starts, as this is the type that has to return.
    appStore.dispatch(setApplicationType(APPLICATION_TYPE.JUMIO));
    await openScreen('UploadSupportingDocuments', { channelApplyNo: 'A1' });
    await answer('/querySupplementedData', {
      supplementDatas: [{ supplementedType: 1, thirdOrderId: 'V1' }],
    });
    await press(/ID Verification$/);
    await answer('/getWorkflowToken', { token: 'T' });
    // Proves that the check did change the type; without this, the tests below could pass with
    // nothing ever replaced.
    expect(application().applicationType).toBe(APPLICATION_TYPE.SUPPLEMENT);
  });

  test.each([
    ['has ended', () => act(() => endCheck())],
    ['was left', goBack],
  ])('that %s leaves the next one its way', async (_, end) => {
    await end();
    await pass();
    expect(application().applicationType).toBe(APPLICATION_TYPE.JUMIO);
  });

  test('takes nothing back that was chosen meanwhile', async () => {
    // MANUAL is neither the earlier type nor the check's own, so a wrong restore would show.
    act(() => void appStore.dispatch(setApplicationType(APPLICATION_TYPE.MANUAL)));
    await goBack();
    expect(application().applicationType).toBe(APPLICATION_TYPE.MANUAL);
  });
});
