import type { ApplicationPackage } from './applicationPackage';

/** A page is never installed. */
export const applicationPackage: ApplicationPackage = { version: null, buildNumber: null };
