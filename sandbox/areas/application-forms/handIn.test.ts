/*
 * Checks which state `handIn` gives an application, depending on its form and on the identity
 * documents saved with it.
 */
import { readSandboxSettings } from '../../settings';
import { World } from '../../world/World';
import type { SignedInCall } from '../Area';
import { applicationsOf } from '../applications/records';
import { handIn } from './handIn';
import { type FormType, savedApplicationsOf } from './records';

const PROCESSING = 1;
const WAITS_FOR_IDENTITY = 3;

// One photo is enough, of either kind. Empty strings stand for no photo, so a list of them counts
// like a missing one.
it.each<[FormType, Record<string, unknown>, number]>([
  [3, { passportFiles: ['photo-1'] }, PROCESSING],
  [3, { identityFiles: ['front-1', ''] }, PROCESSING],
  [3, { identityFiles: ['', ''], passportFiles: [] }, WAITS_FOR_IDENTITY],
  [3, {}, WAITS_FOR_IDENTITY],
  // The register and the vendor vouch for the others.
  [2, {}, PROCESSING],
  [4, {}, PROCESSING],
])('an application of form %s with %j has the state %s', (form, values, state) => {
  // Each case hands in the number A1, and `handIn` ignores a number that was handed in before, so
  // the cases need separate worlds.
  const { customers } = new World(readSandboxSettings(), () => {});
  const customer = customers.find(({ demo }) => demo === 'arun');
  if (!customer) throw new Error('There is no demo customer without cards.');
  savedApplicationsOf(customer).push({ number: 'A1', form, values });
  handIn({ customer, fields: { text: () => 'A1' }, now: new Date() } as unknown as SignedInCall);
  // The array must match in length too, so the customer has to start without applications.
  expect(applicationsOf(customer)).toMatchObject([{ number: 'A1', state }]);
});
