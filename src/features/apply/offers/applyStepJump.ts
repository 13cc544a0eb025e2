import { ENV } from '@/engine/environment/env';
import { createObservable } from '@/engine/utilities/createObservable';

/** An application flow that is open, for testers who want to see another of its steps. */
export type ApplyStepRegistration = {
  chain: 'Manual' | 'Jumio' | 'Singpass';
  steps: readonly { key: string; label: string }[];
  currentKey: string;
  /** Shows another step and leaves what was entered alone. */
  jump: (key: string) => void;
};

const registration = createObservable<ApplyStepRegistration | undefined>(undefined);

/** The flow that registered last counts. In production nothing is kept. */
export function registerApplyStepJump(flow: ApplyStepRegistration): void {
  if (ENV.appMode !== 'prod') registration.set(flow);
}

/** A flow takes back its own registration, never that of another one. */
export function clearApplyStepJump(chain: ApplyStepRegistration['chain']): void {
  if (registration.get()?.chain === chain) registration.set(undefined);
}

export const getApplyStepRegistration = registration.get;
export const subscribeApplyStep = registration.subscribe;
