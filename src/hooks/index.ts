/** The hooks that screens share, in one place. */
export { useLocalization } from '@/i18n/useLocalization';
export { useCheckCamera } from './useCheckCamera';
export { useCountDown } from './useCountDown';
export { useForceUpdate } from './useForceUpdate';
export { useHeaderBack } from './useHeaderBack';
export { useLatest } from './useLatest';
export { type Load, useLoad } from './useLoad';
export { BioErrorCode, BiometricType, useLocalAuth } from './useLocalAuth';
export { DEFAULT_RESEND_INTERVAL_SECONDS, resendIntervalOf, useOtpSession } from './useOtpSession';
export { usePagedList } from './usePagedList';
export { usePayPwdEncrypt } from './usePayPwdEncrypt';
export { usePolling } from './usePolling';
export { useRefreshData } from './useRefreshData';
export { useRefreshOperations } from './useRefreshOperations';
export { useRequestToast } from './useRequestToast';
export { useRequireKycAndCard } from './useRequireKycAndCard';
export { useScanQRCode } from './useScanQRCode';
export { useSubmit } from './useSubmit';
