/*
 * Tests the home page's invitations one by one, each opened alone, with `onEnd` or a small host
 * component in place of the page's queue. A test presses buttons by their text, settles the
 * awaited request with `answer` or `refuse`, and then looks at the store, the route sought or the
 * order of events. The app's store is shared between tests, so groups that depend on a flag set it
 * before opening anything.
 */
import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Modal } from 'react-native';
import * as pushRegistration from '@/engine/push/pushRegistration';
import { VELKSecureStore } from '@/engine/session/VELKSecureStore';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { biometricProbe } from '@/platform/biometricProbe';
import { biometricStore } from '@/platform/biometricStore';
import { selectAnotherCard } from '@/testing/enterRewards';
import { openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { soughtRoute } from '@/testing/soughtRoute';
import { press } from '@/testing/userActions';
import { useThreeDSEnrollment } from '../useThreeDSEnrollment';
import { HomeRecommendCardGuide } from './HomeRecommendCardGuide';
import { NotificationDialog } from './NotificationDialog';
import { ThreeDSEnrollDialog } from './ThreeDSEnrollDialog';
import { useBioLoginInvitation } from './useBioLoginInvitation';

const { answer, refuse, server } = prepareScreenTests();
const onEnd = jest.fn();

// Clears the recorded calls but not the implementations, so one given to `onEnd` stays until it is
// replaced.
beforeEach(() => jest.clearAllMocks());

describe('notifications', () => {
  const events: string[] = [];
  beforeEach(() => {
    // Emptied in place, because the mocks push into this same array.
    events.length = 0;
    onEnd.mockImplementation(() => events.push('closed'));
    jest
      .spyOn(pushRegistration, 'requestPushNotificationPermission')
      .mockImplementation(async () => {
        events.push('asked');
        return 'TOKEN';
      });
  });

  // The permission is asked for last, after the dialog has closed, and not at all on "Close".
  it.each([
    ['Allow', ['stored', 'closed', 'asked']],
    ['Close', ['stored', 'closed']],
  ])('on "%s" the version is kept first', async (button, order) => {
    const store = jest.spyOn(VELKSecureStore, 'setItem').mockImplementation(async () => {
      events.push('stored');
    });
    await openAlone(() => <NotificationDialog scope="THREEDS" onClose={onEnd} />);
    await press(button);
    expect(events).toEqual(order);
    expect(store).toHaveBeenCalledWith('THREEDS_NOTIFICATION_VERSION', expect.any(String));
  });

  it('closes even when nothing can be kept, and sends the token', async () => {
    // The failing store records no event, so the list below begins with the closing.
    jest.spyOn(VELKSecureStore, 'setItem').mockRejectedValue(new Error('full'));
    await openAlone(() => <NotificationDialog onClose={onEnd} />);
    await press('Allow');
    expect(events).toEqual(['closed', 'asked']);
    expect(await answer('/register/token')).toEqual({ fcmToken: 'TOKEN' });
  });
});

function HomeWithBioLogin() {
  // Becoming inactive on advance, as in the real queue, keeps the hook's effect from offering the
  // login again.
  const [isActive, setActive] = useState(true);
  useBioLoginInvitation(isActive, () => {
    setActive(false);
    onEnd();
  });
  return null;
}

describe('biometric login', () => {
  const SIGN = '/no-password/sign';
  const isHandled = () => appStore.getState().user.doneBioFaceGuide;
  let encrypt: jest.SpyInstance;

  beforeEach(async () => {
    // Ending an invitation sets this flag, so it has to be reset or `isHandled` would already be
    // true in the next test.
    appStore.dispatch(userSlice.actions.setDoneBioFaceGuide(false));
    encrypt = jest.spyOn(biometricStore, 'encrypt').mockResolvedValue();
    await openAlone(HomeWithBioLogin);
  });

  it('stays open after a refusal, then is on once the prompt is passed', async () => {
    await press('Confirm');
    await refuse(SIGN);
    expect(onEnd).not.toHaveBeenCalled();
    expect(isHandled()).toBe(false);

    // Holds the system's prompt open until the test lets it pass. This shows that the invitation
    // ends without waiting for the prompt, while biometric login counts as on only afterwards.
    let passPrompt = () => {};
    encrypt.mockReturnValue(
      new Promise<void>((resolve) => {
        passPrompt = resolve;
      }),
    );
    await press('Confirm');
    await answer(SIGN, { secretToken: 'S', token: 'T2' });
    expect(isHandled()).toBe(true);
    expect(onEnd).toHaveBeenCalled();
    expect(appStore.getState().user.hasOpenBiometricLogin).toBe(false);
    passPrompt();
    await pass(300);
    expect(appStore.getState().user.hasOpenBiometricLogin).toBe(true);
    screen.getByText('Biometric verification successful');
  });

  // Either way of declining comes before the server's answer. The answer then arrives for a
  // customer who has already said no, so the secret must not reach `encrypt`.
  it.each([
    ['cancels', () => press('Cancel')],
    ['goes back', () => act(async () => screen.UNSAFE_getByType(Modal).props.onRequestClose())],
  ])('shows no prompt to whoever %s while the server is asked', async (_, decline) => {
    await press('Confirm');
    await decline();
    await answer(SIGN, { secretToken: 'S', token: 'T2' });
    expect(encrypt).not.toHaveBeenCalled();
    expect(isHandled()).toBe(true);
    expect(onEnd).toHaveBeenCalled();
  });
});

function HomeWithEnrollment() {
  // Stands in for the queue: advancing closes the dialog, while the enrollment hook stays mounted
  // and can still show what follows.
  const [isOpen, setOpen] = useState(true);
  const advance = () => setOpen(false);
  const enrollment = useThreeDSEnrollment(advance);
  return <ThreeDSEnrollDialog {...{ isOpen, advance, enrollment }} />;
}

describe('approval by biometrics', () => {
  it('tells of a phone without biometrics once the pop-up has gone', async () => {
    jest.spyOn(biometricProbe, 'hasHardware').mockResolvedValue(true);
    jest.spyOn(biometricProbe, 'isEnrolled').mockResolvedValue(false);
    await openAlone(HomeWithEnrollment);
    expect(server.callsTo('/guide/exposure')).toHaveLength(1);
    await press('Enable');
    const notice = /Biometrics are not set up/;
    // One millisecond short of 400 and then the last one, which pins the delay to exactly 400 ms
    // after the press.
    await pass(399);
    expect(screen.queryByText(notice)).toBeNull();
    await pass(1);
    screen.getByText(notice);
  });

  describe('with a sensor that knows the customer', () => {
    // Puts the cards straight into the store. The callers wrap it in `act` because mounted
    // components react to the change.
    const hold = (cards: CreditCardRecord[]) =>
      appStore.dispatch(creditCardSlice.actions.setCreditCardList(cards));

    beforeEach(async () => {
      jest.spyOn(biometricProbe, 'hasHardware').mockResolvedValue(true);
      jest.spyOn(biometricProbe, 'isEnrolled').mockResolvedValue(true);
      await openAlone(HomeWithEnrollment);
    });

    it('asks a cardholder for a code, above the pop-up', async () => {
      await act(async () => hold([{ ...selectAnotherCard(), currencyBalanceView: 0 }]));
      await press('Enable');
      await answer('/enroll/otp/send', { otpRef: 'R', phoneMask: '+65 ****4567' });
      screen.getByText('+65 ****4567');
      // The pop-up is still mounted beneath the code sheet, where the query would pass over it if
      // it counts as hidden.
      screen.getByText('Enable Biometric Authentication for Online Payments', {
        includeHiddenElements: true,
      });
    });

    it('leads a customer without cards to one', async () => {
      await act(async () => hold([]));
      await press('Enable');
      // The empty list in the store is not taken as proof: the server is asked, and only its own
      // empty list leads on to entering a card.
      await answer('/queryList/v5', { cardList: [] });
      expect(soughtRoute()).toMatchObject({
        name: 'EnterCardInfo',
        params: { from: 'threeds', enrollSource: 'home_popup' },
      });
    });

    it('asks for no card as long as nobody knows whether there is one', async () => {
      await act(async () => hold([]));
      await press('Enable');
      // With the request refused, the stored list is still empty but nothing is known, so the
      // customer gets an error and not the card form.
      await refuse('/queryList/v5');
      await pass(400);
      screen.getByText('Failed, please try again');
      expect(soughtRoute()?.name).not.toBe('EnterCardInfo');
    });
  });
});

describe('the recommended card', () => {
  const { setIsApplyMasterCardFlag } = cardApplyProcessSlice.actions;
  const flag = () => appStore.getState().cardApply.isApplyMasterCardFlag;

  beforeEach(async () => {
    // Starts from 1, so that a 0 afterwards proves that the button changed it.
    appStore.dispatch(setIsApplyMasterCardFlag(1));
    await openAlone(() => <HomeRecommendCardGuide open setOpen={onEnd} />);
  });

  // All three close the guide, but reading the terms leaves the flag at 1, so the card may be
  // recommended again.
  it.each([
    ['Close', 0, undefined],
    ['Apply now', 0, 'ApplyCardDetail'],
    ['*T&Cs apply.', 1, 'PDFViewer'],
  ])('"%s" leaves the flag at %s', async (button, left, route) => {
    await press(button);
    expect(onEnd).toHaveBeenCalledWith(false);
    expect(flag()).toBe(left);
    // "Close" has no route in the table, so nothing is checked about navigation there.
    if (route) expect(soughtRoute()).toMatchObject({ name: route });
  });
});
