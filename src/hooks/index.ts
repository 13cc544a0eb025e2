/**
 * The hooks that screens share, in one place.
 *
 * An answer may come when something else is open. What it may still do tells what to ask by then:
 * - `useStaysOpen`: what belongs to this component, such as filling it in or leading on from it.
 * - `isScreenOpen` of `navigationRef`: what belongs to the whole screen, also when this part of it, such
 *   as a step of a form, has given way to another.
 * - `navigation.isFocused`: what would pull the customer away from another screen above this one.
 * - `useVisit`: what goes with a payment, which the approval of a card payment only interrupts.
 * - `forSameCustomer`: what goes to the store or to the server, whichever screen is open.
 *
 * What a tap changes on the server is sent by `useSubmit` or, after a code, by the sheet that takes it.
 * `useSoleSubmit` holds back a second one also where several screens offer the same. That is all, unless
 * a change whose answer was lost mustn't be made again. Then it goes through one of these:
 * - `sendOnce` of `services/requests/doubts`, where a second time costs money: the doubt outlives the
 *   application, and the next attempt looks for it first, as in `useReplacementOrder`.
 * - `settle` of `useOutcome` for everything else: it asks the server whether the change is there.
 */
export { useLocalization } from '@/i18n/useLocalization';
export { useActivateCard } from './useActivateCard';
export { useBiometricSettingsDialog } from './useBiometricSettingsDialog';
export { useCheckCamera } from './useCheckCamera';
export { useCodeSubmission } from './useCodeSubmission';
export { useCopy } from './useCopy';
export { useCountDown } from './useCountDown';
export { useDarkHeader } from './useDarkHeader';
export { useForceUpdate } from './useForceUpdate';
export { useHeaderBack } from './useHeaderBack';
export { isCompletedCheck, useIdentityCheck } from './useIdentityCheck';
export { useLastInSight } from './useLastInSight';
export { useLatest } from './useLatest';
export { type Load, useLoad } from './useLoad';
export { useLoadingToast } from './useLoadingToast';
export { BioErrorCode, BiometricType, useLocalAuth } from './useLocalAuth';
export { DEFAULT_RESEND_INTERVAL_SECONDS, resendIntervalOf, useOtpSession } from './useOtpSession';
export { useOutcome } from './useOutcome';
export { usePagedList } from './usePagedList';
export { usePayPwdEncrypt } from './usePayPwdEncrypt';
export { usePolling } from './usePolling';
export { usePresentState } from './usePresentState';
export { useReadCards } from './useReadCards';
export { useRefreshData } from './useRefreshData';
export { useRefreshOperations } from './useRefreshOperations';
export { useRenewedCard } from './useRenewedCard';
export { useRequestToast } from './useRequestToast';
export { useRequireKycAndCard } from './useRequireKycAndCard';
export { useReturn, VISIT_AFTER_MS } from './useReturn';
export { useScanQRCode } from './useScanQRCode';
export { useSecondsUntil } from './useSecondsUntil';
export { useSeen } from './useSeen';
export { type AddressLogic, useSignWallet } from './useSignWallet';
export { useSlidingExit } from './useSlidingExit';
export { useSoleSubmit } from './useSoleSubmit';
export { useStatusBarTone } from './useStatusBarTone';
export { useStaysOpen } from './useStaysOpen';
export { useSubmit } from './useSubmit';
export { useVisit } from './useVisit';
