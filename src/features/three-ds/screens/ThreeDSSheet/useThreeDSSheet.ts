/*
 * Joins the parts of the approval sheet and decides which taps count. `confirm` picks the method
 * and starts either the biometric or the code approval; both submit through the same `answer`, and
 * the biometric one falls back to the code. Taps pass through `isOpen`, and work that goes on
 * after a wait through `canAnswer`; both read the store afresh, since the values of a render may
 * be out of date by then. The screen gets the stage, the layers and the handlers that are returned
 * here.
 */
import { useEffect, useEffectEvent } from 'react';
import { Keyboard } from 'react-native';
import { appStore } from '@/engine/store/appStore';
import { threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLatest, useSeen } from '@/hooks';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { onSystemBack } from '@/platform/systemBack';
import { isThreeDSBioEnrolled } from '../../credential/enrollRules';
import { useLocalThreeDSBio } from '../../credential/useLocalThreeDSBio';
import { getThreeDSController } from '../../offers/getThreeDSController';
import { getMockDevice } from '../../offers/mockBackEnd';
import { getThreeDSActive } from '../../offers/sheetState';
import { resolveVerifyMethod } from './approvalRules';
import { isBusy, stageOf } from './sheetStage';
import { trackChallenge } from './trackChallenge';
import { useAnswer } from './useAnswer';
import { useBiometricApproval } from './useBiometricApproval';
import { useCodeApproval } from './useCodeApproval';
import { useDeadline } from './useDeadline';
import { useRejection } from './useRejection';
import { useSheetExit } from './useSheetExit';
import { useSheetSlide } from './useSheetSlide';

/** Everything that can happen on the approval sheet; what comes of it stands in the store. */
export function useThreeDSSheet({ navigation }: RouteScreenProps<'ThreeDSSheet'>) {
  const dispatch = useAppDispatch();
  const threeDS = useAppSelector((state) => state.threeDS);
  const isTimeUp = useDeadline();
  // Given out as a function, because `canAnswer` is called after waits, when the value of its own
  // render may be old.
  const getTimeUp = useLatest(isTimeUp);
  const seenId = useSeen(threeDS.detail?.challengeId);
  const getSeenId = useLatest(seenId);
  const { isLeaving, ...motion } = useSheetSlide();
  const hasFingerprint = useHasFingerprint(threeDS.detail?.biometricEnrolled ?? null);
  const answer = useAnswer();
  const stage = stageOf(threeDS, isTimeUp);

  /** After every wait: the payment may be another by then, or the user on the way out. */
  const canAnswer = (challengeId: string | null) => {
    const { threeDS: present } = appStore.getState();
    const isSame = present.challengeId === challengeId && present.status === 'pending';
    return isSame && getThreeDSActive() && !isLeaving() && !getTimeUp();
  };
  const code = useCodeApproval({ answer, canAnswer });
  // Stands after the code approval, which it falls back to.
  const biometrics = useBiometricApproval({
    answer,
    canAnswer,
    askForCode: () => void code.start(),
    isTimeUp: getTimeUp,
  });
  const rejection = useRejection(answer);
  useSheetExit(navigation);
  useSheetPresence();

  /** A tap may come before the one before it shows, or right after another payment does. */
  const isOpen = () => {
    // After a first tap has opened the prompt, the store says 'bio' before the screen does: the
    // stage is 'reading' here, and the second tap is dropped. During the probe the store still
    // looks open, hence the extra question to `biometrics`.
    const { threeDS: present } = appStore.getState();
    const isSeen = present.challengeId === getSeenId();
    const isWaiting = isSeen && stageOf(present, getTimeUp()) === 'open';
    return isWaiting && !biometrics.isProbing() && !isLeaving();
  };

  const confirm = () => {
    // Taken from the store at the tap, so a suppression set by a fallback just before already
    // counts when the method is chosen.
    const { bioSuppressed, detail } = appStore.getState().threeDS;
    if (!isOpen() || !detail) return;
    const { allowedVerifyTypes } = detail;
    const method = resolveVerifyMethod({ hasFingerprint, bioSuppressed, allowedVerifyTypes });
    const isBiometric = method === 'fingerprint';
    trackChallenge('transactionVerificationClickConfirm', {
      verification_method: isBiometric ? 'biometric' : 'otp',
    });
    void (isBiometric ? biometrics.start() : code.start());
  };

  /** The prompt that approves must never come up over the question whether to reject. */
  const reject = () => {
    if (isOpen()) rejection.start();
  };

  /** Takes away what lies above the sheet, one at a time; false when nothing did. */
  const closeTopmost = (): boolean => {
    // The order is that of the layers: the question first, then the code layer. A busy stage comes
    // between them and gives true without closing anything, so `close` stops there and an answer
    // on its way keeps its sheet.
    if (rejection.dialog) rejection.dialog.onCancel?.();
    else if (isBusy(stage)) return true;
    else if (threeDS.otpLayerOpen) dispatch(threeDSSlice.actions.closeOtpLayerByUser());
    else return false;
    return true;
  };

  const close = () => {
    // One press takes away one layer: with the code layer open, the first closes that, and only
    // the next one leaves the sheet.
    if (closeTopmost() || isLeaving()) return;
    console.info('[3ds] sheet closed by user');
    trackChallenge('transactionVerificationClickClose');
    // Comes after the event, which takes the payment's id from the store.
    getThreeDSController().onSheetDismissed();
    if (navigation.canGoBack()) navigation.goBack();
  };

  // The listener is registered once, but must see the dialog and the stage of the latest render.
  const answerBack = useEffectEvent(closeTopmost);
  useEffect(
    () =>
      onSystemBack(() => {
        answerBack();
        // Given back whatever `closeTopmost` says: the system's back closes layers, but never the
        // sheet itself.
        return true;
      }),
    [],
  );

  return {
    threeDS,
    stage,
    isTimeUp,
    isSeen: seenId === threeDS.challengeId,
    motion,
    codeLayer: code.layer,
    isSendingCode: code.isSending,
    dialog: rejection.dialog,
    confirm,
    reject,
    close,
    retryLoad: () => void getThreeDSController().retryLoad(),
  };
}

/**
 * Tells the controller how long the sheet is there. The same controller hears of the mount and of
 * the unmount, so the two stay paired.
 */
function useSheetPresence(): void {
  useEffect(() => {
    const controller = getThreeDSController();
    controller.onStackMount();
    Keyboard.dismiss();
    void controller.refreshRemaining({ ifStale: true });
    return () => controller.onStackUnmount();
  }, []);
}

/** Whether this device can approve the payment with the customer's credential. */
function useHasFingerprint(serverEnrolled: boolean | null): boolean {
  // Called ahead of the mock device, since a hook has to run on every render. A mock's `false`
  // still wins, as `??` passes over only null and undefined.
  const isOwner = useLocalThreeDSBio();
  return getMockDevice()?.hasFingerprint ?? isThreeDSBioEnrolled(serverEnrolled, isOwner);
}
