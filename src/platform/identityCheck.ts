import { NativeModule, requireOptionalNativeModule } from 'expo';

/** What the vendor found out about the person; further members depend on the kind of check. */
export type IdentityCheckData = {
  accountId?: string;
  workflowExecutionId?: string;
  /** "1": the person is who the document says. */
  isSuccess?: string;
  /** What the document says. */
  idResult?: {
    firstName?: string;
    lastName?: string;
    gender?: string;
    dateOfBirth?: string;
    /** Two or three letters. */
    nationality?: string;
    documentNumber?: string;
    expiryDate?: string;
  };
  faceResult?: unknown;
};

export type IdentityCheckResult = {
  /** "0000": the check ran to its end. */
  code?: string;
  message?: string;
  data?: IdentityCheckData;
};

type IdentityCheckListeners = {
  onResult: (result: IdentityCheckResult) => void;
  /** The vendor's service itself failed. */
  onError: () => void;
};

declare class IdentityVendorService extends NativeModule<{
  EventResult: (result: IdentityCheckResult) => void;
  EventError: () => void;
}> {
  initialize(token: string, datacenter: string): void;
  start(): void;
}

/**
 * Opens the identity vendor's own document and face capture. One of the listeners hears how it ended,
 * once; the returned function makes them deaf before that.
 */
export function startIdentityCheck(
  token: string,
  datacenter: string,
  { onResult, onError }: IdentityCheckListeners,
): () => void {
  const service = requireOptionalNativeModule<IdentityVendorService>('JumioMobileSDK');
  if (!service) {
    console.error('[identity] this build comes without the verification service');
    onError();
    return () => {};
  }

  const stop = () => {
    for (const subscription of subscriptions) subscription.remove();
  };
  const subscriptions = [
    service.addListener('EventResult', (result) => {
      stop();
      onResult(result);
    }),
    service.addListener('EventError', () => {
      stop();
      onError();
    }),
  ];
  service.initialize(token, datacenter);
  service.start();
  return stop;
}
