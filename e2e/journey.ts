import type { Phone } from './Phone';

export type Journey = { name: string; run: (phone: Phone) => Promise<void> };

export const journeys: Journey[] = [];

/** Declares a journey: a customer's way through the application, on a fresh phone and sandbox. */
export function journey(name: string, run: Journey['run']): void {
  journeys.push({ name, run });
}
