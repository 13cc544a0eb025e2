import { useEffect, useEffectEvent } from 'react';
import type { OtpSession } from '@/hooks/otpExchange';
import { useOtpSession } from '@/hooks/useOtpSession';
import { type Post, useRequestToast } from '@/hooks/useRequestToast';
import { OTPInputPanel } from './OTPInputPanel';

const SEND_CARD_CODE = '/velk-service-user/customer/sms/managerRovuvOtp';
const VERIFY_CARD_CODE = '/velk-service-user/customer/sms/managerRovuvVerfiyOtp';

interface SentCardCode {
  otp?: string;
  mobileNo?: string;
  resendIntervalSeconds?: number;
  extendMap?: { SESSION_ID?: string };
}

interface OTPInputCardProps {
  /** The number as the card list gives it. */
  cardNo: string;
  /** When it turns true, a code is sent and the sheet opens. */
  startOTP: boolean;
  /** Called with false once the code is sent, or can't be. */
  setStartOTP: (isStarting: boolean) => void;
  /** The code was right, and the sheet has closed. */
  onOk: () => void;
  /** Hands the code to `submitHandle` in place of the usual verification. */
  notAutoSubmit?: boolean;
  submitHandle?: (code: string, sessionId: string) => Promise<unknown>;
  /** The code couldn't be sent, or the sheet has closed: also after a code that was right. */
  onCancel?: () => void;
}

/** The code sheet of card operations: the code goes to the phone that the card is registered with. */
export function OTPInputCard({
  cardNo,
  startOTP,
  setStartOTP,
  onOk,
  notAutoSubmit = false,
  submitHandle,
  onCancel,
}: OTPInputCardProps) {
  const { post } = useRequestToast();
  const { session, start, close, panelProps } = useOtpSession(() => sendCardCode(post, cardNo));

  const open = useEffectEvent(async () => {
    try {
      await start();
    } catch {
      onCancel?.();
    }
    setStartOTP(false);
  });
  useEffect(() => {
    if (startOTP) void open();
  }, [startOTP]);

  const submit = (code: string): Promise<unknown> => {
    const sessionId = session?.sessionId ?? '';
    if (notAutoSubmit && submitHandle) return submitHandle(code, sessionId);
    return post(VERIFY_CARD_CODE, { otp: code, otpSessionId: sessionId });
  };

  return (
    <OTPInputPanel
      {...panelProps}
      onSubmit={submit}
      onClose={() => {
        close();
        onCancel?.();
      }}
      onOk2={onOk}
    />
  );
}

async function sendCardCode(
  post: Post,
  cardNo: string,
): Promise<OtpSession & { sessionId: string }> {
  const sent = await post<SentCardCode>(SEND_CARD_CODE, { cardNo1: cardNo, decryptFlag: true });
  const { otp = '', mobileNo = '', resendIntervalSeconds, extendMap } = sent;
  if (!extendMap) throw new Error('The code was sent without a session');
  return {
    otpPrefix: otp,
    phoneNum: mobileNo,
    resendIntervalSeconds,
    sessionId: extendMap.SESSION_ID ?? '',
  };
}
