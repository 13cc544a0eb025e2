import type { Phone } from './Phone';

export type Journey = {
  name: string;
  run: (phone: Phone) => Promise<void>;
  /** For what the application leaves out while it is developed. */
  needsBuild?: boolean;
  /** It is about what the home asks, which others decline. */
  meetsInvitations?: boolean;
  /** It is about the developers' tools, whose bubble others don't see. */
  usesDebugTools?: boolean;
};

export const journeys: Journey[] = [];

/** Declares a journey: a customer's way through the application, on a fresh phone and sandbox. */
export function journey(
  name: string,
  run: Journey['run'],
  options: Omit<Journey, 'name' | 'run'> = {},
): void {
  journeys.push({ name, run, ...options });
}
