import type { Area } from './Area';
import { account } from './account/calls';
import { agreementCalls } from './agreements/calls';
import { applications } from './applications/calls';
import { cards } from './cards/calls';
import { customerSettings } from './customer-settings/calls';
import { home } from './home/calls';
import { loans } from './loans/calls';
import { loginPassword } from './login-password/calls';
import { messages } from './messages/calls';
import { paymentPassword } from './payment-password/calls';
import { phoneProof } from './phone-proof/calls';
import { referenceData } from './reference-data/calls';
import { rewards } from './rewards/calls';
import { shell } from './shell/calls';
import { signIn } from './sign-in/calls';
import { transfers } from './transfers/calls';
import { uploads } from './uploads/calls';
import { verification } from './verification/calls';

/** Every folder beside this file, each with the calls that it answers. */
export const allAreas: Area[] = [
  account,
  agreementCalls,
  applications,
  cards,
  customerSettings,
  home,
  loans,
  loginPassword,
  messages,
  paymentPassword,
  phoneProof,
  referenceData,
  rewards,
  shell,
  signIn,
  transfers,
  uploads,
  verification,
];
