import { NativeEventEmitter, NativeModules } from 'react-native';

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

/** A module of React Native's older kind, which Expo finds but can't listen to. */
type IdentityVendorService = {
  initialize(token: string, datacenter: string): void;
  start(): void;
  // The emitter has it count who listens.
  addListener(event: string): void;
  removeListeners(count: number): void;
};

/**
 * Opens the identity vendor's own document and face capture. One of the listeners hears how it ended,
 * once; the returned function makes them deaf before that.
 */
export function startIdentityCheck(
  token: string,
  datacenter: string,
  { onResult, onError }: IdentityCheckListeners,
): () => void {
  const service: IdentityVendorService | undefined = NativeModules.JumioMobileSDK;
  if (!service) {
    console.error('[identity] this build comes without the verification service');
    onError();
    return () => {};
  }

  const stop = () => {
    for (const subscription of subscriptions) subscription.remove();
  };
  const events = new NativeEventEmitter(service);
  const subscriptions = [
    events.addListener('EventResult', (result: IdentityCheckResult) => {
      stop();
      onResult(result);
    }),
    events.addListener('EventError', () => {
      stop();
      onError();
    }),
  ];
  service.initialize(token, datacenter);
  service.start();
  return stop;
}
