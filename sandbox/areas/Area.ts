import type { Language } from '../wire/Language';
import type { Device } from '../wire/openEnvelope';
import type { Customer } from '../world/Customer';
import type { World } from '../world/World';
import type { Fields } from './Fields';

export type Call = {
  world: World;
  fields: Fields;
  query: URLSearchParams;
  device: Device;
  /** What the customer reads the answer in. */
  language: Language;
  /** The address under which the caller reaches this server. */
  origin: string;
  now: Date;
};

export type SignedInCall = Call & { customer: Customer; token: string };

/** Gives the answer's data; refuses by throwing a `Refusal`. */
type Handler<Received> = (call: Received) => unknown;

/** The calls of one area by path: those anyone may make, and those that need a login. */
export type Area = {
  open?: Record<string, Handler<Call>>;
  signedIn?: Record<string, Handler<SignedInCall>>;
};
