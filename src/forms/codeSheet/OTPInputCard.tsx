import { useEffect, useEffectEvent } from 'react';
import { useLoadingToast, useOtpSession, useRequestToast } from '@/hooks';
import { sendCardCode, verifyCardCode } from './cardCode';
import { OTPInputPanel } from './OTPInputPanel';

type OTPInputCardProps = {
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
};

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
  const showLoading = useLoadingToast();
  const { session, start, close, panelProps } = useOtpSession(() => sendCardCode(post, cardNo));

  const open = useEffectEvent(async () => {
    try {
      await showLoading(start);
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
    return verifyCardCode(post, code, sessionId);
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
