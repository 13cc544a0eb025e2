import { useState, useSyncExternalStore } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';
import { useLatest, useLocalization } from '@/hooks';
import { useToast } from '@/kit';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import { enrollBiometric, sendEnrollOtp } from '../api';
import type { ThreeDSCallResult, ThreeDSFailure } from '../callResults';
import { THREEDS_ENROLL_CODE } from '../codes';
import type { OtpLayerProps } from '../components/OtpLayer';
import { getCurrentUserId } from '../credential/enrollRules';
import { useMarkEnrollFrozen } from '../enrollment/enrollFreeze';
import {
  type EnrollEvent,
  type EnrollOrder,
  type EnrollOutcome,
  type EnrollSource,
  idleEnrollment,
  respond,
} from '../enrollment/enrollMachine';
import { useSaveEnrollToken } from '../enrollment/useSaveEnrollToken';
import { getHomeEnrollMockOn, mockEnroll, mockSendEnrollOtp } from './enrollMock';

/** The code layer of an enrolment, as it is to be drawn. */
export type EnrollOtpLayer = Omit<OtpLayerProps, 'onInputStart'>;

const LOGIN_LOST: ThreeDSFailure = { ok: false, kind: 'auth' };

/**
 * Sets up approval by biometrics without a payment that waits: a code by text message, then a
 * credential that this device keeps. `onDone` is called when an attempt has ended for good, not when
 * the customer closes the layer, which `start` opens again.
 */
export function useStandaloneEnroll(onDone?: (outcome: EnrollOutcome) => void) {
  const toast = useToast();
  const { t } = useLocalization();
  const save = useSaveEnrollToken();
  const markFrozen = useMarkEnrollFrozen();
  const [machine] = useState(() => createObservable(idleEnrollment));
  const { step, fail } = useSyncExternalStore(machine.subscribe, machine.get);
  const getDone = useLatest(onDone);

  const carryOut = async (order: EnrollOrder): Promise<EnrollEvent | undefined> => {
    const enroll_source = machine.get().source;
    switch (order.name) {
      case 'sendCode': {
        const answer = await (getHomeEnrollMockOn() ? mockSendEnrollOtp() : sendEnrollOtp());
        trackThreeDSOob('enrollmentOtpOtpSendResult', {
          enroll_source,
          send_status: sendStatusOf(answer),
          delivery_channel: 'sms',
        });
        return answer.ok
          ? { name: 'codeSent', sent: answer.data, now: Date.now() }
          : { name: 'codeNotSent', failure: answer, t };
      }
      case 'enroll': {
        const { otpRef, otpCode } = order;
        const userId = getCurrentUserId();
        const isMocked = getHomeEnrollMockOn();
        const answer = await (isMocked
          ? mockEnroll(otpCode)
          : enrollBiometric({ otpRef, otpCode }));
        if (userId !== getCurrentUserId()) return { name: 'codeRefused', failure: LOGIN_LOST };
        return answer.ok
          ? { name: 'enrolled', token: answer.data.token }
          : { name: 'codeRefused', failure: answer };
      }
      case 'save':
        trackThreeDSOob('biometricSetupEnrollmentAttempt', { enroll_source });
        return { name: 'saved', isSaved: await save(order.token) };
      case 'reportLayer':
        trackThreeDSOob('enrollmentOtpPageView', { enroll_source });
        break;
      case 'reportResend':
        trackThreeDSOob('enrollmentOtpClickResendOtp', {
          enroll_source,
          attempt_no: order.attempt,
        });
        break;
      case 'markFrozen':
        markFrozen();
        break;
      case 'tell':
        toast.show({ title: t(order.text) });
        break;
      case 'end':
        getDone()?.(order.outcome);
    }
  };

  /** Tells the enrolment what happens, and carries out what that orders. */
  const send = (event: EnrollEvent): void => {
    const { enrollment, orders = [] } = respond(machine.get(), event);
    machine.set(enrollment);
    for (const order of orders) {
      void carryOut(order).then((outcome) => outcome && send(outcome));
    }
  };

  const start = (source: EnrollSource) =>
    send({ name: 'started', source, userId: getCurrentUserId(), now: Date.now() });

  const layer: EnrollOtpLayer | null =
    'record' in step
      ? {
          ...step.record,
          fail,
          busy: step.name === 'verifying',
          onClose: () => send({ name: 'closed', userId: getCurrentUserId() }),
          onSubmit: (code) => send({ name: 'codeEntered', code }),
          onResend: () => send({ name: 'resendPressed' }),
        }
      : null;

  return { start, layer };
}

function sendStatusOf(answer: ThreeDSCallResult) {
  if (answer.ok) return 'success';
  const isRateLimited =
    answer.code === THREEDS_ENROLL_CODE.SEND_RATE_LIMITED ||
    answer.code === THREEDS_ENROLL_CODE.SEND_LIMIT_FROZEN;
  return isRateLimited ? 'rate_limited' : 'failure';
}
